/*
 * Solves a circle by its equation in local space, where the base class has already taken off
 * transform and offset, so that uneven scaling needs no ellipse arithmetic except in the world
 * bounds.
 */
using System.Numerics;

namespace Quorzel.Engine;

/// <summary>A circle, seen as an ellipse where the object is scaled unevenly.</summary>
public sealed class CircleCollider : Collider
{
    public float Radius { get; set; } = 0.5f;

    public override Rect Bounds
    {
        get
        {
            var plane = Transform.Plane;
            var half = Radius * new Vector2(new Vector2(plane.M11, plane.M21).Length(), new Vector2(plane.M12, plane.M22).Length());
            return new(Vector2.Transform(Offset, plane) - half, half * 2);
        }
    }

    private protected override bool ContainsLocal(Vector2 point) => point.LengthSquared() <= Radius * Radius;

    private protected override float? MeetLocal(Vector2 from, Vector2 along)
    {
        var length = along.LengthSquared();
        var nearing = -Vector2.Dot(from, along);
        var root = nearing * nearing - length * (from.LengthSquared() - Radius * Radius);
        if (length == 0 || root < 0)
            return null;
        // The smaller root is where the ray enters; Collider.Meet has already answered 0 for a
        // start inside. With radius 1, from -3, 0 and along 4, 0, this is (12 - 4) / 16 = 0.5.
        var share = (nearing - MathF.Sqrt(root)) / length;
        return share is >= 0 and <= 1 ? share : null;
    }
}
