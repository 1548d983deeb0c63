using SkiaSharp;

namespace Quorzel.Engine;

/// <summary>The radius of each corner. A single number stands for all four; a large one makes a pill.</summary>
public readonly record struct Corners(float TopLeft, float TopRight, float BottomRight, float BottomLeft)
{
    public static implicit operator Corners(float all) => new(all, all, all, all);

    /// <summary>Larger than any element: half of the shorter side is then taken.</summary>
    public static Corners Pill => 10000;

    /// <summary>The radii as they come out in a rectangle of that size.</summary>
    internal Corners In(float width, float height)
    {
        var share = 1f;
        Limit(TopLeft + TopRight, width);
        Limit(BottomLeft + BottomRight, width);
        Limit(TopLeft + BottomLeft, height);
        Limit(TopRight + BottomRight, height);
        return new(TopLeft * share, TopRight * share, BottomRight * share, BottomLeft * share);

        void Limit(float both, float side)
        {
            if (both > side)
                share = MathF.Min(share, side / both);
        }
    }

    /// <summary>For a shape that lies so far outside this one.</summary>
    public Corners Grown(float by) => new(Grown(TopLeft, by), Grown(TopRight, by), Grown(BottomRight, by), Grown(BottomLeft, by));

    internal void Shape(SKRoundRect into, SKRect rect) =>
        into.SetRectRadii(
            rect,
            [new(TopLeft, TopLeft), new(TopRight, TopRight), new(BottomRight, BottomRight), new(BottomLeft, BottomLeft)]
        );

    /// <summary>A sharp corner stays sharp.</summary>
    static float Grown(float radius, float by) => radius <= 0 ? 0 : MathF.Max(0, radius + by);
}
