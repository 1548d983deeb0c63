using Quorzel.Interface;

[assembly: Template<Quorzel.SearchBar>("Games/SearchBar")]

namespace Quorzel;

/// <summary>A game with a short way to a table, for lists of what was found.</summary>
public sealed class SearchBar : Component, ITemplate
{
    string game = "";

    public required Image gameCard { get; init; }
    public required LocalizedText gameTxt { get; init; }

    public void UpdateBar(string gameName)
    {
        game = gameName;
        gameTxt.Term = "games." + gameName;
        gameCard.Sprite = FavGameBar.GetGameSprite(gameName);
    }

    public void GoToGame() => OurSceneManager.GoToGameIndex(game, directToHome: true);

    public void PlayGame() => RegularGamesActions.PlayNow(game, null);

    public static SceneObject Build()
    {
        var row = new GameRow("Content", Theme.Row);
        var bar = new SearchBar { gameCard = row.Icon, gameTxt = row.Name };
        row.Clicked.Add(bar.GoToGame);
        row.Components.Add(bar);
        row.Transform.Size = new(Theme.CanvasWidth - 2 * Theme.Space.ScreenMargin, GameRow.RowHeight);
        row.End.Add(
            new GenericButton("PlayNowButton")
            {
                Surface = Theme.Buttons.Green,
                Type = Theme.ButtonM,
                Term = "home.play_now",
                Height = Theme.ButtonHeight.Medium,
                Width = 260,
                Clicked = { bar.PlayGame },
            }
        );
        return row;
    }
}
