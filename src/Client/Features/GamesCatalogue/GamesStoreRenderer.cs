using System.Globalization;
using System.Numerics;
using Quorzel.Interface;
using Quorzel.Models;

namespace Quorzel;

/// <summary>The catalogue of all games: favourites, new ones, and every game that is offered to the player.</summary>
public sealed partial class GamesStoreRenderer : Component
{
    static readonly PerRun<bool> searchPerformed = new(() => false);

    List<string>? localGames;
    string[] favoriteGames = [];
    GameBanner[] newGames = [];
    string _lastGame = "";
    double _timeElapsed;
    float _maxScrollPercent;

    public required SceneObject favGamesTrans { get; init; }
    public required SceneObject favGamesPanel { get; init; }
    public required LocalizedText favGamesCount { get; init; }
    public required SceneObject allGamesPanel { get; init; }
    public required SceneObject newGamesTrans { get; init; }
    public required SceneObject newGamesPanel { get; init; }
    public required AllGamesScroll gamesScrollRect { get; init; }

    /// <summary>Something stands in the search field.</summary>
    public static bool SearchPerformed
    {
        get => searchPerformed.Value;
        set => searchPerformed.Value = value;
    }

    /// <summary>What this client knows and the server doesn't hide, the popular ones first.</summary>
    public static List<string> OfferedGames()
    {
        var order = SignedIn.User?.popular_games ?? [];
        return [.. LocalConsts.localGames.Except(SignedIn.User?.home_hidden_games ?? []).OrderBy(game => GamePos(order, game))];
    }

    public static int GamePos(List<string> gamesOrder, string game) =>
        gamesOrder.IndexOf(game) is >= 0 and var place ? place : gamesOrder.Count + 1;

    public void Render()
    {
        if (localGames is null)
            return;
        var favourites = (UniduxWrapper.State.GetState<SettingsState>().FavoriteGames ?? []).Where(localGames.Contains).ToArray();
        favGamesTrans.SetActive(favourites.Length > 0);
        if (favourites.SequenceEqual(favoriteGames))
            return;
        favoriteGames = favourites;
        RenderFavoriteGames();
    }

    public void RenderFavoriteGames()
    {
        favGamesPanel.DestroyChildrenNow();
        foreach (var game in favoriteGames)
            Add(favGamesPanel, FavGameBar.Build()).Get<FavGameBar>()!.UpdateBar(game);
        favGamesCount.SetParameter("COUNT", favoriteGames.Length.ToString(CultureInfo.InvariantCulture));
    }

    public void OnScrollChanged(Vector2 normalizedPosition) => _maxScrollPercent = MathF.Max(_maxScrollPercent, 1 - normalizedPosition.Y);

    public void LogLeavingAllGames()
    {
        _timeElapsed = Time.SinceStart - _timeElapsed;
        var depth = MathF.Round(Math.Clamp(_maxScrollPercent, 0, 1) * 100);
        QuorzelHandlers.VarduneLog(
            new GamesStoreEvent("on_games_store_leave", ChosenGame, _lastGame, SearchPerformed, (float)_timeElapsed, depth)
        );
    }

    protected override void WhenCreated()
    {
        _lastGame = ChosenGame;
        localGames = OfferedGames();
        foreach (var game in localGames)
            Add(allGamesPanel, NormalGameBar.Build(Theme.Panel)).Get<NormalGameBar>()!.UpdateBar(game, "");
        newGames = [.. (SignedIn.User?.games_banners ?? []).Where(banner => localGames.Contains(banner.game_module ?? ""))];
        newGamesTrans.SetActive(newGames.Length > 0);
        SettingsReducer.On(this, _ => Render());
    }

    // Once the strip has been turned to the side from which the language is read.
    protected override void WhenStarted()
    {
        foreach (var banner in newGames)
            Add(newGamesPanel, NewGameBar.Build()).Get<NewGameBar>()!.UpdateBar(banner);
    }

    protected override void WhenEnabled()
    {
        _timeElapsed = Time.SinceStart;
        Render();
        StartRoutine(SubscribeAfterOneFrame());
    }

    protected override void WhenDisabled() => LogLeavingAllGames();

    static string ChosenGame => UniduxWrapper.State.GetState<GameListState>().gameName ?? "";

    static SceneObject Add(SceneObject panel, SceneObject item)
    {
        panel.Children.Add(item);
        return item;
    }

    /// <summary>Until then the list moves because it is laid out.</summary>
    IEnumerator<Wait> SubscribeAfterOneFrame()
    {
        yield return Wait.NextFrame;
        Listen(gamesScrollRect.Moved, OnScrollChanged);
    }
}
