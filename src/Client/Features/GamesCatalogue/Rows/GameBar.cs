using Quorzel.Interface;

namespace Quorzel;

/// <summary>A game in the lists that lead to its lobby or to its competitions.</summary>
public sealed class GameBar : StarredGame, IRow<string>
{
    bool isCompetitions;

    public required Image icon { get; init; }
    public required LocalizedText gameName { get; init; }
    public required QuorzelGenericButton button { get; init; }

    protected override bool CanBeStarred => !isCompetitions;

    public void UpdateBar(string gameName, bool isCompBar)
    {
        (game, isCompetitions) = (gameName, isCompBar);
        this.gameName.Term = "games." + game;
        icon.Sprite = FavGameBar.GetGameSprite(game);
        button.OnClick(isCompBar ? GoToCompetition : GoToGame);
        UpdateFavoriteDisplay();
    }

    public void GoToGame() => OurSceneManager.GoToGameIndex(game, directToHome: true);

    public void GoToCompetition() => CompetitionActions.GoToList(game);

    void IRow<string>.Show(string item) => UpdateBar(item, AllGamesList.IsOfCompetitions);

    public static SceneObject Build()
    {
        var row = new GameRow("Game", Theme.Panel);
        var star = row.AddStar();
        var button = new QuorzelGenericButton { btn = row.Button };
        row.Components.Add(button);
        row.Components.Add(
            new GameBar
            {
                icon = row.Icon,
                gameName = row.Name,
                button = button,
                switchFavoriteButton = star.Button,
                emptyStar = star.Empty,
                filledStar = star.Filled,
            }
        );
        return row;
    }
}
