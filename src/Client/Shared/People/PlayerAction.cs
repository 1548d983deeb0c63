using Quorzel.Models;

namespace Quorzel;

/// <summary>Something that one can do with another player, wherever players are shown.</summary>
public abstract class PlayerAction : EntryButton
{
    /// <summary>Set before anything is asked.</summary>
    public User Player { get; internal set; } = null!;
}
