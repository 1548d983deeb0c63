namespace Quorzel.Engine;

/// <summary>
/// A long list, or a grid, of which only the rows in view exist. A row that leaves the view is deactivated, and later
/// bound to another item. Whatever comes, goes or grows around them, the rows that one reads stay where they are.
/// </summary>
public abstract class RecyclingList : Component
{
    /// <summary>The view that it fills; without one that of its own object or the nearest above. Its content lies right in the viewport.</summary>
    public ScrollView? View { get; set; }

    public int ItemsCount { get; protected set; }

    public bool IsInitialized { get; private protected set; }

    /// <summary>The list has been told what it holds, be it nothing.</summary>
    public bool IsFilled { get; private set; }

    /// <summary>What every list needs to know.</summary>
    public abstract ListParameters Settings { get; }

    /// <summary>Raised once, when rows can be shown.</summary>
    public event Action? Initialized;

    /// <summary>Raised when the list has been told what it holds, also if that is what it held before.</summary>
    public event Action? Filled;

    /// <summary>Begins to show rows. It happens by itself when the component starts.</summary>
    public abstract void Init();

    /// <summary>Shows so many items, all bound anew.</summary>
    public void ResetItems(int count) => ChangeItemsCount(ListChange.Reset, 0, count);

    /// <summary>All other rows stay bound.</summary>
    public void InsertItems(int index, int count) => ChangeItemsCount(ListChange.Insert, index, count);

    public void RemoveItems(int index, int count) => ChangeItemsCount(ListChange.Remove, index, Math.Min(count, ItemsCount - index));

    /// <summary>Binds the rows of some items anew, for these have changed.</summary>
    public abstract void ChangeItems(int index, int count = 1);

    /// <summary>Binds every row in view anew.</summary>
    public void Refresh() => ChangeItems(0, ItemsCount);

    /// <summary>Says that the items are there. Every change of their number does so by itself.</summary>
    public void NoteFilled()
    {
        IsFilled = true;
        Guard.Raise(Filled);
    }

    /// <summary>Shows an item at once.</summary>
    /// <param name="place">Where in the view: 0 is at its upper edge, 1 at its lower one.</param>
    public abstract void ScrollTo(int index, float place = 0);

    /// <summary>Glides to an item, until the player takes hold of the list.</summary>
    public abstract Tween SmoothScrollTo(int index, double seconds = 0.5, float place = 0);

    /// <summary>Every change of the number of items passes here.</summary>
    protected abstract void ChangeItemsCount(ListChange change, int index, int count);

    protected override void WhenStarted() => Init();

    private protected void RaiseInitialized() => Guard.Raise(Initialized);
}

public enum ListChange
{
    Reset,
    Insert,
    Remove,
}
