using Quorzel.Home;
using Quorzel.Interface;
using Quorzel.Models;

[assembly: Template<Quorzel.GamesList>(HomeButtons.TablesTemplate)]

namespace Quorzel;

/// <summary>The public tables of the chosen game. Whoever opens it asks for them.</summary>
public sealed class GamesList : Component, ITemplate
{
    const double AsksEvery = 5;

    static float ListHeight => UprightCanvas.Between(1140, 1300);

    internal ItemList<PublicListGame, GameIndexBar> Tables { get; private init; } = null!;
    internal ListState List { get; private init; } = null!;

    public static SceneObject Build()
    {
        var tables = new ItemList<PublicListGame, GameIndexBar>();
        var list = new ListView("Tables", tables) { Empty = new NothingHere("table", "games.game_list.none"), Pulled = { ReloadList } };
        list.Object.Get<LayoutElement>()!.PreferredHeight = ListHeight;
        return new PopupPanel("GamesList", "table")
        {
            Components =
            {
                new GamesList { Tables = tables, List = list.Component },
            },
            Children = { LobbyTitle.Of("games.game_list.title"), list },
        };
    }

    public static void ReloadList() => RegularGamesActions.RequestPublicGames();

    protected override void WhenStarted()
    {
        List.IsLoading = true;
        UniduxWrapper.SubscribeToField(this, state => state.GetState<GameListState>().games, Show, skipInitialTrigger: true);
        StartRoutine(AskAgain());
    }

    /// <summary>The window may become lower meanwhile.</summary>
    protected override void LateStep() => List.Object.Get<LayoutElement>()!.PreferredHeight = ListHeight;

    /// <summary>The server tells nobody of new tables by itself.</summary>
    static IEnumerator<Wait> AskAgain()
    {
        while (true)
        {
            yield return Wait.UnscaledSeconds(AsksEvery);
            if (OurWebSocket.Instance is { IsOpen: true })
                ReloadList();
        }
    }

    void Show(PublicListGame[]? games)
    {
        if (games is null)
            return;
        // Rows of tables where nothing has changed are left alone, even while one is pressed.
        Tables.Data.Update(
            [.. games.Select(table => Tables.Data.FirstOrDefault(shown => Json.Write(shown) == Json.Write(table)) ?? table)],
            static table => table.id
        );
    }
}
