using System.Runtime.InteropServices;

namespace Quorzel.Engine;

/// <summary>
/// Where the items of a list lie, counted from its upper edge: in lines of one item or, in a grid, of several. The
/// height of an item is a guess until its row has been measured.
/// </summary>
sealed class ListPlan
{
    const int None = int.MaxValue;

    readonly List<PlannedItem> items = [];

    /// <summary>Items from here on lie somewhere else than they say.</summary>
    int firstStale = None;

    public int Count => items.Count;

    public bool IsStale => firstStale != None;

    /// <summary>Of the whole list, padding included.</summary>
    public float Height { get; private set; }

    public PlannedItem this[int index] => items[index];

    public void Insert(int index, IEnumerable<PlannedItem> added)
    {
        items.InsertRange(index, added);
        Touch(index);
    }

    public void Remove(int index, int count)
    {
        items.RemoveRange(index, count);
        Touch(index);
    }

    /// <summary>Has everything from an item on put in place again.</summary>
    public void Touch(int index) => firstStale = Math.Min(firstStale, index);

    /// <summary>Heights are whole units, so that places stay exact however long the list is.</summary>
    public void SetHeight(int index, float height)
    {
        ref var item = ref CollectionsMarshal.AsSpan(items)[index];
        height = MathF.Round(height);
        if (item.Height == height)
            return;
        item.Height = height;
        Touch(index);
    }

    /// <summary>Puts all in place, from the first line that has changed.</summary>
    public void Arrange(ListParameters parameters)
    {
        var all = CollectionsMarshal.AsSpan(items);
        // The line before may have room for one more.
        var start = Math.Max(0, Math.Min(firstStale, all.Length) - 1);
        while (start > 0 && all[start].Column > 0)
            start--;
        var top = start == 0 ? parameters.Padding.Top : all[start - 1].Bottom + parameters.Spacing;
        while (start < all.Length)
        {
            var (end, height) = (start + 1, all[start].Height);
            for (; !all[start].FillsLine && end < all.Length && end - start < parameters.Columns && !all[end].FillsLine; end++)
                height = MathF.Max(height, all[end].Height);
            for (var column = 0; start < end; start++, column++)
                (all[start].Top, all[start].Bottom, all[start].Column) = (top, top + height, column);
            top += height + parameters.Spacing;
        }
        Height = all.Length == 0 ? 0 : all[^1].Bottom + parameters.Padding.Bottom;
        firstStale = None;
    }

    /// <summary>The items between two places; the last one comes before the first if there are none.</summary>
    public (int First, int Last) Between(float top, float bottom) =>
        (FirstWhere(item => item.Bottom > top), FirstWhere(item => item.Top >= bottom) - 1);

    int FirstWhere(Func<PlannedItem, bool> holds)
    {
        var (low, high) = (0, items.Count);
        while (low < high)
        {
            var middle = (low + high) / 2;
            if (holds(items[middle]))
                high = middle;
            else
                low = middle + 1;
        }
        return low;
    }
}

/// <summary>An item's place in a list.</summary>
/// <param name="FillsLine">Takes a line of a grid for itself, as a heading does.</param>
record struct PlannedItem(float Height, bool FillsLine)
{
    public float Top { get; set; }

    /// <summary>Of its line.</summary>
    public float Bottom { get; set; }

    public int Column { get; set; }
}
