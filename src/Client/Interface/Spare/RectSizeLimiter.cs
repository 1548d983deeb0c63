using System.Numerics;

namespace Quorzel;

/// <summary>Keeps a rectangle between two sizes, and may stretch it over its parent. A limit of 0 is none.</summary>
public sealed class RectSizeLimiter : Component, ILayoutSelf
{
    /// <summary>Its own unless another is given.</summary>
    public Transform? rectTransform;
    public Vector2 m_maxSize,
        m_minSize;
    public bool stretchHorizontally,
        stretchVertically;

    /// <summary>What stretching leaves free of the parent.</summary>
    public float horizontalPadding,
        verticalPadding;

    public void SetLayout(Axis axis)
    {
        var rect = rectTransform ?? Transform;
        if (Transform.Parent is not { } parent)
            return;
        var (stretches, padding) =
            axis == Axis.Horizontal ? (stretchHorizontally, horizontalPadding) : (stretchVertically, verticalPadding);
        var (least, most, size) = (m_minSize.Along(axis), m_maxSize.Along(axis), rect.Size.Along(axis));
        var room = MathF.Min(most, parent.Size.Along(axis) - padding);
        if (most > 0)
            size =
                size > most ? most
                : stretches ? room
                : size;
        if (least > 0)
            size =
                size < least ? least
                : stretches ? MathF.Max(least, room)
                : size;
        rect.Size = rect.Size.With(axis, size);
    }

    protected override void WhenCreated()
    {
        SetLayout(Axis.Horizontal);
        SetLayout(Axis.Vertical);
    }
}
