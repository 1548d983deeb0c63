namespace Quorzel;

/// <summary>What screens and other features call some buttons of the header by, to hide them.</summary>
public enum HeaderRole { None, Menu, Notifications, Social, Radio }

/// <summary>A button in the header. What it builds stands there in place of the icon. The header asks again on every screen.</summary>
public abstract class HeaderButton : EntryButton
{
    /// <summary>Stands where reading begins, and not where it ends.</summary>
    public virtual bool IsAtStart => false;

    public virtual HeaderRole Role => HeaderRole.None;
}
