using System.Globalization;
using Quorzel.Models;
using SkiaSharp;

namespace Quorzel;

/// <summary>What an item costs, is called and looks like.</summary>
public static partial class ItemsHelpers
{
    /// <summary>Their price counts for any time; that of all others for a day.</summary>
    static readonly string[] pricedWhole = [AppliesOn.Xps, AppliesOn.GameTable, AppliesOn.PoolCue, AppliesOn.ZadezuzaTable];

    /// <summary>In tokens, for the shortest time that it is sold for.</summary>
    public static int GetItemStorePrice(Item item)
    {
        var price = item.price ?? 0;
        return pricedWhole.Contains(item.applies_on) || FirstDuration(item) is not { } days
            ? price
            : (int)Math.Clamp((double)price * days, 0, int.MaxValue);
    }

    /// <summary>Transparent black for an item without a colour.</summary>
    public static SKColor GetSeatColor(Item? item) => Colors.Parse(item?.custom_value);

    /// <summary>Of a player's messages, given the "font_color" item worn.</summary>
    public static SKColor GetChatColor(Item? item) => item is null ? DesignConsts.GRAY : Colors.Parse(item.custom_value);

    /// <summary>What a booster adds to each point: 0.5 for "1.5", or 50 as a percentage. Nothing if it does not say.</summary>
    public static float GetBoosterMultiplier(Item booster, bool percentage = false)
    {
        var factor = booster.custom_value?.Split(' ')[0];
        if (!float.TryParse(factor, NumberStyles.Float, CultureInfo.InvariantCulture, out var multiplier) || !float.IsFinite(multiplier))
            return 0;
        return (multiplier - 1) * (percentage ? 100 : 1);
    }

    /// <summary>As typed, to be fixed for display. Empty for an item without texts of its own.</summary>
    public static string TranslateItem(Item? item) => item is { id: not 0, data.trans: not null } ? item.data.GetTranslation() ?? "" : "";

    public static string? GetAssetName(Item item) => item.asset_name;

    public static string? GetItemImageUrl(Item item) =>
        item.avatar is { Length: > 0 } picture ? picture
        : item.supplementary_avatar is { Length: > 0 } second ? second
        : null;

    /// <summary>The same picture in full size.</summary>
    public static string GetOriginalImageURL(string url) => url.Replace("thumb", "original").Replace("medium", "original");

    public static string GetThumnailImageURL(string url) => url.Replace("original", "thumb").Replace("medium", "thumb");

    public static string GetMediumImageURL(string url) => url.Replace("thumb", "medium").Replace("original", "medium");

    /// <summary>In days, or in hours if it is less than one. None for no time at all.</summary>
    public static string? GetFormattedItemDuration(double days) =>
        days switch
        {
            >= 1 => TimeAgo.TranslateDays(days),
            > 0 => TimeAgo.TranslateTime(Math.Max(1, (long)Math.Round(days * 24)), TimeAgo.HOUR),
            _ => null,
        };

    public static string GetFormattedTokens(long value) => StringHelpers.NumberFormat(value);

    /// <summary>The shortest time that it is sold for, in days; none for ever.</summary>
    public static float? FirstDuration(Item item) =>
        float.TryParse(item.validity_duration?.FirstOrDefault()?.ToText(), NumberStyles.Float, CultureInfo.InvariantCulture, out var days)
            ? days
            : null;
}
