using Quorzel.Models;

namespace Quorzel;

/// <summary>What a feature tells of a player in the profile.</summary>
public abstract class ProfilePanel : EntryPanel
{
    /// <summary>Set before anything is asked.</summary>
    public User Player { get; internal set; } = null!;
}
