/*
 * Writes the goals and the clocks of the header. Clocks are worked out from the last times
 * received and the moment of their arrival, not counted down: a sync redraws both, and Step
 * redraws the running one about once a second. Goals are written only by certain events, so that
 * the header does not tell a goal before the animation does. A clock that has run out is also
 * noticed here, at a sync, and announced to the match once.
 */
using System.Globalization;
using SkiaSharp;

namespace Quorzel.Games.ShootIt;

/// <summary>The header of the match: goals, and the time that each player has left for all his shots.</summary>
sealed class ShootItUIController : TableUIController
{
    /// <summary>
    /// Nobody is -1 because that is what Array.FindIndex gives when no clock has run out.
    /// </summary>
    const int RedFontColorRemainingSeconds = 30,
        Nobody = -1;
    const double ColorSeconds = 0.25,
        PulseSeconds = 0.125;
    const float Swollen = 1.1f;

    static readonly SKColor red = new(228, 80, 80);

    readonly Match match = ShootIt.Match;
    float totalDt;
    bool isOver;

    public required Label playerScoreText { get; init; }
    public required Label opponentScoreText { get; init; }

    /// <summary>Of the seat on the left, in both its forms.</summary>
    public required Label[] playerTimerTexts { get; init; }
    public required Label opponentTimerText { get; init; }

    /// <summary>
    /// A player's turn is turned into his own or the other index, to match the seats of the header.
    /// For one who watches, the index from the store is used as it is.
    /// </summary>
    static int ShownTurn =>
        GameStore.IAmPlaying()
            ? GameStore.IsMyTurn()
                ? Match.MyPlayerIndex
                : Match.OtherPlayerIndex
            : GameStore.GetCurrentPlayerTurnIndex;

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        Listen(match.OnTimersSync, SyncTimers);
        Listen(match.OnPlayerTurnChange, OnPlayerTurnChange);
        Listen(match.OnGoalValueChange, OnGoalValueChange);
        Listen(match.OnGoalMomentTriggered, OnGoalMomentTriggered);
        Listen(match.OnRestore, OnRestore);
    }

    protected override void Step()
    {
        // Time adds up only while the match is active. What is over a second is dropped, which
        // does no harm, as the clocks do not depend on the number of ticks.
        if (match.CurrentGameState != GameState.MatchActive || (totalDt += Time.Delta) < 1)
            return;
        totalDt = 0;
        UpdatePlayerTimers(updateBoth: false);
    }

    void OnRestore()
    {
        // A match that was already over when restored must not be announced again by a later sync
        // with a clock at 0.
        isOver = match.CurrentGameState == GameState.MatchEnded;
        ShowGoals();
    }

    void ShowGoals() => SetGoalsValue(match.Goals);

    void SetGoalsValue(int[] goals)
    {
        playerScoreText.Text = Write(goals, Match.MyPlayerIndex);
        opponentScoreText.Text = Write(goals, Match.OtherPlayerIndex);
    }

    /// <summary>
    /// Takes the goals of the moment itself, not those of the match, which can already be further
    /// on.
    /// </summary>
    void OnGoalMomentTriggered(GoalMoment moment) => SetGoalsValue(moment.Goals);

    /// <summary>A goal is not to be known before it is seen.</summary>
    void OnPlayerTurnChange(int seat)
    {
        if (!match.InSimulation)
            ShowGoals();
    }

    void OnGoalValueChange()
    {
        // Only for those who watch. Players get their goals from a turn change, a goal moment or a
        // restore.
        if (!GameStore.IAmPlaying() && !match.TransformManipulationActive && !match.InSimulation)
            ShowGoals();
    }

    void SyncTimers()
    {
        CheckIfGameShouldEndByTimer();
        UpdatePlayerTimers(updateBoth: true);
    }

    /// <summary>Once, and not for a match that was over when the table was opened.</summary>
    void CheckIfGameShouldEndByTimer()
    {
        // Before the match is active, clocks at 0 mean nothing. If both are at 0, the lower seat
        // is the late one.
        var late = match.CurrentGameState >= GameState.MatchActive ? Array.FindIndex(match.PlayerTimers, static left => left <= 0) : Nobody;
        if (late == Nobody || isOver)
            return;
        isOver = true;
        // Names the other seat: if seat 0 ran out, 1 is raised.
        match.OnGameEndedByTimerTriggered.Raise(1 - late);
    }

    void UpdatePlayerTimers(bool updateBoth)
    {
        var isRunning = !match.WaitingForPhysicsResponse && !match.InSimulation && match.CurrentGameState == GameState.MatchActive;
        var elapsed = Time.SinceStart - match.TimersResponseReceived;
        foreach (var seat in (int[])[Match.MyPlayerIndex, Match.OtherPlayerIndex])
        {
            var runs = isRunning && seat == ShownTurn;
            if (!runs && !updateBoth)
                continue;
            // With 65.2 seconds received and 3.5 gone, 61.7 are left, rounded up to 62 and shown
            // as 1:02. Rounding up keeps 0:00 for a clock that is really empty, and a missing
            // entry counts as 0.
            var left = Math.Max(0, (int)Math.Ceiling(match.PlayerTimers.ElementAtOrDefault(seat) - (runs ? elapsed : 0)));
            foreach (var text in seat == Match.MyPlayerIndex ? playerTimerTexts : [opponentTimerText])
                Show(text, left);
        }
    }

    void Show(Label text, int left)
    {
        text.Text = string.Create(CultureInfo.InvariantCulture, $"{left / 60}:{left % 60:00}");
        // 31 is still white, 30 is red.
        if (match.CurrentGameState < GameState.MatchActive || left > RedFontColorRemainingSeconds)
        {
            text.Color = SKColors.White;
            return;
        }
        text.ColorTo(red, ColorSeconds).Ease(Ease.OutBack);
        // Up and down take 0.25 seconds together, so a pulse is over before the next tick a second
        // later.
        text.Transform.ScaleTo(Swollen, PulseSeconds)
            .Ease(Ease.OutBack)
            .OnComplete(() => text.Transform.ScaleTo(1, PulseSeconds).Ease(Ease.OutBack));
    }

    static string Write(int[] goals, int seat) => goals.ElementAtOrDefault(seat).ToString(CultureInfo.InvariantCulture);
}
