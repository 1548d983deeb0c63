using System.Globalization;
using SkiaSharp;

namespace Quorzel.MyItems;

public static partial class MyItemsHelper
{
    /// <summary>Cuts a title that is too long. Texts for Arabic are in drawing order, so theirs begins at the end.</summary>
    public static string? GetShortendTitle(string? title, int maxLength)
    {
        if (title is null || title.Length <= maxLength)
            return title;
        if (!I18n.IsCurrentLangRTL())
            return title[..maxLength] + "..";
        var kept = maxLength + 1;
        return title.Length == kept ? title : ".." + title[^kept..];
    }

    /// <summary>Of a countdown that has this many whole days left.</summary>
    public static SKColor GetTimerColor(int days) => days == 0 ? new(0xE6, 0x50, 0x58) : SKColors.White;

    public static TimeSpan GetTimeSpanFromSeconds(int seconds) => TimeSpan.FromSeconds(Math.Max(0, seconds));

    public static string GetFormattedRemainingSeconds(int days) => I18n.T("days", "DAYS", days.ToString(CultureInfo.InvariantCulture));
}
