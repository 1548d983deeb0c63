using System.Globalization;

namespace Quorzel;

/// <summary>Says on a label when an event begins, then when it ends, and that it is over. It goes by the wall clock, whatever it has missed.</summary>
public sealed class EventCountdown : Component
{
    DateTime startsAt,
        endsAt;
    bool isStopped = true;
    double nextTime;
    Stage stage;

    public required Label text { get; init; }

    /// <summary>The event has begun, or is over, for a second at least: what is shown of it is old.</summary>
    public Signal Changed { get; } = new();

    public void StartCountdown(DateTime startsAt, DateTime endsAt)
    {
        (this.startsAt, this.endsAt) = (startsAt, endsAt);
        StartCountdown();
    }

    public void StartCountdown()
    {
        stage = Now(0).Stage;
        isStopped = false;
        Show();
    }

    protected override void WhenDisabled() => isStopped = true;

    protected override void Step()
    {
        if (isStopped || Time.Unscaled < nextTime)
            return;
        Show();
        // In the very second of the change others still see the old stage.
        if (Now(-1).Stage is var present && present != stage)
        {
            stage = present;
            Changed.Raise();
        }
    }

    void Show()
    {
        nextTime = Time.Unscaled + 1;
        var (present, left) = Now(0);
        text.Text = I18n.Ours(
            present == Stage.Over
                ? I18n.T("game_event.lable.event_ended", applyRTL: false)
                : $"{I18n.T(present == Stage.Waiting ? "time.startsin" : "time.endsin", applyRTL: false)}: {Describe(left)}"
        );
    }

    (Stage Stage, int Left) Now(int shift)
    {
        var now = TimeAgo.ConvertToUnixTimestamp(Time.UtcNow) + shift;
        var (start, end) = (TimeAgo.ConvertToUnixTimestamp(startsAt), TimeAgo.ConvertToUnixTimestamp(endsAt));
        return now < start ? (Stage.Waiting, (int)(start - now))
            : now < end ? (Stage.Running, (int)(end - now))
            : (Stage.Over, 0);
    }

    static string Describe(int seconds)
    {
        var (days, hours) = (seconds / TimeAgo.DAY, seconds / TimeAgo.HOUR);
        if (days > 0)
            return I18n.T("timer_days", "DAYS", days.ToString(CultureInfo.InvariantCulture), applyRTL: false, count: days);
        if (hours > 1)
            return I18n.T("timer_hours", "HOURS", hours.ToString(CultureInfo.InvariantCulture), applyRTL: false, count: hours);
        return TimeSpan.FromSeconds(seconds).ToString(hours > 0 ? @"hh\:mm\:ss" : @"mm\:ss", CultureInfo.InvariantCulture);
    }

    enum Stage
    {
        Waiting,
        Running,
        Over,
    }
}
