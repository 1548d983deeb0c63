using System.Numerics;
using SkiaSharp;

namespace Quorzel.Interface;

/// <summary>The outline of the eight-pointed star, drawn as far as something has come.</summary>
sealed class StarLine : Graphic
{
    const float Width = 6;

    [Copied]
    float share;

    /// <summary>From 0 to 1.</summary>
    public float Share
    {
        get => share;
        set => Set(ref share, Math.Clamp(value, 0, 1));
    }

    protected override bool HasSoftEdges => true;

    protected override void Paint(SKCanvas canvas, in PaintContext context)
    {
        using var pen = new SKPaint
        {
            IsAntialias = true,
            IsStroke = true,
            StrokeWidth = Width,
            StrokeJoin = SKStrokeJoin.Round,
            StrokeCap = SKStrokeCap.Round,
        };
        Draw(canvas, context, pen, Theme.Line, 1);
        Draw(canvas, context, pen, Theme.Brass, share);
    }

    static void Draw(SKCanvas canvas, in PaintContext context, SKPaint pen, SKColor color, float share)
    {
        if (share <= 0)
            return;
        using var path = new SKPathBuilder();
        var (whole, rest) = ((int)(share * EightStar.Corners), share * EightStar.Corners % 1);
        path.MoveTo(Corner(0, context.Size));
        for (var i = 1; i <= whole; i++)
            path.LineTo(Corner(i, context.Size));
        if (rest > 0)
            path.LineTo(Between(Corner(whole, context.Size), Corner(whole + 1, context.Size), rest));
        pen.Color = context.Fade(color);
        using var line = path.Detach();
        canvas.DrawPath(line, pen);
    }

    static SKPoint Corner(int index, Vector2 size) =>
        EightStar.Corner(index, new(size.X / 2, size.Y / 2), (MathF.Min(size.X, size.Y) - Width) / 2);

    static SKPoint Between(SKPoint from, SKPoint to, float share) =>
        new(from.X + (to.X - from.X) * share, from.Y + (to.Y - from.Y) * share);
}
