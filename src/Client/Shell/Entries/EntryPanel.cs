namespace Quorzel;

/// <summary>A panel or page in a hub.</summary>
public abstract class EntryPanel : HubEntry
{
    /// <summary>What links and other features call it by.</summary>
    public abstract string Key { get; }

    /// <summary>The term of its title.</summary>
    public virtual string Term => "";

    /// <summary>Called once the hub shows it for the first time.</summary>
    public abstract SceneObject Build();
}
