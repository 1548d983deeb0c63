/*
 * Lays a rectangle centred on the collider's offset: containment compares a local point with half
 * the size, edges included, while bounds and ray hits pass through four corners handed to Outline.
 */
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Quorzel.Engine;

public sealed class BoxCollider : Collider
{
    [InlineArray(4)]
    struct Corners
    {
        Vector2 first;
    }

    public Vector2 Size { get; set; } = Vector2.One;

    public override Rect Bounds
    {
        get
        {
            var corners = Outlined();
            return Outline.BoundsOf(corners, Offset, Transform.Plane);
        }
    }

    private protected override bool ContainsLocal(Vector2 point) => MathF.Abs(point.X) <= Size.X / 2 && MathF.Abs(point.Y) <= Size.Y / 2;

    private protected override float? MeetLocal(Vector2 from, Vector2 along)
    {
        var corners = Outlined();
        return Outline.Meet(corners, from, along);
    }

    /// <summary>
    /// Corners must follow one another round the box, as Outline.Meet joins each to the one before;
    /// a size of 2, 4 gives -1, -2, then -1, 2, then 1, 2, then 1, -2.
    /// </summary>
    Corners Outlined()
    {
        var half = Size / 2;
        var corners = new Corners();
        corners[0] = -half;
        corners[1] = new(-half.X, half.Y);
        corners[2] = half;
        corners[3] = new(half.X, -half.Y);
        return corners;
    }
}
