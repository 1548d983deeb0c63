/*
 * Shows both players' match clocks and counts the running one down between changes of the game
 * state. ReadTimers takes the seconds from the state and notes the moment; about once a second
 * Step redraws the clock of the player in turn, less the time since that moment. Change and the
 * key handlers show the clocks or hide them, and start the count afresh when the state brings new
 * figures.
 */
using System.Globalization;
using Quorzel.NewEdge.GameState;
using SkiaSharp;

namespace Quorzel.Games.Pool;

/// <summary>What both players have left of their time for the match, where there is such a time.</summary>
sealed class PoolCompetitionTimer : EngineStateBehaviour
{
    const int RedFontColorRemainingSeconds = 30;

    static readonly SKColor red = new(0xFFE45050);

    float[] playerTimers = [0, 0];
    double timeResponseReceived,
        sinceRefresh;
    bool wasFakeTurn;

    public required SceneObject[] containers { get; init; }

    public required Label[] playerTimerTexts { get; init; }

    public required Label opponentTimerText { get; init; }

    static bool IsActive => GameStore.InState("in_hand");

    /// <summary>
    /// A watcher has no turn, so for them the own clock runs while seat 0 is in turn.
    /// </summary>
    static bool IsOwnClockRunning => GameStore.IAmPlaying() ? GameStore.IsMyTurn() : GameStore.GetCurrentPlayerTurnIndex == 0;

    public override void Change()
    {
        base.Change();
        wasFakeTurn = GameStore.IsFakeTurn();
        OnTimersEnabledValueChange();
        SyncTimers();
    }

    [KeyChangeEvent("change:gs:timer_enabled")]
    public void OnTimersEnabledValueChange()
    {
        foreach (var container in containers)
            container.SetActive((bool)GameStore.Read("timer_enabled", false));
    }

    [KeyChangeEvent("change:gs:timers")]
    public void SyncTimers()
    {
        ReadTimers();
        Refresh(isOwn: true, isTick: false);
        Refresh(isOwn: false, isTick: false);
    }

    [KeyChangeEvent("change:gs:fake_turn", Behavior = TriggerBehaviour.Instant)]
    public void OnFakeTurnValueChange()
    {
        // The end of a fake turn restarts the count from now, so the seconds it lasted are not
        // taken off the clock. The earlier value is kept because the event does not tell which way
        // it changed.
        if (wasFakeTurn && !GameStore.IsFakeTurn())
            ReadTimers();
        wasFakeTurn = GameStore.IsFakeTurn();
    }

    protected override void Step()
    {
        if (!IsActive || !containers[0].ActiveSelf)
            return;
        sinceRefresh += Time.Delta;
        if (sinceRefresh < 1)
            return;
        sinceRefresh = 0;
        if (!(bool)GameStore.Read("waiting_for_physics", false) && !GameStore.IsFakeTurn())
            Refresh(IsOwnClockRunning, isTick: true);
    }

    void ReadTimers()
    {
        // Without an array of exactly two, the earlier figures stay, but the moment of reading is
        // still renewed.
        if (GameStore.Read("timers") is Newtonsoft.Json.Linq.JArray { Count: 2 } timers)
            playerTimers = [(float)timers[0], (float)timers[1]];
        timeResponseReceived = Time.SinceStart;
    }

    void Refresh(bool isOwn, bool isTick)
    {
        // Seats are 0 and 1, so 1 minus the own seat is the opponent's.
        var seat = isOwn ? GameStore.GetMyIndex() : 1 - GameStore.GetMyIndex();
        // Only a tick takes off the time since the reading. With 95.2 seconds read 3.5 seconds
        // ago, 91.7 is rounded up to 92 and shown as 1:32. Rounding up holds 0:00 back until the
        // time is really gone.
        var left = Math.Max(0, (int)Math.Ceiling(playerTimers[seat] - (isTick ? Time.SinceStart - timeResponseReceived : 0)));
        var isShort = left <= RedFontColorRemainingSeconds && !GameStore.InState(["new_game", "between_hands", "trick_shots"]);
        foreach (var text in isOwn ? playerTimerTexts : [opponentTimerText])
        {
            text.Text = string.Create(CultureInfo.InvariantCulture, $"{left / 60}:{left % 60:00}");
            text.ColorTo(isShort ? red : SKColors.White, 0.25).Ease(Ease.OutBack);
            if (isShort && isTick)
                Tweens.Sequence().Append(text.Transform.ScaleTo(1.1f, 0.125)).Append(text.Transform.ScaleTo(1, 0.125));
        }
    }
}
