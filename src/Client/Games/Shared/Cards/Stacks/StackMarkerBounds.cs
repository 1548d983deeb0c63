using System.Numerics;

namespace Quorzel;

/// <summary>How far a stack reaches, by its collider. A point on the edge is outside.</summary>
public sealed partial class StackMarkerBounds : Component
{
    [ReturnsAlive]
    public BoxCollider BoxCollider2D => Object.Get<BoxCollider>()!;

    public Vector2 CurrentSize => BoxCollider2D.Size;

    Rect Bounds => BoxCollider2D.Bounds;

    public float GetLeft() => Bounds.Min.X;

    public float GetRight() => Bounds.Max.X;

    public float GetBottom() => Bounds.Min.Y;

    public float GetTop() => Bounds.Max.Y;

    public float GetExtentX() => GetWidth() / 2;

    public float GetExtentY() => GetHeight() / 2;

    /// <summary>As cards are measured that lie in the stack.</summary>
    public float GetWidth() => BoxCollider2D.Size.X;

    public float GetHeight() => BoxCollider2D.Size.Y;

    public void SetSize(float x, float y) => BoxCollider2D.Size = new(x, y);

    public bool InBounds(Vector3 pos) => InBoundsX(pos) && InBoundsY(pos);

    public bool InBoundsX(Vector3 pos) => pos.X > GetLeft() && pos.X < GetRight();

    public bool InBoundsY(Vector3 pos) => pos.Y > GetBottom() && pos.Y < GetTop();

    /// <summary>Compares the point in the world with the stack's place in its parent.</summary>
    public bool IsPointerBelowMiddleOfStack(Vector3 pos) => pos.Y < Transform.LocalPosition.Y;

    /// <summary>Sharing an edge is enough.</summary>
    public bool isTouching(StackMarkerBounds other) =>
        GetLeft() <= other.GetRight() && GetRight() >= other.GetLeft() && GetBottom() <= other.GetTop() && GetTop() >= other.GetBottom();
}
