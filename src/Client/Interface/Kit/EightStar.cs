using SkiaSharp;

namespace Quorzel.Interface;

/// <summary>The star of eight points that runs through the whole house, as a shape to draw.</summary>
static class EightStar
{
    public const int Corners = 16;

    const float InnerRadius = 0.7654f;

    /// <param name="index">From the upper point clockwise; every second one lies inside.</param>
    public static SKPoint Corner(int index, SKPoint middle, float radius)
    {
        var (sin, cos) = MathF.SinCos(index * MathF.Tau / Corners);
        var distance = radius * (index % 2 == 0 ? 1 : InnerRadius);
        return new(middle.X + distance * sin, middle.Y - distance * cos);
    }

    public static SKPath Around(SKPoint middle, float radius)
    {
        using var path = new SKPathBuilder();
        path.MoveTo(Corner(0, middle, radius));
        for (var i = 1; i < Corners; i++)
            path.LineTo(Corner(i, middle, radius));
        path.Close();
        return path.Detach();
    }
}

/// <summary>A plate in the form of that star.</summary>
sealed class StarPlate : Graphic
{
    [Copied]
    SKColor rimColor = Theme.Line;

    [Copied]
    float rimWidth = 4;

    public SKColor RimColor
    {
        get => rimColor;
        set => Set(ref rimColor, value);
    }

    /// <summary>Drawn inside the edge.</summary>
    public float RimWidth
    {
        get => rimWidth;
        set => Set(ref rimWidth, value);
    }

    protected override bool HasSoftEdges => true;

    protected override void Paint(SKCanvas canvas, in PaintContext context)
    {
        using var star = EightStar.Around(
            new(context.Size.X / 2, context.Size.Y / 2),
            (MathF.Min(context.Size.X, context.Size.Y) - rimWidth) / 2
        );
        using var paint = new SKPaint
        {
            IsAntialias = true,
            Color = context.Fade(Color),
            StrokeWidth = rimWidth,
            StrokeJoin = SKStrokeJoin.Round,
        };
        canvas.DrawPath(star, paint);
        (paint.IsStroke, paint.Color) = (true, context.Fade(rimColor));
        canvas.DrawPath(star, paint);
    }
}
