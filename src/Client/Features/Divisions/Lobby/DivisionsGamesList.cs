using Quorzel.Home;
using Quorzel.Interface;

namespace Quorzel.Divisions;

/// <summary>The games that have a division, to change between them. It comes up from below.</summary>
sealed class DivisionsGamesList : Component
{
    const float Open = 0,
        Closed = -2500;
    const double Gliding = 0.4;

    public required SceneObject allGamesPanel { get; init; }
    public required SceneObject Sheet { get; init; }

    /// <summary>Told when the player has chosen another game.</summary>
    public required Action Chosen { get; init; }

    public static SceneObject Build(Action chosen)
    {
        var rows = new Column("Games", Theme.Space.BetweenTargets) { ExpandsWidth = true };
        var sheet = new PopupPanel("Sheet", null)
        {
            Children = { PopupPanel.Header("divisions.choose_game"), rows },
            Transform =
            {
                AnchorMin = new(0.5f, 0.5f),
                AnchorMax = new(0.5f, 0.5f),
                AnchoredPosition = new(0, Closed),
            },
        };
        var list = new DivisionsGamesList
        {
            allGamesPanel = rows,
            Sheet = sheet,
            Chosen = chosen,
        };
        sheet.Corner.GetInChildren<Button>()!.Clicked.AddListener(list.CloseGamesList);
        var screen = new SceneObject("GamesList")
        {
            ActiveSelf = false,
            Components =
            {
                new Image { Color = Theme.Scrim },
                new Button { Tints = Tints.None, Clicked = { list.CloseGamesList } },
                list,
            },
            Children = { sheet },
        };
        screen.Transform.Fill();
        return screen;
    }

    public void OpenGamesList()
    {
        Object.SetActive(true);
        Sheet.Transform.AnchoredMoveYTo(Open, Gliding).Ease(Ease.OutCubic);
    }

    public void CloseGamesList() =>
        Sheet.Transform.AnchoredMoveYTo(Closed, Gliding).Ease(Ease.InCubic).OnComplete(() => Object.SetActive(false));

    public void GameSelection(string game)
    {
        HomeHub.SetCurrentGame(game);
        Chosen();
        CloseGamesList();
    }

    /// <summary>Favourites come first. The levels that the player has there follow, if they are known.</summary>
    protected override void WhenStarted()
    {
        var order = SignedIn.User?.popular_games ?? [];
        var games = Helper
            .GetActiveDivisionsGames()
            .OrderBy(game => order.IndexOf(game) is var place and >= 0 ? place : order.Count + 1)
            .ToDictionary(game => game, _ => new Image { KeepsProportions = true, TakesRays = false });
        foreach (var (game, level) in games)
            allGamesPanel.Children.Add(DivisionGameItem.Build(game, level, () => GameSelection(game)));
        if (SignedIn.Settings is { show_player_rank_in_games_selector: true })
            DivisionsActions.GetGamesDivisions(SignedIn.User!.id, profile =>
            {
                foreach (var (game, level) in games.Where(entry => entry.Value != null))
                {
                    var icon = Helper.GetDivisionIconForGame(profile, game);
                    level.Object.SetActive(icon != "");
                    ImageLoader.LoadSpriteToTarget(icon, level);
                }
            });
    }
}

/// <summary>A game with its picture, and room for that of the player's level.</summary>
static class DivisionGameItem
{
    const float PictureSize = 96,
        LevelSize = 88;

    public static SceneObject Build(string game, Image icon, Action clickAction)
    {
        var row = new ListRow("Game")
        {
            Start = Picture(
                "Picture",
                PictureSize,
                new Image { Sprite = Resources.Load<Sprite>("SquareGameIcons/" + game), TakesRays = false }
            ),
            Clicked = { clickAction },
        };
        row.Title.Text = GamesHelper.GetGameName(game, fix: true);
        row.End.Add(Picture("Level", LevelSize, icon));
        icon.Object.SetActive(false);
        return row;
    }

    static SceneObject Picture(string name, float size, Image image) => new Artwork(name, image, size);
}
