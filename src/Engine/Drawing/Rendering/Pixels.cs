using System.Numerics;
using SkiaSharp;

namespace Quorzel.Engine;

/// <summary>Where rectangles fall on whole pixels.</summary>
static class Pixels
{
    /// <summary>Less than this, in pixels, nobody sees.</summary>
    const float Invisible = 0.01f;

    /// <summary>Whether edges stay parallel to the window's, be it turned by quarters or mirrored.</summary>
    public static bool IsSquare(in Matrix3x2 matrix, Vector2 size)
    {
        var across = MathF.Abs(matrix.M12) * size.X + MathF.Abs(matrix.M21) * size.Y;
        var along = MathF.Abs(matrix.M11) * size.X + MathF.Abs(matrix.M22) * size.Y;
        return across < Invisible || along < Invisible;
    }

    /// <summary>Moves a square frame's edges to whole pixels, so that neighbours still meet; or only its corner.</summary>
    public static Matrix3x2 Snap(in Matrix3x2 matrix, Vector2 size, bool keepScale)
    {
        var (min, max) = Corners(matrix, Vector2.Zero, size);
        var snappedMin = new Vector2(Round(min.X), Round(min.Y));
        if (keepScale)
            return matrix * Matrix3x2.CreateTranslation(snappedMin - min);
        var length = max - min;
        var snapped = Vector2.Max(new Vector2(Round(max.X), Round(max.Y)) - snappedMin, Vector2.One);
        var stretch = new Vector2(length.X < Invisible ? 1 : snapped.X / length.X, length.Y < Invisible ? 1 : snapped.Y / length.Y);
        return matrix * Matrix3x2.CreateScale(stretch, min) * Matrix3x2.CreateTranslation(snappedMin - min);
    }

    /// <summary>The whole pixels nearest to a rectangle of a square frame.</summary>
    public static SKRectI Nearest(in Matrix3x2 matrix, SKRect rect)
    {
        var (min, max) = Corners(matrix, new(rect.Left, rect.Top), new(rect.Right, rect.Bottom));
        return new((int)Round(min.X), (int)Round(min.Y), (int)Round(max.X), (int)Round(max.Y));
    }

    /// <summary>All pixels that a rectangle may touch, softened edges included, when it is laid on whole ones.</summary>
    public static SKRectI Around(in Matrix3x2 matrix, Vector2 from, Vector2 to)
    {
        var centre = Vector2.Transform((from + to) / 2, matrix);
        var half = (to - from) / 2;
        var reach = new Vector2(
            MathF.Abs(matrix.M11) * half.X + MathF.Abs(matrix.M21) * half.Y + 2,
            MathF.Abs(matrix.M12) * half.X + MathF.Abs(matrix.M22) * half.Y + 2
        );
        var (min, max) = (centre - reach, centre + reach);
        const float far = 1 << 24;
        min = Vector2.Clamp(min, new(-far), new(far));
        max = Vector2.Clamp(max, new(-far), new(far));
        return new((int)MathF.Floor(min.X), (int)MathF.Floor(min.Y), (int)MathF.Ceiling(max.X), (int)MathF.Ceiling(max.Y));
    }

    public static SKMatrix ToSkia(this in Matrix3x2 m) => new(m.M11, m.M21, m.M31, m.M12, m.M22, m.M32, 0, 0, 1);

    public static SKRectI Overlap(SKRectI a, SKRectI b)
    {
        var overlap = new SKRectI(
            Math.Max(a.Left, b.Left),
            Math.Max(a.Top, b.Top),
            Math.Min(a.Right, b.Right),
            Math.Min(a.Bottom, b.Bottom)
        );
        return overlap.Width <= 0 || overlap.Height <= 0 ? SKRectI.Empty : overlap;
    }

    static (Vector2 Min, Vector2 Max) Corners(in Matrix3x2 matrix, Vector2 from, Vector2 to)
    {
        var (a, b) = (Vector2.Transform(from, matrix), Vector2.Transform(to, matrix));
        return (Vector2.Min(a, b), Vector2.Max(a, b));
    }

    /// <summary>Halves go up even when they come out a little short.</summary>
    public static float Round(float value) => MathF.Floor(value + 0.501f);
}
