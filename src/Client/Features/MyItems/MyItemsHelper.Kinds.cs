namespace Quorzel.MyItems;

// By the kind of an item, its "applies_on".
static partial class MyItemsHelper
{
    public static bool IsCuePoolItem(string? kind) => kind == "pool_cue";

    public static bool IsChatColorItem(string? kind) => kind == "font_color";

    public static bool IsQuickChatItem(string? kind) => kind == "emote";

    public static bool IsTicketItem(string? kind) => kind == "competition";

    /// <summary>Shown above the drawer.</summary>
    public static bool IsTopPreviewItem(string? kind) => kind is "game_table" or "xps" or "competition";

    /// <summary>Used in the settings.</summary>
    public static bool IsSettingsItem(string? kind) => kind is "username" or "avatar";

    /// <summary>Tried on the player's own profile.</summary>
    public static bool IsProfilePreviewableItem(string? kind) => kind is "seat_color" or "seat_special" or "profile_cover";

    public static bool IsPartyPaidFeatureItem(string? kind) => kind == "party_paid_feature";
}
