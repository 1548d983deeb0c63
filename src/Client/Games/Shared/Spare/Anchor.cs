using System.Numerics;

namespace Quorzel;

/// <summary>Keeps an object at a corner, edge or the centre of a box.</summary>
public sealed class Anchor : Component
{
    public enum AnchorBy
    {
        ParentCollider,
        ParentScale,
        AnotherObjectCollider,
    }

    /// <summary>The row from the top in tens, the column from the left in units.</summary>
    public enum AnchorPoint
    {
        TopLeft = 11,
        TopCenter,
        TopRight,
        CenterLeft = 21,
        Center,
        CenterRight,
        BottomLeft = 31,
        BottomCenter,
        BottomRight,
    }

    const float Same = 1e-10f;

    BoxCollider? followed;
    Vector2 extents;

    public AnchorBy anchorBy { get; set; }

    public AnchorPoint anchorPoint { get; set; } = AnchorPoint.Center;

    /// <summary>Added to the point of the box.</summary>
    public Vector2 customOffset { get; set; }

    /// <summary>The other object whose box is followed.</summary>
    public Transform? customParent { get; set; }

    /// <summary>Follows another object from its next change of size on.</summary>
    public void SetParent(Transform transform)
    {
        customParent = transform;
        followed = transform.Object.Get<BoxCollider>();
        extents = Extents();
    }

    protected override void WhenEnabled()
    {
        followed = anchorBy switch
        {
            AnchorBy.ParentCollider => Object.Parent?.Get<BoxCollider>(),
            AnchorBy.AnotherObjectCollider => customParent?.Object.Get<BoxCollider>(),
            _ => null,
        };
        Rebuild();
    }

    protected override void Step()
    {
        if (Vector2.DistanceSquared(Extents(), extents) >= Same)
            Rebuild();
    }

    void Rebuild()
    {
        extents = Extents();
        var (row, column) = ((int)anchorPoint / 10, (int)anchorPoint % 10);
        Transform.LocalPosition = new(customOffset + extents * new Vector2(column - 2, 2 - row), 0);
    }

    Vector2 Extents()
    {
        if (anchorBy == AnchorBy.ParentScale)
            return Transform.Parent is { } parent ? new(parent.LocalScale.X, parent.LocalScale.Y) : Vector2.Zero;
        return followed == null ? Vector2.Zero : followed.Bounds.Size / 2;
    }
}
