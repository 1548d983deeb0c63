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
    public required Label statsBoxText { get; init; }
    public required LocalizedText rulesText { get; init; }

    public static SceneObject Build()
    {
        var (mission, stats, rules) = (new LocalizedText(), Theme.Display2.Label(Theme.Ivory), new LocalizedText());
        var start = new GenericButton("Start")
        {
            Surface = Theme.Buttons.Play,
            Type = Theme.Title1,
            Term = Terms + "start_btn_title",
        };
        var icon = new Icon("timer", Theme.Brass, 64);
        var panel = TablePopup.Panel("StartGamePopupSinglePlayer");
        panel.Components.Add(
            new StartGamePopupSinglePlayer
            {
                startGameBtn = start.Component,
                missionToWinText = mission,
                statsBoxIcon = icon,
                statsBoxText = stats,
                rulesText = rules,
            }
        );
        panel.Children.Add(new SceneObject("Mission") { Components = { Theme.Headline2.Label(Theme.BrassLight), mission } });
        panel.Children.Add(
            new Row("Stats", Theme.Space.BetweenBlocks, Alignment.MiddleCenter) { Children = { icon, new Words("Number", stats) } }
        );
        panel.Children.Add(new SceneObject("Rules") { Components = { Theme.Body2.Label(Theme.Mist), rules } });
        panel.Children.Add(start);
        return panel;
    }

    public void StartGame()
    {
        GameStore.UpdateGameState(new JObject { ["action"] = "start" });
        Object.SetActive(false);
    }

    protected override void WhenStarted() => startGameBtn.OnClick(StartGame);

    protected override void WhenEnabled()
    {
        var isByMoves = SolitaireHelper.IsMovesMatch();
        var kind = isByMoves ? "moves" : "time";
        missionToWinText.Term = $"{Terms}{kind}_win_condition_title";
        statsBoxIcon.SetActive(!isByMoves);
        statsBoxText.Text = isByMoves
            ? SolitaireHelper.GetMaxMovesAllowed().ToString(CultureInfo.InvariantCulture)
            : TimeSpan.FromSeconds(SolitaireHelper.GetLosingTimeLimit()).ToString(@"mm\:ss", CultureInfo.InvariantCulture);
        rulesText.Object.SetActive(SolitaireHelper.GetMovesPenalty() + SolitaireHelper.GetTimePenalty() > 0);
        rulesText.SetParameter(
            "PENALTY",
            (isByMoves ? SolitaireHelper.GetMovesPenalty() : SolitaireHelper.GetTimePenalty()).ToString(CultureInfo.InvariantCulture)
        );
        rulesText.SetParameter("NUMBER", SolitaireHelper.GetFreeUndoes().ToString(CultureInfo.InvariantCulture));
        rulesText.Term = $"{Terms}{kind}_game.rules";
    }
}
