using Quorzel.Interface;
using SkiaSharp;

namespace Quorzel;

/// <summary>Something of the ring that never rests. Painted as the shape that it is, it costs much less than a picture turned anew in each frame.</summary>
abstract class TurningShape : Graphic
{
    /// <summary>Of the square that shapes are drawn in.</summary>
    const float Side = 640;

    protected const float Middle = Side / 2;

    protected abstract SKPath Shape { get; }

    protected override bool HasSoftEdges => true;

    protected override void Paint(SKCanvas canvas, in PaintContext context)
    {
        using var paint = new SKPaint { IsAntialias = true, Color = context.Fade(Color) };
        canvas.Save();
        canvas.Scale(context.Size.X / Side, context.Size.Y / Side);
        canvas.DrawPath(Shape, paint);
        canvas.Restore();
    }

    protected static SKPoint At(float angle, float radius)
    {
        var (sine, cosine) = MathF.SinCos(angle * MathF.PI / 180);
        return new(Middle + radius * cosine, Middle + radius * sine);
    }

    /// <summary>Part of a circle that begins as thin as a hair.</summary>
    protected static void AddTrail(SKPathBuilder path, float from, float to, float radius, float thickness)
    {
        const int steps = 14;
        SKPoint Edge(int step, float side) => At(float.Lerp(from, to, (float)step / steps), radius + side * thickness / 2 * step / steps);
        path.AddPoly(
            [
                .. Enumerable.Range(0, steps + 1).Select(step => Edge(step, 1)),
                .. Enumerable.Range(1, steps).Reverse().Select(step => Edge(step, -1)),
            ],
            true
        );
    }
}

/// <summary>Stars that run round the ring, each with its trail.</summary>
sealed class RingLight : TurningShape
{
    static readonly PerRun<SKPath> shape = new(() =>
    {
        const int stars = 8;
        const float radius = 300;
        using var path = new SKPathBuilder();
        for (var angle = 0; angle < 360; angle += 360 / stars)
        {
            AddTrail(path, angle + 4, angle + 36, radius, thickness: 9);
            using var star = EightStar.Around(At(angle + 41, radius), 9);
            path.AddPath(star);
        }
        return path.Detach();
    });

    protected override SKPath Shape => shape.Value;
}

/// <summary>Two arrows that go round clockwise.</summary>
sealed class WayArrows : TurningShape
{
    static readonly PerRun<SKPath> shape = new(() =>
    {
        const float radius = 256,
            length = 39,
            halfWidth = 29,
            barb = 9;
        using var path = new SKPathBuilder();
        foreach (var end in (float[])[-64, 116])
        {
            AddTrail(path, end - 68, end, radius, thickness: 20);
            var (neck, ahead, aside) = (At(end, radius), At(end + 94, 1) - At(0, 0), At(end + 4, 1) - At(0, 0));
            SKPoint Corner(float forward, float outward) =>
                new(neck.X + ahead.X * forward + aside.X * outward, neck.Y + ahead.Y * forward + aside.Y * outward);
            path.AddPoly([Corner(-barb, halfWidth), Corner(length, 0), Corner(-barb, -halfWidth)], true);
        }
        return path.Detach();
    });

    protected override SKPath Shape => shape.Value;
}
