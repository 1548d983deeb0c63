using System.Globalization;
using SkiaSharp;

namespace Quorzel.MyItems;

static partial class MyItemsHelper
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

    /// <summary>Empty for what has no time of its own.</summary>
    public static string SayDuration(float? days)
    {
        if (ItemsHelpers.GetFormattedItemDuration(days ?? 0) is not { } duration)
            return "";
        var title = I18n.T("my_items.item_preview.duration_title");
        return I18n.IsCurrentLangRTL() ? $"{duration} {title}" : $"{title} {duration}";
    }

    public static string SayWhetherTransferable(bool isTransferable) =>
        I18n.T(isTransferable ? "my_items.item_actions.transferable" : "my_items.item_actions.not_transferable");

    /// <summary>Whole days, or a countdown in red on the last one.</summary>
    public static void ShowTimeLeft(Label timer, TimeCounter counter, int seconds, Action? onEnd = null)
    {
        var left = GetTimeSpanFromSeconds(seconds);
        counter.StopTimer();
        if (left.Days > 0)
        {
            timer.Text = GetFormattedRemainingSeconds(left.Days);
            return;
        }
        timer.Color = GetTimerColor(left.Days);
        counter.SetUntil((float)left.TotalSeconds, action: onEnd);
    }
}
