using System.Globalization;

namespace Quorzel.Helpers;

/// <summary>Counts down to the end of something that the server has told of, and says when it is reached.</summary>
public sealed class CountDownTimer : Component
{
    public sealed class TimerSettings
    {
        /// <summary>From a day up: how many days, not the date of the end.</summary>
        public bool showNumOfDays;
        public bool showMinutes = true,
            showSeconds = true;
    }

    const string Zero = "00:00:00";

    public TextLabel? endsAtText;
    public TimerSettings timerSettings = new();

    long targetTimestamp,
        serverTimeOffset;
    float timeLeftInSeconds,
        timeResponseReceived;
    Action? onTimerExpired;

    /// <param name="timeLeftInSeconds">What an answer of the server said.</param>
    /// <param name="timeResponseReceived">When it came, by <see cref="Time.SinceStart"/>.</param>
    /// <param name="onTimerExpired">Told once, at the end.</param>
    public void StartTimer(float timeLeftInSeconds, float timeResponseReceived, Action? onTimerExpired)
    {
        (this.timeLeftInSeconds, this.timeResponseReceived, this.onTimerExpired) = (
            timeLeftInSeconds,
            timeResponseReceived,
            onTimerExpired
        );
        CallLater(UpdateTimerTimeSpan, 0, every: 1);
    }

    /// <param name="futureTimestamp">In Unix time, by the device's clock.</param>
    /// <param name="onTimerExpired">Told once, at the end.</param>
    public void StartTimer(long futureTimestamp, Action? onTimerExpired)
    {
        (targetTimestamp, this.onTimerExpired) = (futureTimestamp, onTimerExpired);
        CallLater(UpdateTimer, 0, every: 1);
    }

    /// <summary>Counts by the server's clock, whatever the device's says.</summary>
    /// <param name="futureTimestamp">The end, in Unix time.</param>
    /// <param name="serverTimestamp">The server's time now.</param>
    /// <param name="duration">The most seconds that it may last.</param>
    /// <param name="onTimerExpired">Told once, at the end.</param>
    public void StartServerTimer(long futureTimestamp, long serverTimestamp, float duration, Action? onTimerExpired)
    {
        this.onTimerExpired = onTimerExpired;
        serverTimeOffset = serverTimestamp - Now;
        targetTimestamp = Math.Min(futureTimestamp, serverTimestamp + (long)MathF.Round(duration));
        CancelCalls(UpdateServerTimer);
        CallLater(UpdateServerTimer, 0, every: 1);
    }

    protected override void WhenDisabled()
    {
        CancelCalls(UpdateTimerTimeSpan);
        CancelCalls(UpdateTimer);
        CancelCalls(UpdateServerTimer);
    }

    static long Now => (long)TimeAgo.ConvertToUnixTimestamp(Time.UtcNow);

    void UpdateTimerTimeSpan() => Tick((long)Math.Floor(timeLeftInSeconds - (Time.SinceStart - timeResponseReceived)), UpdateTimerTimeSpan);

    void UpdateTimer() => Tick(targetTimestamp - Now, UpdateTimer);

    void UpdateServerTimer() => Tick(targetTimestamp - Now - serverTimeOffset, UpdateServerTimer);

    void Tick(long secondsLeft, Action repeated)
    {
        if (secondsLeft >= 1)
        {
            endsAtText!.Text = Format(TimeSpan.FromSeconds(secondsLeft));
            return;
        }
        CancelCalls(repeated);
        endsAtText!.Text = Zero;
        onTimerExpired?.Invoke();
    }

    string Format(TimeSpan left)
    {
        if (left.Days == 0)
            return Timer.Join([
                left.Hours,
                .. Part(timerSettings.showMinutes, left.Minutes),
                .. Part(timerSettings.showSeconds, left.Seconds),
            ]);
        return timerSettings.showNumOfDays
            ? I18n.T("timer_days", "DAYS", left.Days.ToString(CultureInfo.InvariantCulture), count: left.Days)
            : (Time.UtcNow + left).ToString("yyyy/MM/dd", CultureInfo.InvariantCulture);
    }

    static int[] Part(bool isShown, int value) => isShown ? [value] : [];
}
