using System.Globalization;

namespace Quorzel;

public static partial class TimeAgo
{
    /// <summary>Dates of the server are read the same on every device. What is no date counts as now.</summary>
    public static DateTime ToUtcDateTime(string text)
    {
        const DateTimeStyles universal = DateTimeStyles.AdjustToUniversal | DateTimeStyles.AssumeUniversal;
        if (
            DateTime.TryParse(text, CultureInfo.InvariantCulture, universal, out var date)
            || DateTime.TryParse(text, CultureInfo.CurrentCulture, universal, out date)
        )
            return date;
        Log.Warning($"Not a date: '{text}'");
        return Time.UtcNow;
    }

    public static DateTime ConvertFromUnixTimestamp(double milliseconds) => DateTime.UnixEpoch.AddMilliseconds(milliseconds);

    public static DateTime AddSecondsAndConvertFromUnixTimestamp(long seconds) => DateTime.UnixEpoch.AddSeconds(seconds);

    /// <summary>Whole seconds. A date that doesn't say otherwise is local.</summary>
    public static double ConvertToUnixTimestamp(DateTime date)
    {
        var universal =
            date.Kind == DateTimeKind.Unspecified
                ? TimeZoneInfo.ConvertTimeToUtc(date, GameHost.Current.Clock.Zone)
                : date.ToUniversalTime();
        return Math.Floor((universal - DateTime.UnixEpoch).TotalSeconds);
    }
}
