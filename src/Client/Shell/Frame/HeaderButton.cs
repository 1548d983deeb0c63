namespace Quorzel;

/// <summary>What screens and other features call some buttons of the header by, to hide them.</summary>
public enum HeaderRole
{
    None,
    Menu,
    Notifications,
    Social,
    Radio,
}

/// <summary>
/// A button in the header of all screens but tables. What it builds stands there in place of the icon. It is asked again on
/// every screen. Where there are too many, those with a <see cref="EntryButton.Term"/> share a menu.
/// </summary>
public abstract class HeaderButton : EntryButton
{
    /// <summary>Stands where reading begins, and not where it ends.</summary>
    public virtual bool IsAtStart => false;

    public virtual HeaderRole Role => HeaderRole.None;
}
