/*
 * Fills its rectangle with its faded colour; plates share one paint, so the colour is set at each
 * drawing.
 */
using SkiaSharp;

namespace Quorzel.Engine.Tests;

/// <summary>A plain rectangle to point at.</summary>
sealed class Plate : Graphic
{
    static readonly SKPaint paint = new();

    protected override void Paint(SKCanvas canvas, in PaintContext context)
    {
        paint.Color = context.Fade(Color);
        canvas.DrawRect(0, 0, context.Size.X, context.Size.Y, paint);
    }
}
