using Quorzel.Interface;

namespace Quorzel;

/// <summary>A panel or page in a hub.</summary>
public abstract class EntryPanel : HubEntry
{
    SceneObject? place;

    /// <summary>What links and other features call it by.</summary>
    public abstract string Key { get; }

    /// <summary>The term of its title.</summary>
    public virtual string Term => "";

    /// <summary>Keeps its place among the others while it is not there.</summary>
    internal SceneObject Place => place.OrNull() ?? (place = new Column(Key) { Object = { ActiveSelf = false }, ExpandsWidth = true });

    /// <summary>Called once the hub shows it for the first time.</summary>
    public abstract SceneObject Build();

    internal void Show(bool isShown)
    {
        if (isShown && Place.ChildCount == 0)
            Place.Children.Add(Build());
        Place.SetActive(isShown);
    }
}
