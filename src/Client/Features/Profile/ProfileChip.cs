using Quorzel.Models;

namespace Quorzel;

/// <summary>Something that a player belongs to, in a row below the name: the club, a title.</summary>
public abstract class ProfileChip : HubEntry
{
    /// <summary>Set before anything is asked.</summary>
    public User Player { get; internal set; } = null!;

    /// <summary>As typed.</summary>
    public abstract string Title { get; }

    /// <summary>Ready to be shown.</summary>
    public abstract string Details { get; }

    /// <summary>There is a screen behind it.</summary>
    public abstract bool LeadsOn { get; }

    /// <param name="image">Shows nothing yet.</param>
    public abstract void ShowPicture(Image image);

    public abstract void Press();
}
