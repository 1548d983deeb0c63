using System.Numerics;

namespace Quorzel.Engine;

public partial class ScrollView
{
    /// <summary>Moves that are shorter are none: they come from rounding.</summary>
    const float LeastJump = 0.01f;

    Rect viewBounds,
        contentBounds;

    /// <summary>Gaps at an edge up to this size are left alone.</summary>
    protected virtual float EdgeTolerance => 0.001f;

    /// <summary>How far the content has been pulled past an edge.</summary>
    public Vector2 Pulled
    {
        get
        {
            ReadBounds();
            return -Overstretch(Vector2.Zero);
        }
    }

    /// <summary>Reads where view and content are, in the viewport's space. Smaller content counts as large as the view.</summary>
    void ReadBounds()
    {
        ReadRawBounds();
        if (Content is not { } content)
            return;
        contentBounds = contentBounds with { Size = contentBounds.Size + new Vector2(0, RoomAbove) };
        var excess = Vector2.Max(viewBounds.Size - contentBounds.Size, Vector2.Zero);
        contentBounds = new(contentBounds.Min - excess * content.Pivot, contentBounds.Size + excess);
    }

    void ReadRawBounds()
    {
        viewBounds = Viewport.Rect;
        contentBounds = default;
        if (Content is not { } content)
            return;
        if (content.Parent == Viewport && content.LocalRotation.IsIdentity)
        {
            // Exact, where the way through the world would round.
            var (place, scale) = (Flat(content.LocalPosition), Flat(content.LocalScale));
            contentBounds = Around(place + content.Rect.Min * scale, place + content.Rect.Max * scale);
            return;
        }
        Span<Vector3> corners = stackalloc Vector3[4];
        content.GetWorldCorners(corners);
        contentBounds = Around(Flat(Viewport.ToLocal(corners[0])), Flat(Viewport.ToLocal(corners[2])))
            .Union(Around(Flat(Viewport.ToLocal(corners[1])), Flat(Viewport.ToLocal(corners[3]))));
    }

    static Vector2 Flat(Vector3 point) => new(point.X, point.Y);

    static Rect Around(Vector2 one, Vector2 other) => Rect.Between(Vector2.Min(one, other), Vector2.Max(one, other));

    /// <summary>The way back to the edge for content that is moved by so much.</summary>
    Vector2 Overstretch(Vector2 move)
    {
        if (Movement == ScrollMovement.Free)
            return Vector2.Zero;
        var low = viewBounds.Min - contentBounds.Min - move;
        var high = viewBounds.Max - contentBounds.Max - move;
        return new(
            !Horizontal ? 0
                : low.X < -EdgeTolerance ? low.X
                : high.X > EdgeTolerance ? high.X
                : 0,
            !Vertical ? 0
                : high.Y > EdgeTolerance ? high.Y
                : low.Y < -EdgeTolerance ? low.Y
                : 0
        );
    }

    float NormalizedAlong(Axis axis)
    {
        ReadBounds();
        var hidden = contentBounds.Size.Along(axis) - viewBounds.Size.Along(axis);
        var passed = viewBounds.Min.Along(axis) - contentBounds.Min.Along(axis);
        return hidden > EdgeTolerance ? passed / hidden
            : passed > 0 ? 1
            : 0;
    }

    protected virtual void SetNormalized(Axis axis, float value)
    {
        if (Content is not { } content)
            return;
        EnsureLaidOut();
        ReadBounds();
        var hidden = contentBounds.Size.Along(axis) - viewBounds.Size.Along(axis);
        var move = viewBounds.Min.Along(axis) - value * hidden - contentBounds.Min.Along(axis);
        if (MathF.Abs(move) <= LeastJump)
            return;
        content.AnchoredPosition = content.AnchoredPosition.With(axis, content.AnchoredPosition.Along(axis) + move);
        Velocity = Velocity.With(axis, 0);
        ReadBounds();
    }

    /// <summary>Puts the content there, as far as its axes are free.</summary>
    void MoveContent(Vector2 position)
    {
        var content = Content!;
        var at = content.AnchoredPosition;
        if (!Horizontal)
            position.X = at.X;
        if (!Vertical)
            position.Y = at.Y;
        if (AreClose(position, at))
            return;
        content.AnchoredPosition = position;
        ReadBounds();
    }

    static bool AreClose(Vector2 one, Vector2 other) => Vector2.DistanceSquared(one, other) < 1e-10f;
}
