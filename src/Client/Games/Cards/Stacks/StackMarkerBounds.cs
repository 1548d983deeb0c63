using System.Numerics;

namespace Quorzel;

/// <summary>How far a stack reaches in the world, by its collider. A point on the edge is outside.</summary>
public sealed partial class StackMarkerBounds : Component
{
    public BoxCollider BoxCollider2D => Object.Get<BoxCollider>()!;

    Rect Bounds => BoxCollider2D.Bounds;

    public float GetExtentX() => Bounds.Width / 2;

    public float GetExtentY() => Bounds.Height / 2;

    public bool InBounds(Vector3 pos) => InBoundsX(pos) && InBoundsY(pos);

    public bool InBoundsX(Vector3 pos) => pos.X > Bounds.Min.X && pos.X < Bounds.Max.X;

    public bool InBoundsY(Vector3 pos) => pos.Y > Bounds.Min.Y && pos.Y < Bounds.Max.Y;
}
