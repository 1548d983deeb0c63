using System.Numerics;

namespace Quorzel.Engine;

public sealed partial class Transform
{
    static readonly Vector2 centre = new(0.5f, 0.5f);

    Vector2 anchorMin = centre,
        anchorMax = centre,
        pivot = centre,
        anchoredPosition,
        sizeDelta;
    float depth;
    Vector2 size;
    bool sizeIsStale = true;

    /// <summary>Lower left anchor, as a share of the parent's rectangle.</summary>
    public Vector2 AnchorMin
    {
        get => anchorMin;
        set => Set(ref anchorMin, value);
    }

    /// <summary>Upper right anchor, as a share of the parent's rectangle.</summary>
    public Vector2 AnchorMax
    {
        get => anchorMax;
        set => Set(ref anchorMax, value);
    }

    /// <summary>The point of the own rectangle that is placed, and about which it turns and scales.</summary>
    public Vector2 Pivot
    {
        get => pivot;
        set => Set(ref pivot, value);
    }

    /// <summary>Position of the pivot, counted from the anchors.</summary>
    public Vector2 AnchoredPosition
    {
        get => anchoredPosition;
        set
        {
            if (anchoredPosition == value)
                return;
            anchoredPosition = value;
            Invalidate();
        }
    }

    /// <summary>Size relative to the anchors: the plain size where both anchors meet.</summary>
    public Vector2 SizeDelta
    {
        get => sizeDelta;
        set => Set(ref sizeDelta, value);
    }

    /// <summary>The actual size.</summary>
    public Vector2 Size
    {
        get
        {
            if (sizeIsStale)
            {
                size = ParentSize * (anchorMax - anchorMin) + sizeDelta;
                sizeIsStale = false;
            }
            return size;
        }
        set => SizeDelta = value - ParentSize * (anchorMax - anchorMin);
    }

    /// <summary>The rectangle in local coordinates: the pivot is at 0, 0.</summary>
    public Rect Rect => new(-pivot * Size, Size);

    Vector2 ParentSize => Parent?.Size ?? Vector2.Zero;

    /// <summary>Distance of the lower left corner from the lower left anchor.</summary>
    public Vector2 OffsetMin
    {
        get => anchoredPosition - sizeDelta * pivot;
        set
        {
            var change = value - OffsetMin;
            SizeDelta -= change;
            AnchoredPosition += change * (Vector2.One - pivot);
        }
    }

    /// <summary>Distance of the upper right corner from the upper right anchor.</summary>
    public Vector2 OffsetMax
    {
        get => anchoredPosition + sizeDelta * (Vector2.One - pivot);
        set
        {
            var change = value - OffsetMax;
            SizeDelta += change;
            AnchoredPosition += change * pivot;
        }
    }

    /// <summary>The corners in the world: bottom left, top left, top right, bottom right.</summary>
    public void GetWorldCorners(Span<Vector3> corners)
    {
        var rect = Rect;
        corners[0] = ToWorld(new(rect.Min, 0));
        corners[1] = ToWorld(new(rect.Min.X, rect.Max.Y, 0));
        corners[2] = ToWorld(new(rect.Max, 0));
        corners[3] = ToWorld(new(rect.Max.X, rect.Min.Y, 0));
    }

    /// <summary>Anchors the rectangle to all of the parent's, less a margin.</summary>
    public void Fill(float margin = 0)
    {
        AnchorMin = Vector2.Zero;
        AnchorMax = Vector2.One;
        SizeDelta = new(-2 * margin);
        AnchoredPosition = Vector2.Zero;
    }

    /// <summary>Ties one axis to the parent's left or top edge, at a distance from it; without a size it keeps its own.</summary>
    public void PlaceAlong(Axis axis, float start, float? newSize = null)
    {
        var length = newSize ?? Size.Along(axis);
        var edge = axis == Axis.Horizontal ? 0 : 1;
        var place = axis == Axis.Horizontal ? start + length * pivot.X : -start - length * (1 - pivot.Y);
        AnchoredPosition = anchoredPosition.With(axis, place);
        if (anchorMin.Along(axis) == edge && anchorMax.Along(axis) == edge && sizeDelta.Along(axis) == length)
            return;
        anchorMin = anchorMin.With(axis, edge);
        anchorMax = anchorMax.With(axis, edge);
        sizeDelta = sizeDelta.With(axis, length);
        GameHost.MarkChanged();
        RectChanged();
    }

    /// <summary>The place between the anchors to which the pivot is tied, counted from the parent's pivot.</summary>
    Vector2 AnchorPoint()
    {
        if (Parent is not { } parent)
            return Vector2.Zero;
        return (anchorMin + (anchorMax - anchorMin) * pivot - parent.pivot) * parent.Size;
    }

    void Set(ref Vector2 field, Vector2 value)
    {
        if (field == value)
            return;
        field = value;
        GameHost.MarkChanged();
        RectChanged();
    }

    void RectChanged()
    {
        var before = size;
        var known = !sizeIsStale;
        sizeIsStale = true;
        Stale();
        if (known && Size == before)
            return;
        // Children first, so that who is told finds every size below it right; and by index, for the told may change the tree.
        for (var i = 0; i < owner.ChildCount; i++)
            owner.Children[i].Transform.RectChanged();
        owner.Resized();
    }
}
