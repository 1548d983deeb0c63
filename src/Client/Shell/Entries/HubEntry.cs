namespace Quorzel;

/// <summary>
/// Something that a feature has in a hub. It lies on the hub itself, not on what is seen of it, so it can follow the
/// store even while it is not offered. Hubs look at it again by themselves when the player's record or settings change.
/// </summary>
[EnteredBy("Entry")]
public abstract class HubEntry : Component
{
    /// <summary>There is something behind it, for this player and now.</summary>
    public virtual bool IsOffered => true;

    internal Action? Changed { get; set; }

    /// <summary>What it answers has changed.</summary>
    public void Refresh() => Changed?.Invoke();
}
