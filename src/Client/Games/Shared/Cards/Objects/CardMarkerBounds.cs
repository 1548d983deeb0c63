using System.Numerics;

namespace Quorzel;

/// <summary>A card's extents at the scale that it is going to have, and the shape that fingers meet.</summary>
public sealed partial class CardMarkerBounds : Component
{
    [ReturnsAlive]
    CardScaling Scaling => Object.Get<CardScaling>()!;

    [ReturnsAlive]
    BoxCollider Collider => Object.Get<BoxCollider>()!;

    public float GetExtentX() => Scaling.Width / 2 * Scaling.CurrentScale.X;

    public float GetExtentY() => Scaling.Height / 2 * Scaling.CurrentScale.Y;

    /// <summary>At the scale that it gets outside the hand.</summary>
    public float GetExtentYOutOfStack() => Scaling.Height / 2 * (RaycastInputController.ins?.CardScaleOutOfStack ?? 1);

    public float GetWidth() => 2 * GetExtentX();

    public float GetHeight() => 2 * GetExtentY();

    public float GetLeft() => Collider.Bounds.Min.X;

    public float GetRight() => Collider.Bounds.Max.X;

    public float GetBottom() => Collider.Bounds.Min.Y;

    public float GetTop() => Collider.Bounds.Max.Y;

    public bool InBounds(Vector3 pos) => InBoundsX(pos) && InBoundsY(pos);

    public bool InBoundsX(Vector3 pos) => pos.X > GetLeft() && pos.X < GetRight();

    public bool InBoundsY(Vector3 pos) => pos.Y > GetBottom() && pos.Y < GetTop();

    public bool CanBeMet => Collider.Enabled;

    public void EnableCollider(bool value) => Collider.Enabled = value;

    public void ResetColliderValues() => (Collider.Offset, Collider.Size) = (Vector2.Zero, new(Scaling.Width, Scaling.Height));

    /// <summary>Lets a held card reach further down.</summary>
    public void ChangeColliderValues() =>
        (Collider.Offset, Collider.Size) = (new(0, -0.25f * Scaling.Height), new(Scaling.Width, 1.5f * Scaling.Height));
}
