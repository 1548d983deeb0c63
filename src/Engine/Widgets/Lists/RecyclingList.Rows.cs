using System.Numerics;

namespace Quorzel.Engine;

public abstract partial class RecyclingList<TParameters, THolder>
{
    /// <summary>Rows are there this far before they are seen, so that what they start in their first frame is not.</summary>
    const float Ahead = 120;

    /// <summary>Rows that turn out lower than expected leave room for more, which are measured in turn.</summary>
    const int MostRounds = 20;

    readonly List<THolder> rows = [],
        spare = [];

    /// <summary>Something has changed that could not be shown yet.</summary>
    bool isDue;

    bool isFilling;

    /// <summary>How many rows may still be made before the next frame.</summary>
    int newRows = int.MaxValue;

    /// <summary>Others follow in the next frame.</summary>
    bool hasMoreToMake;

    /// <summary>Items came or went while their rows were being bound.</summary>
    bool isOverrun;

    Transform Content => View!.Content!;

    /// <summary>Shows the list as it is now, once it can be seen.</summary>
    void Show()
    {
        isDue = !View!.Object.IsActive;
        if (isDue)
            return;
        (newRows, hasMoreToMake) = (Parameters.NewRowsAFrame, false);
        View.EnsureLaidOut();
        NoticeSize();
        Arrange();
        Fill();
        View.Settle();
        Hold();
        Fill();
        newRows = int.MaxValue;
    }

    /// <summary>Sees to it that exactly the items in view have rows.</summary>
    void Fill()
    {
        if (isFilling)
            return;
        isFilling = true;
        try
        {
            for (var round = 0; round < MostRounds && !isOverrun; round++)
            {
                FillOnce();
                if (!plan.IsStale)
                    break;
                Arrange();
            }
        }
        finally
        {
            isFilling = false;
        }
        if (isOverrun)
            BeginAnew();
    }

    void FillOnce()
    {
        var (first, last) = plan.Between(Scrolled - Ahead, Scrolled + ViewHeight + Ahead);
        RecycleRows(row => row.ItemIndex < first || row.ItemIndex > last);
        for (var index = first; index <= last && !isOverrun; index++)
        {
            var place = index - first;
            var row = place < rows.Count && rows[place].ItemIndex == index ? rows[place] : null;
            if (row is { IsOutdated: true } && !IsRecyclable(row, index))
            {
                RecycleRows(other => other == row);
                row = null;
            }
            if (row is null)
            {
                row = TakeRow(index, place < rows.Count ? rows[place] : null);
                if (row is null)
                {
                    hasMoreToMake = true;
                    return;
                }
                rows.Insert(place, row);
            }
            Bind(row);
        }
    }

    void Bind(THolder row)
    {
        if (!row.IsOutdated && !row.HasNewNeighbour)
            return;
        var hook = row.IsOutdated ? UpdateViewsHolder : (Action<THolder>)OnNeighbourChanged;
        row.IsOutdated = row.HasNewNeighbour = false;
        Tell(hook, row);
        if (isOverrun)
            return;
        Layouts.Rebuild(row.Root.Transform);
        plan.SetHeight(row.ItemIndex, row.Root.Transform.Size.Y);
        Place(row);
    }

    /// <summary>A row in its place, still to be bound; null if it has to be made and that must wait.</summary>
    THolder? TakeRow(int index, THolder? next)
    {
        var row = TakeSpare(index);
        if (row is null)
        {
            if (newRows == 0)
                return null;
            newRows--;
            row = CreateViewsHolder(index);
            row.Root.Add(new RowSize { Changed = () => Remeasure(row) });
        }
        MoveBefore(next, row);
        row.IsOutdated = true;
        row.Root.Transform.SizeDelta = row.Root.Transform.SizeDelta with { Y = plan[index].Height };
        Place(row);
        return row;
    }

    /// <summary>What was bound halfway may show anything, so all is bound again in the next frame.</summary>
    void BeginAnew()
    {
        isOverrun = false;
        isDue = true;
        RecycleRows(row => row.ItemIndex >= ItemsCount);
        rows.ForEach(static row => row.IsOutdated = true);
        plan.Remove(0, plan.Count);
        plan.Insert(0, Describe(0, ItemsCount));
        held.Item = Math.Min(held.Item, ItemsCount - 1);
    }

    THolder? TakeSpare(int index)
    {
        for (var i = spare.Count - 1; i >= 0; i--)
        {
            var row = spare[i];
            if (!IsRecyclable(row, index))
                continue;
            spare.RemoveAt(i);
            row.ItemIndex = index;
            row.Root.SetActive(true);
            return row;
        }
        return null;
    }

    void RecycleRows(Predicate<THolder> leave)
    {
        foreach (var row in rows.FindAll(leave))
        {
            Tell(gone => OnBeforeRecycleOrDisableViewsHolder(gone, -1), row);
            rows.Remove(row);
            row.ItemIndex = -1;
            row.Root.SetActive(false);
            spare.Add(row);
        }
    }

    /// <summary>Rows lie in the tree as on the screen, for whoever goes through them by key.</summary>
    static void MoveBefore(THolder? next, THolder row)
    {
        if (next is null)
        {
            row.Root.SetAsLastSibling();
            return;
        }
        var place = next.Root.SiblingIndex;
        row.Root.SiblingIndex = row.Root.SiblingIndex < place ? place - 1 : place;
    }

    /// <summary>Puts everything where it belongs now, around what is held.</summary>
    void Arrange()
    {
        plan.Arrange(Parameters);
        Content.Size = Content.Size with { Y = plan.Height };
        rows.ForEach(Place);
        Scrolled = PlaceOf(held.Item) - held.Below;
    }

    void Place(THolder row)
    {
        var (item, place, padding) = (plan[row.ItemIndex], row.Root.Transform, Parameters.Padding);
        var columns = item.FillsLine ? 1 : Parameters.Columns;
        var column = Parameters.BeginsAtRight ? columns - 1 - item.Column : item.Column;
        // The anchors share the width evenly. What is left to the cells is less, and a little of it goes from each to the next.
        var (edges, gaps) = (padding.Left + padding.Right, (columns - 1) * Parameters.Spacing);
        var left = padding.Left + column * (Parameters.Spacing - edges) / columns;
        place.AnchorMin = new((float)column / columns, 1);
        place.AnchorMax = new((column + 1f) / columns, 1);
        place.SizeDelta = place.SizeDelta with { X = -(edges + gaps) / columns };
        place.AnchoredPosition = new Vector2(left, -item.Top - place.SizeDelta.Y) + place.SizeDelta * place.Pivot;
    }

    /// <summary>A row has grown or shrunk by itself.</summary>
    void Remeasure(THolder row)
    {
        if (isFilling || isDue || row.ItemIndex < 0)
            return;
        Hold();
        plan.SetHeight(row.ItemIndex, row.Root.Transform.Size.Y);
        Arrange();
    }

    /// <summary>Items from an index on have moved on, or back to it.</summary>
    void Renumber(int index, int by)
    {
        foreach (var row in rows)
        {
            if (row.ItemIndex >= index)
                row.ItemIndex += by;
        }
        if (held.Item >= index)
            held.Item = Math.Min(Math.Max(index, held.Item + by), ItemsCount - 1);
        foreach (var row in rows)
            row.HasNewNeighbour |= row.ItemIndex == index - 1 || row.ItemIndex == index + Math.Max(0, by);
    }

    IEnumerable<PlannedItem> Describe(int index, int count)
    {
        for (var i = index; i < index + count; i++)
            yield return new(TemplateOf(i)?.Transform.Size.Y ?? 0, FillsLine(i));
    }

    void Tell(Action<THolder> hook, THolder row)
    {
        try
        {
            hook(row);
        }
        catch (Exception exception)
        {
            Guard.Report(exception, this);
        }
    }
}
