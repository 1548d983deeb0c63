using System.Numerics;

namespace Quorzel.Engine;

public abstract partial class RecyclingList<TParameters, THolder>
{
    float RowHeight => Parameters.Template?.Transform.Size.Y ?? 0;

    float TopOf(int index) => Parameters.Padding.Top + index * (RowHeight + Parameters.Spacing);

    /// <summary>Binds every visible row anew.</summary>
    public void Refresh()
    {
        if (!IsInitialized || View.OrNull()?.Content is not { } content)
            return;
        while (visible.Count > 0)
            Recycle(visible.Count - 1);
        var height = ItemsCount == 0 ? 0 : TopOf(ItemsCount - 1) + RowHeight + Parameters.Padding.Bottom;
        content.Size = content.Size with { Y = height };
        View!.Settle();
        ShowVisible();
    }

    void ShowVisible()
    {
        if (View.OrNull()?.Content is not { } content || Parameters.Template == null)
            return;
        var (first, last) = FindVisible(content);
        for (var i = visible.Count - 1; i >= 0; i--)
        {
            if (visible[i].ItemIndex < first || visible[i].ItemIndex > last)
                Recycle(i);
        }
        for (var index = first; index <= last; index++)
        {
            var place = index - first;
            if (place >= visible.Count || visible[place].ItemIndex != index)
                visible.Insert(place, Bind(index));
        }
    }

    /// <summary>The items that the viewport touches.</summary>
    (int First, int Last) FindVisible(Transform content)
    {
        var step = RowHeight + Parameters.Spacing;
        if (ItemsCount == 0 || step <= 0)
            return (0, -1);
        var viewport = View!.Viewport.Rect;
        var top = content.Rect.Max.Y - ToContent(content, viewport.Max);
        var bottom = content.Rect.Max.Y - ToContent(content, viewport.Min);
        var first = (int)MathF.Floor((top - Parameters.Padding.Top + Parameters.Spacing) / step);
        var last = (int)MathF.Ceiling((bottom - Parameters.Padding.Top) / step) - 1;
        return (Math.Max(0, first), Math.Min(ItemsCount - 1, last));
    }

    float ToContent(Transform content, Vector2 corner) => content.ToLocal(View!.Viewport.ToWorld(new(corner, 0))).Y;

    THolder Bind(int index)
    {
        var row = TakeSpare(index) ?? CreateViewsHolder(index);
        Place(row.Root.Transform, index);
        try
        {
            UpdateViewsHolder(row);
        }
        catch (Exception exception)
        {
            Guard.Report(exception, this);
        }
        return row;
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

    void Place(Transform row, int index)
    {
        var padding = Parameters.Padding;
        row.AnchorMin = new(0, 1);
        row.AnchorMax = Vector2.One;
        row.SizeDelta = new(-padding.Left - padding.Right, RowHeight);
        row.AnchoredPosition = new Vector2(padding.Left, -TopOf(index) - RowHeight) + row.SizeDelta * row.Pivot;
    }

    void Recycle(int place)
    {
        var row = visible[place];
        visible.RemoveAt(place);
        OnBeforeRecycleOrDisableViewsHolder(row, -1);
        row.ItemIndex = -1;
        row.Root.SetActive(false);
        spare.Add(row);
    }
}
