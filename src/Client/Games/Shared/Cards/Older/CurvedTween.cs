using System.Numerics;

namespace Quorzel;

/// <summary>Moves objects along an arc.</summary>
public static class CurvedTween
{
    /// <param name="distanceAbove">How far the arc's control point lies beside the middle of the straight way: to the right of whoever goes it.</param>
    /// <param name="invert">To the left instead.</param>
    public static Tween DOJumpArc2D(Transform transform, Vector3 endValue, float distanceAbove, double duration, bool invert)
    {
        var start = transform.Position;
        var control = ComputePerpControlPoint(start, endValue, distanceAbove, invert);
        var share = 0f;
        return Tweens.To(
            transform,
            _ => share,
            (item, value) => item.Position = CalculateCubicBezierPoint(start, control, endValue, share = value),
            1,
            duration
        );
    }

    public static Vector3 ComputePerpControlPoint(Vector3 p0, Vector3 p2, float d, bool invert)
    {
        var aside = Motion.Unit(Vector3.Cross(Motion.Unit(p2 - p0), Vector3.UnitZ));
        return (p0 + p2) / 2 + aside * (invert ? -d : d);
    }

    /// <summary>The point at a share of the way.</summary>
    public static Vector3 CalculateCubicBezierPoint(Vector3 p0, Vector3 p1, Vector3 p2, float t)
    {
        t = Math.Clamp(t, 0, 1);
        return Vector3.Lerp(Vector3.Lerp(p0, p1, t), Vector3.Lerp(p1, p2, t), t);
    }
}
