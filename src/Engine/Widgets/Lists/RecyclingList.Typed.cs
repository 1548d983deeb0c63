using System.Numerics;

namespace Quorzel.Engine;

/// <summary>A <see cref="RecyclingList"/> with settings and rows of its own kind. What it shows is up to the class derived from it.</summary>
public abstract partial class RecyclingList<TParameters, THolder> : RecyclingList
    where TParameters : ListParameters, new()
    where THolder : RowHolder, new()
{
    readonly ListPlan plan = new();
    Vector2 seenSize;

    public TParameters Parameters { get; set; } = new();

    public override ListParameters Settings => Parameters;

    /// <summary>The rows in view and right beside it, from top to bottom.</summary>
    public IReadOnlyList<THolder> VisibleRows => rows;

    public override void Init()
    {
        if (IsInitialized)
            return;
        View = View.OrNull()
            ?? Object.GetInParents<ScrollView>()
            ?? throw new InvalidOperationException($"{Name} has no scroll view to fill");
        Parameters.Template?.SetActive(false);
        HangContent(View.Content ?? throw new InvalidOperationException($"{View.Name} has no content"));
        IsInitialized = true;
        View.Moved.AddListener(OnMoved);
        plan.Insert(0, Describe(0, ItemsCount));
        Show();
        RaiseInitialized();
    }

    public override void ChangeItems(int index, int count = 1)
    {
        if (!IsInitialized)
            return;
        Hold();
        foreach (var row in rows)
            row.IsOutdated |= row.ItemIndex >= index && row.ItemIndex < index + count;
        plan.Touch(index);
        isOverrun = isFilling;
        if (!isFilling)
            Show();
    }

    protected override void ChangeItemsCount(ListChange change, int index, int count)
    {
        ItemsCount = change switch
        {
            ListChange.Insert => ItemsCount + count,
            ListChange.Remove => ItemsCount - count,
            _ => count,
        };
        isOverrun = isFilling;
        if (IsInitialized && !isFilling)
        {
            Hold(itemsCome: true);
            Change(change, index, count);
            Show();
        }
        NoteFilled();
    }

    /// <summary>What the row of an item is a copy of. Only rows of the same kind take each other's places.</summary>
    protected virtual SceneObject? TemplateOf(int itemIndex) => Parameters.Template;

    /// <summary>Whether an item takes a line of the grid for itself.</summary>
    protected virtual bool FillsLine(int itemIndex) => false;

    /// <summary>Makes a row for an item that no spare row can show.</summary>
    protected virtual THolder CreateViewsHolder(int itemIndex)
    {
        var holder = new THolder();
        holder.Init(TemplateOf(itemIndex)!, View!.Content!.Object, itemIndex);
        return holder;
    }

    /// <summary>Binds the row to the item at its index.</summary>
    protected abstract void UpdateViewsHolder(THolder holder);

    /// <summary>Whether a spare row can show the item.</summary>
    protected virtual bool IsRecyclable(THolder holder, int itemIndex) => ReferenceEquals(holder.Template, TemplateOf(itemIndex));

    protected virtual void OnBeforeRecycleOrDisableViewsHolder(THolder holder, int newItemIndex) { }

    /// <summary>Another item lies before or after the row's own, since some came or went.</summary>
    protected virtual void OnNeighbourChanged(THolder holder) { }

    protected virtual void OnScrollPositionChanged(double normalizedPosition) { }

    protected virtual void OnScrollViewSizeChanged() { }

    /// <summary>The view may have got another size meanwhile.</summary>
    protected override void WhenEnabled() => isDue = IsInitialized;

    protected override void LateStep()
    {
        if (!isDue && !hasMoreToMake)
            return;
        Hold();
        Show();
    }

    protected override void WhenDestroyed()
    {
        if (View.OrNull() is { } view)
            view.Moved.RemoveListener(OnMoved);
    }

    void Change(ListChange change, int index, int count)
    {
        if (change == ListChange.Insert)
        {
            plan.Insert(index, Describe(index, count));
            Renumber(index, count);
            return;
        }
        var (first, gone) = change == ListChange.Remove ? (index, count) : (0, plan.Count);
        RecycleRows(row => row.ItemIndex >= first && row.ItemIndex < first + gone);
        plan.Remove(first, gone);
        if (change == ListChange.Remove)
        {
            Renumber(index, -count);
            return;
        }
        plan.Insert(0, Describe(0, count));
        held.Item = Math.Min(held.Item, count - 1);
    }

    void OnMoved(Vector2 position)
    {
        NoticeSize();
        Hold();
        if (isDue)
            Show();
        else if (!hasMoreToMake)
            Fill();
        OnScrollPositionChanged(position.Y);
    }

    void NoticeSize()
    {
        var size = View!.Viewport.Size;
        if (size == seenSize)
            return;
        seenSize = size;
        OnScrollViewSizeChanged();
    }
}
