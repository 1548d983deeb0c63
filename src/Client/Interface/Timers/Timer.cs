using System.Globalization;

namespace Quorzel;

/// <summary>Counts the seconds down to a moment, and stays at zero.</summary>
public sealed class Timer : Component
{
    public enum TimeFormat
    {
        /// <summary>Days only when there are any.</summary>
        DDHHMMSS,

        /// <summary>Hours only when there are any; they may be more than a day's.</summary>
        HHMMSS,
    }

    DateTime until;
    long shown = -1;

    public TimeFormat timeFormat { get; init; }

    public required Label text { get; init; }

    public void UpdateTimeUntil(DateTime date)
    {
        (until, shown) = (date, -1);
        Step();
    }

    /// <param name="timeInSeconds">In Unix time, or from now.</param>
    public void UpdateTimeUntil(double timeInSeconds, bool convertToUnix = false) =>
        UpdateTimeUntil((convertToUnix ? Time.UtcNow : DateTime.UnixEpoch).AddSeconds(timeInSeconds));

    protected override void Step()
    {
        var left = (long)Math.Ceiling((until - Time.UtcNow).TotalSeconds);
        if (left < 0 || left == shown)
            return;
        shown = left;
        text.Text = Format(TimeSpan.FromSeconds(left));
    }

    string Format(TimeSpan left)
    {
        var hours = timeFormat == TimeFormat.HHMMSS ? (int)left.TotalHours : left.Hours;
        var clock = string.Create(CultureInfo.InvariantCulture, $"{left.Minutes:00}:{left.Seconds:00}");
        if (hours > 0 || timeFormat == TimeFormat.DDHHMMSS)
            clock = string.Create(CultureInfo.InvariantCulture, $"{hours:00}:{clock}");
        return timeFormat == TimeFormat.DDHHMMSS && left.Days > 0 ? string.Create(CultureInfo.InvariantCulture, $"{left.Days:00}:{clock}") : clock;
    }
}
