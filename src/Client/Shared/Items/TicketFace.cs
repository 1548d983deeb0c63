using Quorzel.Interface;
using SkiaSharp;

namespace Quorzel;

/// <summary>The paper of a ticket: two notches, a line to tear along, and a star on the stub.</summary>
sealed class TicketFace : Graphic
{
    /// <summary>As it is drawn, in units of its width.</summary>
    const float Ratio = .6f,
        Notch = .07f,
        Stub = .74f,
        Line = .012f;

    [Copied]
    Gradient gradient = new(Theme.Buttons.Red.Top, Theme.Buttons.Red.Bottom);

    public Gradient Gradient
    {
        get => gradient;
        set => Set(ref gradient, value);
    }

    protected override bool HasSoftEdges => true;

    protected override void Paint(SKCanvas canvas, in PaintContext context)
    {
        var width = MathF.Min(context.Size.X, context.Size.Y / Ratio);
        var (height, unit) = (width * Ratio, width);
        var frame = SKRect.Create((context.Size.X - width) / 2, (context.Size.Y - height) / 2, width, height);
        using var paper = Paper(frame, unit * Notch);
        using var paint = new SKPaint { IsAntialias = true, Color = context.Fade(SKColors.Black.WithAlpha(90)) };
        canvas.Save();
        canvas.Translate(0, unit * .03f);
        canvas.DrawPath(paper, paint);
        canvas.Restore();

        using var colours = SKShader.CreateLinearGradient(
            new(frame.Left, frame.Top),
            new(frame.Right, frame.Bottom),
            gradient.Colors,
            gradient.Stops,
            SKShaderTileMode.Clamp
        );
        (paint.Shader, paint.Color) = (colours, context.Fade(SKColors.White));
        canvas.DrawPath(paper, paint);

        (paint.Shader, paint.IsStroke, paint.StrokeWidth, paint.StrokeCap, paint.Color) = (
            null,
            true,
            unit * Line,
            SKStrokeCap.Round,
            context.Fade(Theme.BrassLight)
        );
        using var inner = Paper(SKRect.Inflate(frame, -unit * .04f, -unit * .04f), unit * Notch);
        canvas.DrawPath(inner, paint);
        using var dashes = SKPathEffect.CreateDash([.1f, unit * .04f], 0);
        (paint.PathEffect, paint.StrokeWidth, paint.Color) = (dashes, unit * .02f, context.Fade(Theme.Ivory));
        var tear = frame.Left + width * Stub;
        canvas.DrawLine(tear, frame.Top + unit * .09f, tear, frame.Bottom - unit * .09f, paint);

        (paint.PathEffect, paint.IsStroke, paint.Color) = (null, false, context.Fade(Theme.BrassLight));
        using var star = EightStar.Around(new((tear + frame.Right - unit * .06f) / 2, frame.MidY), unit * .075f);
        canvas.DrawPath(star, paint);
    }

    /// <summary>With a bite taken out of each short side.</summary>
    static SKPath Paper(SKRect frame, float notch)
    {
        using var path = new SKPathBuilder();
        path.MoveTo(frame.Left, frame.Top);
        path.LineTo(frame.Right, frame.Top);
        path.LineTo(frame.Right, frame.MidY - notch);
        path.ArcTo(notch, notch, 0, SKPathArcSize.Small, SKPathDirection.CounterClockwise, frame.Right, frame.MidY + notch);
        path.LineTo(frame.Right, frame.Bottom);
        path.LineTo(frame.Left, frame.Bottom);
        path.LineTo(frame.Left, frame.MidY + notch);
        path.ArcTo(notch, notch, 0, SKPathArcSize.Small, SKPathDirection.CounterClockwise, frame.Left, frame.MidY - notch);
        path.Close();
        return path.Detach();
    }
}
