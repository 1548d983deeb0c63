namespace Quorzel.Models;

public static partial class StoreModels
{
    /// <summary>The template of the popup that shows a category, by its kind; none for anything else.</summary>
    public static string? GetPopupTemplatePath(string? type) =>
        type switch
        {
            "special_moment" => StorePopupPath.SpecialMoments,
            "pool_cue" => StorePopupPath.PoolCues,
            "zorva" => StorePopupPath.Zorva,
            "game_table" => StorePopupPath.Tables,
            "seat_special" => StorePopupPath.VIP,
            "emote" => StorePopupPath.Emotes,
            "seat_color" => StorePopupPath.SeatColors,
            "xps" => StorePopupPath.Boosters,
            "font_color" => StorePopupPath.FontColors,
            "tokens" => StorePopupPath.Tokens,
            _ => null,
        };

    /// <summary>The template that shows an item in use, by its kind; many have none.</summary>
    public static string? GetPreviewTemplatePath(string? appliesOn) =>
        appliesOn switch
        {
            "special_moment" => PreviewPopupPath.SpecialMoment,
            "zadezuza_table" => PreviewPopupPath.ZadezuzaTable,
            "game_table" => PreviewPopupPath.GameTable,
            "seat_special" or "seat_name" or "seat_color" or "profile_cover" => PreviewPopupPath.Profile,
            "font_color" => PreviewPopupPath.FontColor,
            _ => null,
        };
}

public static class StorePopupPath
{
    public const string SpecialMoments = "Store/SpecialMomentItemsPopup";
    public const string PoolCues = "Store/PoolCueItemsPopup";
    public const string Zorva = "Store/ZorvaItemsPopup";
    public const string Tables = "Store/GameTableItemsPopup";
    public const string VIP = "Store/VipItemsPopup";
    public const string Emotes = "Store/EmoteItemsPopup";
    public const string SeatColors = "Store/SeatColorItemsPopup";
    public const string Boosters = "Store/BoosterItemsPopup";
    public const string FontColors = "Store/FontColorItemsPopup";
    public const string Tokens = "Store/TokenItemsPopup";
}

public static class PreviewPopupPath
{
    public const string SpecialMoment = "Items/PreviewPrefabs/SpecialMomentPreview";
    public const string ZadezuzaTable = "Items/PreviewPrefabs/ZadezuzaTablePreview";
    public const string GameTable = "Items/PreviewPrefabs/GameTablePreview";
    public const string Profile = "Items/PreviewPrefabs/ProfilePreview";
    public const string FontColor = "Items/PreviewPrefabs/FontColorPreview";
}
