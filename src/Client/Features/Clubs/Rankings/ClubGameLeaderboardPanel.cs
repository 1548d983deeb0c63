/*
 * Shows a game with its leading club, and decides where a press on that row leads.
 * GameLeaderRow.Build puts both components on one ListRow; Show fills the row and hands the game
 * and the club's id to ClubGameLeaderboardPanel, which keeps them for the next press.
 */
using Quorzel.Interface;
using Quorzel.Models;

namespace Quorzel;

/// <summary>Leads from a game to its own ranking, and from there to the clubs in it.</summary>
sealed class ClubGameLeaderboardPanel : Component
{
    /// <summary>
    /// Empty until UpdateGameModule has run, and also for an item without a game. A press then does
    /// nothing.
    /// </summary>
    string gameModule = "";
    long gID;

    public void UpdateGameModule(string module, long groupId) => (gameModule, gID) = (module, groupId);

    public void GoToGameLeaderboard()
    {
        if (ClubsGamesLeaderboards.instance is not { } board || gameModule == "")
            return;
        // The same row leads two ways: from the view of all games to this game's ranking,
        // otherwise to the club.
        if (board.onAllGameLeaderboard)
            board.OpenGameLeaderboard(gameModule);
        else
            ClubsActions.GoToClub(gID);
    }

    /// <summary>
    /// The button is looked up on the object this component sits on, so it must be added to one
    /// that has a Button, as the ListRow in GameLeaderRow.Build.
    /// </summary>
    protected override void WhenCreated() => EventsManager.Throttle(Object.Get<Button>()!, GoToGameLeaderboard, 500);
}

/// <summary>A game with the club that leads in it.</summary>
sealed class GameLeaderRow : Component, IRow<AllGamesLeaderboardItem>
{
    const float IconSize = 104,
        LogoSize = 96,
        NameRoom = 420;

    public required ListRow row { get; init; }
    public required Image gameIcon { get; init; }
    public required ClubPicture groupAvatar { get; init; }
    public required Label groupScore { get; init; }
    public required ClubGameLeaderboardPanel way { get; init; }

    public static SceneObject Build()
    {
        var (row, icon, logo, score, way) = (
            new ListRow("GameLeader"),
            new Icon(null, SkiaSharp.SKColors.White, IconSize),
            new ClubPicture(LogoSize),
            Theme.Title3.Label(Theme.BrassLight),
            new ClubGameLeaderboardPanel()
        );
        (_, _) = (row.Title, row.Details);
        row.Start = icon;
        row.End.Add(logo);
        row.End.Add(new Words("Score", score) { Components = { new LayoutElement { MinWidth = 130 } } });
        row.Components.Add(way);
        row.Components.Add(
            new GameLeaderRow
            {
                row = row,
                gameIcon = icon.Image,
                groupAvatar = logo,
                groupScore = score,
                way = way,
            }
        );
        return row;
    }

    public void Show(AllGamesLeaderboardItem item)
    {
        var game = item.game_module ?? "";
        way.UpdateGameModule(game, item.group_id);
        // The term uses the module in lower case, while the icon's path below keeps its case:
        // "Chess" gives "games.chess" but "SquareGameIcons/Chess".
        row.Title.Text = I18n.T("games." + game.ToLowerInvariant(), maxLineLength: 0);
        RunTimeTextFixer.FixShortened(row.Details, item.name ?? "", NameRoom);
        groupScore.Text = item.score.Grouped();
        gameIcon.Sprite = Resources.Load<Sprite>("SquareGameIcons/" + game);
        groupAvatar.Component.UpdateClubAvatar(item.avatar);
    }
}
