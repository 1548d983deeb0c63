using SkiaSharp;

namespace Quorzel;

/// <summary>The part of a ring that is left of a turn, from the top clockwise.</summary>
sealed class TurnRing : Graphic
{
    /// <summary>Fine enough to look smooth, and coarse enough not to be painted at every step.</summary>
    const int Steps = 720;

    readonly SKPaint paint = new()
    {
        IsAntialias = true,
        IsStroke = true,
        StrokeCap = SKStrokeCap.Round,
    };

    [Copied]
    float width = 12,
        fillAmount = 1;

    [Copied]
    int shown = Steps;

    public float Width
    {
        get => width;
        set => Set(ref width, value);
    }

    /// <summary>From 0 to 1.</summary>
    public float FillAmount
    {
        get => fillAmount;
        set
        {
            fillAmount = Math.Clamp(value, 0, 1);
            Set(ref shown, (int)MathF.Ceiling(fillAmount * Steps));
        }
    }

    protected override void Paint(SKCanvas canvas, in PaintContext context)
    {
        (paint.Color, paint.StrokeWidth) = (context.Fade(Color), width);
        var line = SKRect.Inflate(context.Frame, -width / 2, -width / 2);
        if (shown == Steps)
            canvas.DrawOval(line, paint);
        else if (shown > 0)
            canvas.DrawArc(line, -90, 360f * shown / Steps, false, paint);
    }
}
