/*
 * Lays out the older summary and passes its changeable parts to the GameSummaryPopUp component,
 * which fills them each time it is enabled. Nothing here reads the game's result, so the terms of
 * title and winners are only what stands there until then.
 */
using Quorzel.Interface;

[assembly: Template<Quorzel.GameSummaryPopUp>("Prefabs/Popups/Games/All/GameSummary")]

namespace Quorzel;

sealed partial class GameSummaryPopUp : ITemplate
{
    public static SceneObject Build()
    {
        var title = PopupPanel.Line("Title", "game_summary.watched", Theme.Display3, Theme.BrassLight);
        // One line for a single winner and one for several are both built; RenderWinners shows at
        // most one of them.
        var winner = PopupPanel.Line("Winner", "ingame.popups.game_summary.winner", Theme.Body1, Theme.Ivory);
        var winners = PopupPanel.Line("Winners", "ingame.popups.game_summary.winners", Theme.Body1, Theme.Ivory);
        // Starts empty; RenderRows adds one row for each entry of the result.
        var teams = new Column("Teams", Theme.Space.BetweenTargets) { ExpandsWidth = true };
        var playAgain = new GenericButton("PlayAgain")
        {
            Surface = Theme.Buttons.Play,
            Type = Theme.Headline2,
            Term = "ingame.popup.play_again",
        };
        // Built for every game, although WhenEnabled shows it only to players of a Zozura game.
        var season = new GenericButton("MyProfile")
        {
            Surface = Theme.Row,
            Icon = "leaderboard",
            Term = "season.title",
            Height = Theme.ButtonHeight.Medium,
        };
        var back = new GenericButton("BackButton")
        {
            Surface = Theme.Buttons.Outline,
            Icon = "home",
            Term = "ingame.popups.to_home",
        };
        // The trophy is left out on a wide table layout.
        return new PopupPanel("GameSummary", TableLayout.Current.IsWide ? null : "trophy")
        {
            Corner = { ActiveSelf = false },
            Components =
            {
                new GameSummaryPopUp
                {
                    title = title.Get<LocalizedText>()!,
                    winnerText = winner.Get<LocalizedText>()!,
                    winnersText = winners.Get<LocalizedText>()!,
                    teams = teams,
                    playAgain = playAgain,
                    backButton = back,
                    myProfile = season,
                },
            },
            Children = { title, winner, winners, teams, season, PopupPanel.Buttons(playAgain, back) },
        };
    }
}
