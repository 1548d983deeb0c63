using System.Numerics;

namespace Quorzel.Engine;

public sealed class PolygonCollider : Collider
{
    /// <summary>In order around the shape, in the object's own space.</summary>
    public Vector2[] Corners { get; set; } = [];

    public override Rect Bounds => Outline.BoundsOf(Corners, Offset, Transform.Plane);

    private protected override bool ContainsLocal(Vector2 point) => Outline.Contains(Corners, point);

    private protected override float? MeetLocal(Vector2 from, Vector2 along) => Outline.Meet(Corners, from, along);
}
