namespace Quorzel;

/// <summary>
/// A feature's one button at home. It is open while <see cref="HubEntry.IsOffered"/>. What it builds is its open face, in
/// place of icon and word.
/// </summary>
public abstract class HomeTile : EntryButton
{
    /// <summary>A tile that is not offered shows the level that the player has to reach; without one it is gone.</summary>
    public virtual int? OpensAtLevel => null;
}
