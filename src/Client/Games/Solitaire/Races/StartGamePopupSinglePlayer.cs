/*
 * Builds and fills the popup that a lone player sees before a solitaire game begins. Build
 * assembles the panel and hands the component the parts it will write to. WhenStarted ties the
 * button to StartGame, and WhenEnabled reads the match rules from the game state anew each time,
 * so texts follow the current match. StartGame passes the start action to GameStore and hides the
 * popup.
 */
using System.Globalization;
using Newtonsoft.Json.Linq;
using Quorzel.Interface;

[assembly: Template<Quorzel.StartGamePopupSinglePlayer>("Prefabs/Popups/Games/All/StartGamePopupSinglePlayer")]

namespace Quorzel;

/// <summary>Tells a player who will be alone what there is to do, and begins when he is ready.</summary>
public sealed class StartGamePopupSinglePlayer : Component, ITemplate
{
    const string Terms = "ingame.popups.start_game_popup.";

    public required QuorzelGenericButton startGameBtn { get; init; }
    public required LocalizedText missionToWinText { get; init; }
    public required SceneObject statsBoxIcon { get; init; }
    public required TextLabel statsBoxText { get; init; }
    public required LocalizedText rulesText { get; init; }

    public static SceneObject Build()
    {
        Words mission = new("Mission", Theme.Headline2, Theme.BrassLight, wraps: true),
            stats = new("Number", Theme.Display2, Theme.Ivory),
            rules = new("Rules", Theme.Body2, Theme.Mist, wraps: true);
        var start = new GenericButton("Start")
        {
            Surface = Theme.Buttons.Play,
            Type = Theme.Title1,
            Term = Terms + "start_btn_title",
        };
        var icon = new Icon("timer", Theme.Brass, 64);
        var panel = TablePopup.Panel("StartGamePopupSinglePlayer");
        // The component holds the very objects that are added to the panel below, so whatever
        // WhenEnabled writes to them shows up there.
        panel.Components.Add(
            new StartGamePopupSinglePlayer
            {
                startGameBtn = start.Component,
                missionToWinText = mission.Component,
                statsBoxIcon = icon,
                statsBoxText = stats.Label,
                rulesText = rules.Component,
            }
        );
        panel.Children.Add(mission);
        panel.Children.Add(new Row("Stats", Theme.Space.BetweenBlocks, Alignment.MiddleCenter) { Children = { icon, stats } });
        panel.Children.Add(rules);
        panel.Children.Add(start);
        return panel;
    }

    public void StartGame()
    {
        // The popup goes away right after the action is handed over; nothing here waits for the
        // state to change.
        GameStore.UpdateGameState(new JObject { ["action"] = "start" });
        Object.SetActive(false);
    }

    protected override void WhenStarted() => startGameBtn.OnClick(StartGame);

    protected override void WhenEnabled()
    {
        var isByMoves = SolitaireHelper.IsMovesMatch();
        // This word becomes part of two terms: a match by moves uses "moves_win_condition_title"
        // and "moves_game.rules", one by time the same with "time". Both sets must exist among the
        // translations.
        var kind = isByMoves ? "moves" : "time";
        missionToWinText.Term = $"{Terms}{kind}_win_condition_title";
        statsBoxIcon.SetActive(!isByMoves);
        // Either the number of moves or the time limit as minutes and seconds, so 300 seconds read
        // "05:00". The invariant culture keeps the digits the same in all languages.
        statsBoxText.Text = isByMoves
            ? SolitaireHelper.GetMaxMovesAllowed().ToString(CultureInfo.InvariantCulture)
            : TimeSpan.FromSeconds(SolitaireHelper.GetLosingTimeLimit()).ToString(@"mm\:ss", CultureInfo.InvariantCulture);
        // With both penalties at zero there is nothing to warn of, and the rules stay hidden.
        rulesText.Object.SetActive(SolitaireHelper.GetMovesPenalty() + SolitaireHelper.GetTimePenalty() > 0);
        rulesText.SetParameter(
            "PENALTY",
            (isByMoves ? SolitaireHelper.GetMovesPenalty() : SolitaireHelper.GetTimePenalty()).ToString(CultureInfo.InvariantCulture)
        );
        rulesText.SetParameter("NUMBER", SolitaireHelper.GetFreeUndoes().ToString(CultureInfo.InvariantCulture));
        rulesText.Term = $"{Terms}{kind}_game.rules";
    }
}
