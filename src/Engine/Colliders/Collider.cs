using System.Numerics;

namespace Quorzel.Engine;

/// <summary>
/// A shape in the world that points and rays can meet. It is read from the transform as it stands, so every answer
/// is right in the same call after a move. Scaled to nothing, it is never hit.
/// </summary>
public abstract class Collider : Component
{
    /// <summary>Moves the shape in the object's own space.</summary>
    public Vector2 Offset { get; set; }

    /// <summary>The upright rectangle around the shape in the world.</summary>
    public abstract Rect Bounds { get; }

    public bool Contains(Vector2 worldPoint) =>
        Matrix3x2.Invert(Transform.Plane, out var inverse) && ContainsLocal(Vector2.Transform(worldPoint, inverse) - Offset);

    /// <summary>How far along a ray the shape is met, as a share of its length; 0 when it begins inside.</summary>
    internal float? Meet(Vector2 from, Vector2 along)
    {
        if (!Matrix3x2.Invert(Transform.Plane, out var inverse))
            return null;
        from = Vector2.Transform(from, inverse) - Offset;
        if (ContainsLocal(from))
            return 0;
        return along == Vector2.Zero ? null : MeetLocal(from, Vector2.TransformNormal(along, inverse));
    }

    private protected abstract bool ContainsLocal(Vector2 point);

    private protected abstract float? MeetLocal(Vector2 from, Vector2 along);

    protected override void WhenEnabled() => Colliders.Enabled.Add(this);

    protected override void WhenDisabled() => Colliders.Enabled.Remove(this);
}
