/*
 * Draws a circle as a line of a given width, centred in a frame that grows with both sizes.
 */
using SkiaSharp;

namespace Quorzel.Games.Pool;

/// <summary>A ring on the table, at any size.</summary>
sealed class RingRenderer : WorldGraphic
{
    static readonly SKPaint paint = new() { IsAntialias = true, IsStroke = true };

    [Copied]
    float radius = 1,
        width = 0.1f;

    /// <summary>To the middle of the line.</summary>
    public float Radius
    {
        get => radius;
        set => Set(ref radius, value);
    }

    public float Width
    {
        get => width;
        set => Set(ref width, value);
    }

    /// <summary>
    /// Radius 1 and width 0.1 give a side of 2.2 and a centre at 1.1. The line reaches out to 1.05,
    /// which leaves half a width for its soft edge.
    /// </summary>
    public override Rect Frame => new(new(-radius - width), new(2 * (radius + width)));

    protected override bool HasSoftEdges => true;

    protected override void Paint(SKCanvas canvas, in PaintContext context)
    {
        paint.Color = context.Fade(Color);
        paint.StrokeWidth = width;
        canvas.DrawCircle(radius + width, radius + width, radius, paint);
    }
}
