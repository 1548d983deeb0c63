/*
 * Draws two charts with Skia, a curve over a filled ground and a ring of shares. Each takes its
 * numbers through a property that hands them to Set, and works out its geometry afresh from the
 * frame whenever Paint runs. The paint objects are kept between runs, with their colours set again
 * before drawing.
 */
using SkiaSharp;

namespace Quorzel;

/// <summary>A line through points, with its ground in a paler colour. It is as high as its highest point.</summary>
sealed class SeasonCurve : Graphic
{
    const float Width = 5,
        Inside = 10;
    const byte GroundAlpha = 90;

    readonly SKPaint line =
            new()
            {
                IsAntialias = true,
                IsStroke = true,
                StrokeWidth = Width,
                StrokeJoin = SKStrokeJoin.Round,
                StrokeCap = SKStrokeCap.Round,
            },
        ground = new() { IsAntialias = true };
    SKPoint[] points = [];

    public SKPoint[] Points
    {
        get => points;
        set => Set(ref points, value);
    }

    protected override void Paint(SKCanvas canvas, in PaintContext context)
    {
        // One point makes no line, and Min and Max below would throw on none.
        if (points.Length < 2)
            return;
        var frame = SKRect.Inflate(context.Frame, -Inside, -Inside);
        var (from, to, lowest, highest) = (
            points.Min(point => point.X),
            points.Max(point => point.X),
            points.Min(point => point.Y),
            points.Max(point => point.Y)
        );
        // Scales the points into the inset frame, upside down because y grows downwards on the
        // canvas. Between 10 and 30, a 20 lies at half height. The least span of 1 avoids a
        // division by zero, so equal values run along the bottom.
        SKPoint[] places =
        [
            .. points.Select(point => new SKPoint(
                frame.Left + (point.X - from) / Math.Max(1, to - from) * frame.Width,
                frame.Bottom - (point.Y - lowest) / Math.Max(1, highest - lowest) * frame.Height
            )),
        ];
        using var curve = Path(places);
        // Two corners below the last and first point turn the curve into an area that reaches the
        // frame's true bottom, not the inset one.
        using var area = Path([.. places, new(places[^1].X, context.Frame.Bottom), new(places[0].X, context.Frame.Bottom)]);
        (line.Color, ground.Color) = (context.Fade(Color), context.Fade(Color.WithAlpha(GroundAlpha)));
        // The ground goes first, so that the line lies on top.
        canvas.DrawPath(area, ground);
        canvas.DrawPath(curve, line);
    }

    static SKPath Path(SKPoint[] places)
    {
        using var builder = new SKPathBuilder();
        builder.AddPoly(places, close: false);
        return builder.Detach();
    }
}

/// <summary>A ring whose parts are as long as the numbers are large.</summary>
sealed class SharesRing : Graphic
{
    const float Width = 36,
        Gap = 4;

    readonly SKPaint paint = new()
    {
        IsAntialias = true,
        IsStroke = true,
        StrokeWidth = Width,
    };
    int[] parts = [];

    /// <summary>
    /// Needs at least as many entries as Parts, because both are read by the same index.
    /// </summary>
    public required SKColor[] Colours { get; init; }

    public int[] Parts
    {
        get => parts;
        set => Set(ref parts, value);
    }

    protected override void Paint(SKCanvas canvas, in PaintContext context)
    {
        // A stroke is centred on its path, so half its width is taken off to keep it inside. The
        // angle of -90 starts the ring at the top.
        var (line, total, from) = (SKRect.Inflate(context.Frame, -Width / 2, -Width / 2), (float)parts.Sum(), -90f);
        for (var i = 0; i < parts.Length; i++)
        {
            // Parts of 1 and 3 get 90 and 270 degrees and are drawn 86 and 266 long. A part no
            // wider than the gap is left out but keeps its room. If all are zero the angle is NaN,
            // which fails the test below, and nothing is drawn.
            var angle = 360 * parts[i] / total;
            paint.Color = context.Fade(Colours[i]);
            if (angle > Gap)
                canvas.DrawArc(line, from, angle - Gap, false, paint);
            from += angle;
        }
    }
}
