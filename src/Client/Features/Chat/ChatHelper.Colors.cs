using SkiaSharp;

namespace Quorzel;

public static partial class ChatHelper
{
    /// <summary>In which a player with these active items writes. Without colour while the item is being fetched.</summary>
    public static SKColor ResolveMsgColor(string? activeItems)
    {
        var color = SKColor.Empty;
        ItemsHelpers.GetActiveItem(activeItems, "font_color", item => color = ItemsHelpers.GetChatColor(item));
        return color;
    }

    /// <summary>The same as "#" and six digits; black while the item is being fetched.</summary>
    public static string ResolveColorString(string? activeItems) => ToText(ResolveMsgColor(activeItems));

    /// <summary>Black if the text names no colour, for messages stand on pale paper.</summary>
    public static SKColor ResolveColorFromStr(string color) =>
        Colors.TryParse(color, out var parsed) ? parsed.WithAlpha(255) : DesignConsts.BLACK;

    internal static string ToText(SKColor color) => $"#{color.Red:X2}{color.Green:X2}{color.Blue:X2}";
}
