using System.Numerics;

namespace Quorzel.Engine;

/// <summary>What a recycling list needs to know. A list with more settings, or data of its own, derives from this.</summary>
[Copied]
public class ListParameters
{
    /// <summary>The pattern of a row. It is hidden, and its height is every row's.</summary>
    public SceneObject? Template { get; set; }

    public float Spacing { get; set; }

    public Padding Padding { get; set; }
}

/// <summary>One row on the screen, with the parts of it that change from item to item.</summary>
public class RowHolder
{
    public SceneObject Root { get; private set; } = null!;

    /// <summary>The item shown; −1 while the row waits for one.</summary>
    public int ItemIndex { get; internal set; } = -1;

    /// <summary>Makes the row and finds its parts.</summary>
    public void Init(SceneObject template, SceneObject content, int itemIndex)
    {
        ItemIndex = itemIndex;
        Root = template.Copy(content);
        Root.SetActive(true);
        CollectViews();
    }

    protected virtual void CollectViews() { }
}

/// <summary>
/// A long list of which only the visible rows exist. A row that leaves the view is deactivated, and later bound to
/// another item. It fills the content of a scroll view from top to bottom.
/// </summary>
public abstract partial class RecyclingList<TParameters, THolder> : Component
    where TParameters : ListParameters, new()
    where THolder : RowHolder, new()
{
    readonly List<THolder> visible = [], spare = [];

    public TParameters Parameters { get; set; } = new();

    /// <summary>The view that it fills; without one that of its own object or the nearest above.</summary>
    public ScrollView? View { get; set; }

    public int ItemsCount { get; private set; }

    public bool IsInitialized { get; private set; }

    /// <summary>Raised once, when rows can be shown.</summary>
    public event Action? Initialized;

    /// <summary>The rows on the screen, from top to bottom.</summary>
    public IReadOnlyList<THolder> VisibleRows => visible;

    /// <summary>Begins to show rows. It happens by itself when the component starts.</summary>
    public void Init()
    {
        if (IsInitialized)
            return;
        View = View.OrNull() ?? Object.GetInParents<ScrollView>() ?? throw new InvalidOperationException($"{Name} has no scroll view to fill");
        Parameters.Template?.SetActive(false);
        if (View.Content is { } content)
        {
            content.Pivot = content.Pivot with { Y = 1 };
            content.PlaceAlong(Axis.Vertical, 0);
        }
        IsInitialized = true;
        View.Moved.AddListener(OnMoved);
        Refresh();
        Guard.Raise(Initialized);
    }

    /// <summary>Shows so many items, all bound anew.</summary>
    public void ResetItems(int count) => ChangeItemsCount(ListChange.Reset, 0, count);

    public void InsertItems(int index, int count) => ChangeItemsCount(ListChange.Insert, index, count);

    public void RemoveItems(int index, int count) => ChangeItemsCount(ListChange.Remove, index, count);

    /// <summary>Every change of the number of items passes here.</summary>
    protected virtual void ChangeItemsCount(ListChange change, int index, int count)
    {
        ItemsCount = change switch
        {
            ListChange.Insert => ItemsCount + count,
            ListChange.Remove => ItemsCount - Math.Min(count, ItemsCount - index),
            _ => count,
        };
        Refresh();
    }

    /// <summary>Makes a row for an item that no spare row can show.</summary>
    protected virtual THolder CreateViewsHolder(int itemIndex)
    {
        var holder = new THolder();
        holder.Init(Parameters.Template!, View!.Content!.Object, itemIndex);
        return holder;
    }

    /// <summary>Binds the row to the item at its index.</summary>
    protected abstract void UpdateViewsHolder(THolder holder);

    /// <summary>Whether a spare row can show the item.</summary>
    protected virtual bool IsRecyclable(THolder holder, int itemIndex) => true;

    protected virtual void OnBeforeRecycleOrDisableViewsHolder(THolder holder, int newItemIndex) { }

    protected virtual void OnScrollPositionChanged(double normalizedPosition) { }

    protected override void WhenStarted() => Init();

    protected override void WhenDestroyed()
    {
        if (View.OrNull() is { } view)
            view.Moved.RemoveListener(OnMoved);
    }

    void OnMoved(Vector2 position)
    {
        ShowVisible();
        OnScrollPositionChanged(position.Y);
    }
}

public enum ListChange { Reset, Insert, Remove }
