/*
 * Measures a closed polygon whose corners come in order, the last joined to the first. Contains
 * and Meet expect the point or ray in the corners' own space with the offset already taken off;
 * only BoundsOf applies offset and transform.
 */
using System.Numerics;

namespace Quorzel.Engine;

/// <summary>Questions to a closed line of corners.</summary>
static class Outline
{
    public static Rect BoundsOf(ReadOnlySpan<Vector2> corners, Vector2 offset, Matrix3x2 plane)
    {
        // Without corners the infinities below would remain and spoil the rectangle.
        if (corners.IsEmpty)
            return new(plane.Translation, Vector2.Zero);
        Vector2 min = new(float.PositiveInfinity),
            max = new(float.NegativeInfinity);
        foreach (var corner in corners)
        {
            var point = Vector2.Transform(corner + offset, plane);
            min = Vector2.Min(min, point);
            max = Vector2.Max(max, point);
        }
        return Rect.Between(min, max);
    }

    public static bool Contains(ReadOnlySpan<Vector2> corners, Vector2 point)
    {
        var inside = false;
        for (int i = 0, before = corners.Length - 1; i < corners.Length; before = i++)
        {
            var (a, b) = (corners[i], corners[before]);
            // Counts edges crossed to the right of the point; an odd count is inside. One end must
            // lie above and the other not, which skips level edges and so keeps the division from
            // zero.
            if (a.Y > point.Y != b.Y > point.Y && point.X < (b.X - a.X) * (point.Y - a.Y) / (b.Y - a.Y) + a.X)
                inside = !inside;
        }
        return inside;
    }

    public static float? Meet(ReadOnlySpan<Vector2> corners, Vector2 from, Vector2 along)
    {
        float? nearest = null;
        for (int i = 0, before = corners.Length - 1; i < corners.Length; before = i++)
        {
            var edge = corners[i] - corners[before];
            var cross = Cross(along, edge);
            if (cross == 0)
                continue;
            var gap = corners[before] - from;
            var (onRay, onEdge) = (Cross(gap, edge) / cross, Cross(gap, along) / cross);
            // The negated comparison also holds while nearest is still null, so the first hit is
            // taken.
            if (onRay is >= 0 and <= 1 && onEdge is >= 0 and <= 1 && !(onRay >= nearest))
                nearest = onRay;
        }
        return nearest;
    }

    static float Cross(Vector2 a, Vector2 b) => a.X * b.Y - a.Y * b.X;
}
