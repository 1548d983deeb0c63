using System.Globalization;

namespace Quorzel;

/// <summary>How long ago, how long still, and how long at all, in words.</summary>
public static partial class TimeAgo
{
    public const int SECOND = 1;
    public const int MINUTE = 60;
    public const int HOUR = 60 * MINUTE;
    public const int DAY = 24 * HOUR;
    public const int MONTH = 30 * DAY;

    /// <summary>Twelve months, which is not 365 days.</summary>
    public const int YEAR = 12 * MONTH;

    /// <summary>Servers send days in single precision, whose last digits mean nothing.</summary>
    internal const string Fraction = "0.##";

    /// <summary>What lies ahead, for a server's clock may, was written just now.</summary>
    public static string TimeAgoFrom(DateTime date, bool applyRTL = true)
    {
        var days = (long)Math.Max(0, (Time.UtcNow - date).TotalDays);
        return Math.Max(0, (long)(Time.UtcNow - date).TotalSeconds) switch
        {
            < MINUTE and var seconds => Count("time.seconds_ago", seconds, applyRTL),
            < HOUR and var seconds => Count("time.minutes_ago", seconds / MINUTE, applyRTL),
            < DAY and var seconds => Count("time.hours_ago", seconds / HOUR, applyRTL),
            < MONTH => Count("time.days_ago", days, applyRTL),
            < YEAR => Count("time.months_ago", days / 30, applyRTL),
            _ => Count("time.years", Math.Max(1, days / 365), applyRTL),
        };
    }

    /// <summary>A duration in the largest unit that it fills.</summary>
    /// <param name="unit">Seconds in one of the amount.</param>
    public static string TranslateTime(long amount, int unit, bool applyRTL = true) =>
        (amount * unit) switch
        {
            < MINUTE and var seconds => Count("time.seconds", seconds, applyRTL),
            < HOUR and var seconds => Count("time.minutes", seconds / MINUTE, applyRTL),
            < DAY and var seconds => Count("time.hours", seconds / HOUR, applyRTL),
            < MONTH and var seconds => Count("time.days", seconds / DAY, applyRTL),
            < YEAR and var seconds => Count("time.months", seconds / MONTH, applyRTL),
            var seconds => Count("time.years", seconds / YEAR, applyRTL),
        };

    public static string TranslateDays(double days) =>
        days == 1
            ? TranslateTime(1, DAY)
            : I18n.T("time.days_float", "n", days.ToString(Fraction, I18n.Numbers), count: double.IsInteger(days) ? (long)days : null);

    public static string TimeLeftUntil(double unixTime) => TimeLeftUntilWithType(unixTime).Text;

    public static (string Text, string Unit) TimeLeftUntilWithType(double unixTime)
    {
        var seconds = unixTime - ConvertToUnixTimestamp(Time.UtcNow);
        if (Math.Round(seconds / DAY) is > 1 and var days)
            return ((I18n.IsCurrentLangRTL() ? " " : "") + In(days, "time.days_tp"), "days");
        if (Math.Round(seconds / HOUR) is > 1 and var hours)
            return (In(hours, "time.hours_tp"), "hours");
        if (Math.Round(seconds / MINUTE) is > 1 and var minutes)
            return (In(minutes, "time.minutes_tp"), "minutes");
        var text = seconds switch
        {
            < 0 => I18n.TFixer("time.few_seconds_ago_t"),
            < 5 => I18n.TFixer("time.in_few_seconds"),
            _ => In(Math.Floor(seconds), "time.seconds_t"),
        };
        return (text, "seconds");
    }

    /// <summary>The largest unit of which there is more than one, a comma and the rounded number.</summary>
    public static string SecondsToDaysOrHoursOrMinutes(double seconds)
    {
        var minutes = (float)seconds / 60;
        var hours = minutes / 60;
        if (MathF.Round(hours / 24) is > 1 and var wholeDays)
            return $"days,{wholeDays}";
        return MathF.Round(hours) is > 1 and var wholeHours ? $"hours,{wholeHours}" : $"minutes,{MathF.Round(minutes)}";
    }

    /// <summary>Minutes and seconds, and hours before them once there are any.</summary>
    public static string TimeFormat(int seconds)
    {
        var clock = $"{seconds / MINUTE % 60:00}:{seconds % 60:00}";
        return seconds < HOUR ? clock : $"{seconds / HOUR:00}:{clock}";
    }

    static string Count(string term, long number, bool applyRTL) =>
        I18n.T(term, "n", number.ToString(CultureInfo.InvariantCulture), maxLineLength: 0, applyRTL, number);

    static string In(double number, string term)
    {
        // A language that is read from the right gets the whole as typed, to be fixed in one piece.
        var unit = I18n.IsCurrentLangRTL() ? I18n.TFixer(term, (long)number) : I18n.T(term);
        return string.Create(CultureInfo.InvariantCulture, $"{I18n.TFixer("time.in")} {number} {unit}");
    }
}
