/*
 * Evaluates cubic Bézier curves. The static methods work on any four points; the instance ones
 * pass in the positions of this stacker's points, which must hold at least four. Sort orders cards
 * by their nearest place on the curve, and Lay places and turns them by point and tangent.
 */
using System.Numerics;

namespace Quorzel;

// Curves with two control points, for others too.
public sealed partial class CircleStacker
{
    const int Samples = 101;

    (Vector3 Start, Vector3 First, Vector3 Second, Vector3 End) Curve =>
        (points[0].Position, points[1].Position, points[2].Position, points[3].Position);

    public static Vector3 CalculateBezierPoint(float t, Vector3 p0, Vector3 p1, Vector3 p2, Vector3 p3)
    {
        var u = 1 - t;
        return u * u * u * p0 + 3 * u * u * t * p1 + 3 * u * t * t * p2 + t * t * t * p3;
    }

    /// <summary>
    /// The derivative of CalculateBezierPoint by t, not scaled to unit length: at t = 0 it is 3 *
    /// (p1 - p0).
    /// </summary>
    public static Vector3 CalculateBezierTangent(float t, Vector3 p0, Vector3 p1, Vector3 p2, Vector3 p3)
    {
        var u = 1 - t;
        return -3 * u * u * p0 + (3 * u * u - 6 * u * t) * p1 + (6 * u * t - 3 * t * t) * p2 + 3 * t * t * p3;
    }

    /// <summary>
    /// Adds up straight chords between evenly spaced t, so apart from rounding it is never longer
    /// than the curve.
    /// </summary>
    public static float CalculateBezierLength(int segments, Vector3 p0, Vector3 p1, Vector3 p2, Vector3 p3)
    {
        var length = 0f;
        var last = p0;
        for (var i = 1; i <= segments; i++)
        {
            var next = CalculateBezierPoint(i / (float)segments, p0, p1, p2, p3);
            length += Vector3.Distance(last, next);
            last = next;
        }
        return length;
    }

    /// <summary>How far along the curve its nearest point lies, from 0 to 1.</summary>
    public static float GetClosestPointOnCurve(Vector3 position, Vector3 p0, Vector3 p1, Vector3 p2, Vector3 p3)
    {
        var (nearest, least) = (0f, float.PositiveInfinity);
        // Tries t in steps of 0.01, so the result is one of 101 values; on a tie the smaller t
        // wins.
        for (var i = 0; i < Samples; i++)
        {
            var t = i / (float)(Samples - 1);
            var distance = Vector3.DistanceSquared(position, CalculateBezierPoint(t, p0, p1, p2, p3));
            if (distance < least)
                (nearest, least) = (t, distance);
        }
        return nearest;
    }

    /// <summary>
    /// Once Length has stored totalCurveLength, that is returned and segments has no effect.
    /// </summary>
    public float CalculateBezierLength(int segments)
    {
        var (p0, p1, p2, p3) = Curve;
        return totalCurveLength > 0 ? totalCurveLength : CalculateBezierLength(segments, p0, p1, p2, p3);
    }

    public float GetClosestPointOnCurve(Vector3 position)
    {
        var (p0, p1, p2, p3) = Curve;
        return GetClosestPointOnCurve(position, p0, p1, p2, p3);
    }
}
