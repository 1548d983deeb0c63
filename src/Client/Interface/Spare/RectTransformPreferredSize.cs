/*
 * Offers the layout another rectangle's preferred size as this object's own, with the minimum and
 * flexible sizes taken from the fields.
 */
namespace Quorzel.Shared.UI.Generic;

/// <summary>Would like as much room as another rectangle.</summary>
public sealed class RectTransformPreferredSize : Component, ILayoutElement
{
    public Transform? rectTransform;
    public float minWidth = -1,
        flexibleWidth = -1,
        minHeight = -1,
        flexibleHeight = -1;
    public int layoutPriority = 1;

    public int LayoutPriority => layoutPriority;

    public LayoutSize SizeAlong(Axis axis)
    {
        // Without a living rectangle the preferred size is -1, as the other sizes are by default.
        var preferred = rectTransform?.Object.IsAlive == true ? Layouts.PreferredSize(rectTransform, axis) : -1;
        return axis == Axis.Horizontal ? new(minWidth, preferred, flexibleWidth) : new(minHeight, preferred, flexibleHeight);
    }
}
