using System.Globalization;
using SkiaSharp;

namespace Quorzel;

public static partial class ChatHelper
{
    /// <summary>Whom or what a channel leads to: the friend in "f_7,12", the club in "k_5".</summary>
    /// <exception cref="FormatException">The id has no number there.</exception>
    public static long GetChatTarget(string channelId)
    {
        if (!channelId.StartsWith('f'))
            return Number(channelId.Split('_').ElementAtOrDefault(1));
        var both = channelId.Split('_', 2)[^1].Split(',');
        var first = Number(both[0]);
        return first == SignedIn.User?.id ? Number(both.ElementAtOrDefault(1)) : first;

        static long Number(string? text) => long.Parse(text ?? "", CultureInfo.InvariantCulture);
    }

    /// <summary>"#" and six digits, for a player's active custom items. Black while the item is being fetched.</summary>
    public static string ResolveColorString(string? activeItems)
    {
        var color = SKColor.Empty;
        ItemsHelpers.GetActiveItem(activeItems, "font_color", item => color = ItemsHelpers.GetChatColor(item));
        return $"#{color.Red:X2}{color.Green:X2}{color.Blue:X2}";
    }
}
