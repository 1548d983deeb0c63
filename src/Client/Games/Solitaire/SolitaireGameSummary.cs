/*
 * Shows a player's score, time score and total, and for as long as the hand is being played also a
 * countdown and perhaps a button to leave. Build creates the labels and hands them to the
 * component, and Change writes them all again from the game state whenever one of the listed
 * events comes. WhenEnabled only settles when the panel appears.
 */
using System.Globalization;
using Newtonsoft.Json.Linq;
using Quorzel.Interface;

[assembly: Template<Quorzel.SolitaireGameSummary>("Prefabs/Popups/Games/All/SolitaireGameSummary")]
[assembly: Template<Quorzel.SolitaireGameSummary>("Prefabs/Popups/Games/Minesweeper/MinesweeperGameSummary")]

namespace Quorzel;

/// <summary>What a player has reached who is done, while others still race.</summary>
public sealed class SolitaireGameSummary : StateWidget, ITemplate
{
    const float CardsFly = 2;

    protected override string[] events { get; } = ["change:gs", "change:gs:state", "change:gs:all"];

    public required Label scoreText { get; init; }
    public required Label timeScoreText { get; init; }
    public required Label totlaScoreText { get; init; }
    public required SceneObject popup { get; init; }

    /// <summary>Only there while the race goes on.</summary>
    public required SceneObject bottomArea { get; init; }
    public required QuorzelGenericButton leaveButton { get; init; }

    public static SceneObject Build()
    {
        var (score, time, total) = (Theme.Title1.Label(Theme.Ivory), Theme.Title1.Label(Theme.Ivory), Theme.Display3.Label(Theme.BrassLight));
        // One label serves twice: it is shown under "Time", and the countdown beside it writes
        // into it.
        var left = Theme.Display3.Label(Theme.Ivory);
        var leave = new GenericButton("Leave") { Surface = Theme.Buttons.Outline, Term = "leave", Height = Theme.ButtonHeight.Medium };
        var wait = new SceneObject("Wait")
        {
            Components = { new VerticalGroup { Spacing = Theme.Space.Step, ExpandsWidth = true } },
            Children = { TablePopup.Text("ingame.solitaire.others_play"), new SceneObject("Time") { Components = { left, new TimeCountdown { countdown = left, IsQuiet = true } } } },
        };
        var panel = TablePopup.Panel("SolitaireGameSummary");
        panel.Children.Add(TablePopup.Title("ingame.solitaire.your_result"));
        panel.Children.Add(Row("ingame.solitaire.score", score));
        panel.Children.Add(Row("ingame.solitaire.time_score", time));
        panel.Children.Add(Row("ingame.solitaire.total_score", total));
        panel.Children.Add(wait);
        panel.Children.Add(leave);
        // The component sits on an outer object and not on the panel, because WhenEnabled hides
        // the panel. On the panel itself it would switch itself off along with it.
        return new SceneObject("SolitaireSummary")
        {
            Components =
            {
                new SolitaireGameSummary { scoreText = score, timeScoreText = time, totlaScoreText = total, popup = panel, bottomArea = wait, leaveButton = leave.Component },
            },
            Children = { panel },
        };
    }

    public override void Change()
    {
        var (isRacing, me) = (GameStore.InState("in_hand"), GameStore.GetMyIndex());
        bottomArea.SetActive(isRacing);
        // Leaving takes three things: the hand is still on, the state allows it, and this is no
        // event game. A missing flag counts as not allowed.
        leaveButton.Object.SetActive(isRacing && (bool)GameStore.Read("early_leave_popup_enabled", false) && !GameStore.IsEventGame());
        var total = RaceModule.TotalOf(me);
        // A missing or empty list counts as 0. A filled one is read by seat and so must reach as
        // far as the player's index.
        var time = GameStore.Read("time_score") is JArray { Count: > 0 } times ? (int)times[me] : 0;
        // The total already contains the time score, so the plain score is what remains: a total
        // of 740 with 120 for time shows 620, and the three rows add up.
        scoreText.Text = Write(total - time);
        timeScoreText.Text = Write(time);
        totlaScoreText.Text = Write(total);
    }

    protected override void WhenStarted() => leaveButton.OnClick(GamesHelper.LeaveGame);

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        // Once the hand is over there is nothing to wait for, and the panel is left as it stands.
        if (!GameStore.InState("in_hand"))
            return;
        // While the hand goes on, the panel is held back for the length of CardsFly, so that it
        // doesn't cover the cards.
        popup.SetActive(false);
        CallLater(() => popup.SetActive(true), CardsFly);
    }

    static string Write(int number) => number.ToString(CultureInfo.InvariantCulture);

    /// <summary>
    /// The caller makes the number's label and keeps it, since Change must be able to write to it
    /// later.
    /// </summary>
    static SceneObject Row(string term, Label number) => new("Row")
    {
        Components = { new HorizontalGroup { Alignment = Alignment.MiddleCenter, ExpandsWidth = true, Padding = new(Theme.Space.Inside, 8) }, new ReadingOrder() },
        Children =
        {
            new SceneObject("Name") { Components = { Theme.Body1.Label(Theme.Mist), new LocalizedText { Term = term } } },
            new SceneObject("Number") { Components = { number } },
        },
    };
}
