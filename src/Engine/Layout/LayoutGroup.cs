using System.Runtime.InteropServices;

namespace Quorzel.Engine;

/// <summary>Places the children of its object in its rectangle. What they ask for is what the group asks for in turn.</summary>
public abstract class LayoutGroup : Component, ILayoutElement, ILayoutGroup
{
    readonly LayoutSize[] sizes = [LayoutSize.None, LayoutSize.None];
    readonly List<Transform> items = [];

    [Copied]
    Padding padding;

    [Copied]
    Alignment alignment;

    public Padding Padding
    {
        get => padding;
        set => Set(ref padding, value);
    }

    /// <summary>Where the children go when there is room to spare.</summary>
    public Alignment Alignment
    {
        get => alignment;
        set => Set(ref alignment, value);
    }

    public virtual int LayoutPriority => 0;

    /// <summary>The active children that take part, as the last measuring found them.</summary>
    protected ReadOnlySpan<Transform> Items => CollectionsMarshal.AsSpan(items);

    public LayoutSize SizeAlong(Axis axis) => sizes[(int)axis];

    public virtual void Measure(Axis axis)
    {
        if (axis == Axis.Horizontal)
            FindItems();
        sizes[(int)axis] = MeasureItems(axis);
    }

    public abstract void SetLayout(Axis axis);

    /// <summary>The room that the children take along an axis, padding included.</summary>
    protected abstract LayoutSize MeasureItems(Axis axis);

    /// <summary>Where a row of the given length begins, counted from the left or top edge.</summary>
    protected float StartOf(float length, Axis axis) =>
        Padding.Start(axis) + (Transform.Size.Along(axis) - Padding.Sum(axis) - length) * Alignment.Along(axis);

    /// <summary>Stores a setting and has the group laid out.</summary>
    protected void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        if (HasOwner && IsActiveAndEnabled)
            Layouts.Mark(Transform);
    }

    void FindItems()
    {
        items.Clear();
        foreach (var child in Object.Children)
        {
            if (child.ActiveSelf && !IsLeftOut(child))
                items.Add(child.Transform);
        }
    }

    static bool IsLeftOut(SceneObject child)
    {
        foreach (var component in child.Components.Snapshot())
        {
            if (component is ILayoutElement { IgnoresLayout: true } && component.IsActiveAndEnabled)
                return true;
        }
        return false;
    }
}
