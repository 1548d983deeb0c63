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

    public required LocalizedText title { get; init; }

    /// <summary>What the total is made of.</summary>
    public required IReadOnlyList<SceneObject> parts { get; init; }
    public required Label scoreText { get; init; }
    public required Label timeScoreText { get; init; }
    public required Label totlaScoreText { get; init; }
    public required SceneObject popup { get; init; }

    /// <summary>Only there while the race goes on.</summary>
    public required SceneObject bottomArea { get; init; }
    public required LocalizedText othersText { get; init; }

    /// <summary>An arena has its own clock above the cloth.</summary>
    public required SceneObject timeLeft { get; init; }
    public required QuorzelGenericButton leaveButton { get; init; }

    public static SceneObject Build()
    {
        var (score, time, total) = (
            Theme.Title1.Label(Theme.Ivory),
            Theme.Title1.Label(Theme.Ivory),
            Theme.Display3.Label(Theme.BrassLight)
        );
        var left = Theme.Display3.Label(Theme.Ivory);
        var leave = new GenericButton("Leave")
        {
            Surface = Theme.Buttons.Outline,
            Term = "leave",
            Height = Theme.ButtonHeight.Medium,
        };
        var (others, clock) = (TablePopup.Text("ingame.solitaire.others_play"), new Words("Time", left));
        var wait = new Column("Wait", Theme.Space.Step) { ExpandsWidth = true, Children = { others, clock } };
        var panel = TablePopup.Panel("SolitaireGameSummary");
        var title = TablePopup.Title("ingame.solitaire.your_result");
        SceneObject[] parts = [Row("ingame.solitaire.score", score), Row("ingame.solitaire.time_score", time)];
        panel.Children.Add(title);
        foreach (var part in parts)
            panel.Children.Add(part);
        panel.Children.Add(Row("ingame.solitaire.total_score", total));
        panel.Children.Add(wait);
        panel.Children.Add(leave);
        return new SceneObject("SolitaireSummary")
        {
            Components =
            {
                new SolitaireGameSummary
                {
                    scoreText = score,
                    timeScoreText = time,
                    totlaScoreText = total,
                    title = title.Get<LocalizedText>()!,
                    parts = parts,
                    popup = panel,
                    bottomArea = wait,
                    othersText = others.Get<LocalizedText>()!,
                    timeLeft = clock,
                    leaveButton = leave.Component,
                },
                // Runs while the popup is still hidden.
                new TimeCountdown { countdown = left, IsQuiet = true },
            },
            Children = { panel },
        };
    }

    public override void Change()
    {
        var (isRacing, me) = (IsRacing, GameStore.GetMyIndex());
        bottomArea.SetActive(isRacing);
        timeLeft.SetActive(!GameStore.IsArena());
        if (GameStore.IsArena())
            othersText.Term = "ingame.solitaire.arena_goes_on";
        leaveButton.Object.SetActive(isRacing && (bool)GameStore.Read("early_leave_popup_enabled", false) && !GameStore.IsEventGame());
        // A mine field has points of one kind, and may end before its time.
        foreach (var part in parts)
            part.SetActive(!GameStore.IsMineSweeper());
        if (GameStore.IsMineSweeper() && (int)GameStore.ReadFromArray($"lives.{me}", 1)! == 0)
            title.Term = "games.minesweeper.no_lives";
        var total = RaceModule.TotalOf(me);
        var time = GameStore.Read("time_score") is JArray { Count: > 0 } times ? (int)times[me] : 0;
        scoreText.Text = Write(total - time);
        timeScoreText.Text = Write(time);
        totlaScoreText.Text = Write(total);
    }

    protected override void WhenStarted() => leaveButton.OnClick(GamesHelper.LeaveGame);

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        if (!IsRacing)
            return;
        popup.SetActive(false);
        CallLater(Appear, CardsFly);
    }

    void Appear()
    {
        EndingBody.ClearFigures();
        popup.SetActive(true);
    }

    /// <summary>Others play on, in an arena at tables of their own.</summary>
    static bool IsRacing => GameStore.InState("in_hand") || GameStore.IsArena();

    static string Write(int number) => number.ToString(CultureInfo.InvariantCulture);

    static SceneObject Row(string term, Label number) =>
        new Row("Row", alignment: Alignment.MiddleCenter)
        {
            Padding = new(Theme.Space.Inside, 8),
            Children =
            {
                new Words("Name", Theme.Body1, Theme.Mist, wraps: true) { Term = term },
                new SceneObject("Between") { Components = { new LayoutElement { FlexibleWidth = 1 } } },
                new Words("Number", number),
            },
        };
}
