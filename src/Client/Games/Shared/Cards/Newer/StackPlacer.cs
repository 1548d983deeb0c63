using System.Numerics;

namespace Quorzel.Games.Cards;

/// <summary>Where a card lies in its stack, how it is turned, in degrees, and how large it is.</summary>
public readonly record struct CardPose(Vector3 Place, float Angle, float Scale);

/// <summary>Says where the cards of the stack beside it lie.</summary>
public abstract class StackPlacer : Component
{
    public float scale { get; init; } = 0.5f;

    /// <param name="card">Its id, for whoever scatters cards.</param>
    /// <param name="index">From 0 for the first of the stack.</param>
    public abstract CardPose PoseOf(int card, int index, int count);
}

/// <summary>A pile of thrown cards. Each lies as it fell, however often it is drawn.</summary>
public sealed class RandomPlacer : StackPlacer
{
    const float Least = 5,
        Most = 20;

    public float stackRadius { get; init; } = 0.45f;

    /// <summary>Less of it makes a tidier pile.</summary>
    public float untidiness { get; init; } = 1;

    public override CardPose PoseOf(int card, int index, int count)
    {
        // Neighbours lean to different sides.
        var lean = untidiness * (Least + (Most - Least) * Share(card, 7));
        var (direction, distance) = (MathF.Tau * Share(card, 13), stackRadius * Share(card, 5));
        return new(new(distance * MathF.Cos(direction), distance * MathF.Sin(direction), 0), index % 2 == 0 ? lean : -lean, scale);
    }

    static float Share(int card, int step) => card * step % 54 / 54f;
}

/// <summary>Along a curve between four points.</summary>
public sealed class CirclePlacer : StackPlacer
{
    const int Segments = 100;

    /// <summary>The start, two control points and the end, counted from the stack.</summary>
    public required Vector3[] points { get; init; }

    /// <summary>Between neighbours at most.</summary>
    public float spacing { get; init; } = 0.15f;

    public override CardPose PoseOf(int card, int index, int count)
    {
        var length = CircleStacker.CalculateBezierLength(Segments, points[0], points[1], points[2], points[3]);
        // A short hand lies in the middle.
        var step = MathF.Min(spacing, length / MathF.Max(1, count));
        var t = Math.Clamp(0.5f + step * (index - (count - 1) / 2f) / length, 0, 1);
        var along = CircleStacker.CalculateBezierTangent(t, points[0], points[1], points[2], points[3]);
        return new(
            CircleStacker.CalculateBezierPoint(t, points[0], points[1], points[2], points[3]),
            float.RadiansToDegrees(MathF.Atan2(along.Y, along.X)),
            scale
        );
    }
}
