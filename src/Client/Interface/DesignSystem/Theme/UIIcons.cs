/*
 * Turns a button's icon into a sprite and a button's size into the edge length of its icon. Get
 * asks NameOf for the picture's name and loads it from the icons among the resources. The edge
 * lengths are plain data that UITheme fills in.
 */
using Quorzel.Shared.UI.DesignSystem.Buttons;

namespace Quorzel.Shared.UI.DesignSystem;

/// <summary>A theme's icons, loaded when first shown, and the length of their edges on buttons.</summary>
sealed class UIIcons
{
    public float Large,
        Medium,
        Small;

    /// <summary>
    /// ArrowLeft, for example, loads "Icons/arrow-left". An icon without a name, such as None,
    /// gives null and no load is tried.
    /// </summary>
    public Sprite? Get(ButtonIcon icon) => NameOf(icon) is { } name ? Resources.Load<Sprite>("Icons/" + name) : null;

    /// <summary>
    /// Square has no arm and takes the large edge.
    /// </summary>
    public float GetIconSize(ButtonSize size) =>
        size switch
        {
            ButtonSize.Small => Small,
            ButtonSize.Medium => Medium,
            _ => Large,
        };

    /// <summary>
    /// The names are written out because they do not follow from the enum: CalenderIcon is
    /// "calendar" and BurgerMenuIcon is "menu". A new icon needs an arm here, or Get returns null
    /// for it.
    /// </summary>
    static string? NameOf(ButtonIcon icon) =>
        icon switch
        {
            ButtonIcon.Check => "check",
            ButtonIcon.Close => "close",
            ButtonIcon.ArrowLeft => "arrow-left",
            ButtonIcon.ArrowRight => "arrow-right",
            ButtonIcon.ArrowDownIcon => "arrow-down",
            ButtonIcon.ArrowUpIcon => "arrow-up",
            ButtonIcon.TimerIcon => "timer",
            ButtonIcon.SettingsIcon => "settings",
            ButtonIcon.SearchIcon => "search",
            ButtonIcon.ChatIcon => "chat",
            ButtonIcon.NotificationsIcon => "notifications",
            ButtonIcon.ChatMuteIcon => "chat-mute",
            ButtonIcon.RemoveIcon => "remove",
            ButtonIcon.LockIcon => "lock",
            ButtonIcon.RadioIcon => "radio",
            ButtonIcon.FriendsIcon => "friends",
            ButtonIcon.FriendsAddIcon => "friends-add",
            ButtonIcon.GiftsIcon => "gifts",
            ButtonIcon.CalenderIcon => "calendar",
            ButtonIcon.InfoIcon => "info",
            ButtonIcon.LeaderboardIcon => "leaderboard",
            ButtonIcon.BurgerMenuIcon => "menu",
            ButtonIcon.EditIcon => "edit",
            _ => null,
        };
}
