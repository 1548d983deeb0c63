using System.Numerics;
using SkiaSharp;

namespace Quorzel.Engine;

/// <summary>Cuts a painted frame down to the share that is filled.</summary>
static class Fill
{
    static readonly SKColor[] straightColors = [SKColors.Black, SKColors.Black, SKColor.Empty, SKColor.Empty];
    static readonly SKColor[] roundColors = [SKColor.Empty, SKColors.Black, SKColors.Black, SKColor.Empty, SKColor.Empty];
    static readonly SKPaint keepInside = new() { BlendMode = SKBlendMode.DstIn };

    /// <param name="canvas">Has a layer of its own, which holds the whole picture.</param>
    /// <param name="image">The picture.</param>
    /// <param name="context">Where it lies.</param>
    public static void Cut(SKCanvas canvas, Image image, in PaintContext context)
    {
        using var shader = image.FillMethod == FillMethod.Radial ? Round(image, context) : Straight(image, context);
        keepInside.Shader = shader;
        canvas.DrawPaint(keepInside);
        keepInside.Shader = null;
    }

    static SKShader Straight(Image image, in PaintContext context)
    {
        var size = context.Size;
        var (from, to) =
            image.FillMethod == FillMethod.Vertical
                ? (new SKPoint(0, size.Y), new SKPoint(0, 0))
                : (new SKPoint(0, 0), new SKPoint(size.X, 0));
        if (image.FillFrom is Side.Right or Side.Top)
            (from, to) = (to, from);
        // One pixel softens the edge.
        var half = 0.5f / (MathF.Max(from.Y + to.Y, from.X + to.X) * context.Scale);
        float[] stops = [0, MathF.Max(0, image.FillAmount - half), MathF.Min(1, image.FillAmount + half), 1];
        return SKShader.CreateLinearGradient(from, to, straightColors, stops, SKShaderTileMode.Clamp);
    }

    static SKShader Round(Image image, in PaintContext context)
    {
        // In the very middle of a pixel the direction would be a matter of rounding.
        var middle = context.Size / 2 + new Vector2(0.13f, 0.07f) / context.Scale;
        var start = image.FillFrom switch
        {
            Side.Top => -90,
            Side.Right => 0,
            Side.Bottom => 90,
            _ => 180,
        };
        var turn = SKMatrix.CreateRotationDegrees(start, middle.X, middle.Y);
        if (!image.FillsClockwise)
            turn = turn.PreConcat(SKMatrix.CreateScale(1, -1, middle.X, middle.Y));
        var pixel = 1 / (2 * MathF.PI * MathF.Min(middle.X, middle.Y) * context.Scale);
        var end = MathF.Min(image.FillAmount, 1 - pixel);
        float[] stops = [0, MathF.Min(pixel, end), end, end + pixel, 1];
        return SKShader.CreateSweepGradient(new(middle.X, middle.Y), roundColors, stops, turn);
    }
}
