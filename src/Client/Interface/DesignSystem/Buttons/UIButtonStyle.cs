namespace Quorzel.Shared.UI.DesignSystem.Buttons;

public enum ButtonStyle
{
    Green,
    Yellow,
    Blue,
    Grey,
    Red,
    Outline,
    SolidGrey,
    Purple,
}

public enum ButtonSize
{
    Large,
    Medium,
    Small,
    Free,
    Square,
}

public enum ButtonIcon
{
    None,
    Check,
    Close,
    ArrowLeft,
    ArrowRight,
    ArrowDownIcon,
    ArrowUpIcon,
    TimerIcon,
    SettingsIcon,
    SearchIcon,
    ChatIcon,
    NotificationsIcon,
    ChatMuteIcon,
    RemoveIcon,
    LockIcon,
    RadioIcon,
    FriendsIcon,
    FriendsAddIcon,
    GiftsIcon,
    CalenderIcon,
    InfoIcon,
    LeaderboardIcon,
    BurgerMenuIcon,
    EditIcon,
    Custom,
}

/// <summary>How a button looks. Several buttons may share one, and change with it.</summary>
public sealed partial class UIButtonStyle
{
    public enum ButtonLayout
    {
        Vertical,
        Horizontal,
    }

    public ButtonStyle buttonStyle;
    public ButtonSize buttonSize;

    /// <summary>Follows from the size: the button sets it.</summary>
    public ButtonLayout layout = ButtonLayout.Horizontal;

    /// <summary>Carried along; the button's type follows from its size.</summary>
    public UIFontStyle.QuorzelFontStyle quorzelFontStyle = UIFontStyle.QuorzelFontStyle.Button_Large;
    public ButtonIcon prependingIcon;
    public ButtonIcon appendingIcon;

    /// <summary>Shown where the icon is <see cref="ButtonIcon.Custom"/>.</summary>
    public Sprite? customPrependingSprite;
    public Sprite? customAppendingSprite;
    public bool fillParentWidth = true;
    public float minWidth;
}
