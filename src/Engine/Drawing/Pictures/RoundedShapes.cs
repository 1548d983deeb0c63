using SkiaSharp;

namespace Quorzel.Engine;

/// <summary>
/// Rounded rectangles, their outlines and their shadows, each drawn (and blurred) once into a small picture that
/// stretches in the middle.
/// </summary>
sealed class RoundedShapes : IDisposable
{
    /// <summary>Clear pixels around the shape, which soften its edge between pixels.</summary>
    const int Margin = 1;

    readonly record struct Key(Corners Corners, int Blur, float Stroke, int Width, int Height);

    readonly ImageStore<Key> images = new(32 << 20);

    /// <summary>Fills the frame's shape with the paint; for a stroke only its rim.</summary>
    /// <param name="canvas">Its matrix is left as it is used here.</param>
    /// <param name="space">The frame.</param>
    /// <param name="corners">In units of the frame, and fitting into it.</param>
    /// <param name="paint">Colour or shader, in pixels of the space.</param>
    /// <param name="stroke">Width of the rim in units; 0 fills the shape.</param>
    /// <param name="shadow">Blurs and moves the shape.</param>
    public void Paint(SKCanvas canvas, in PixelSpace space, Corners corners, SKPaint paint, float stroke = 0, in Shadow shadow = default)
    {
        if (space.IsEmpty)
            return;
        var scale = space.Scale;
        var blur = (int)MathF.Ceiling(shadow.Blur * scale);
        var inPixels = corners.Times(scale);
        var corner = (int)MathF.Ceiling(inPixels.Greatest) + 2 * blur + (int)MathF.Ceiling(stroke * scale);
        var most = space.IsSquare ? 2 * corner + 2 : int.MaxValue;
        var key = new Key(inPixels, blur, stroke > 0 ? MathF.Max(1, Corners.Quarter(stroke * scale)) : 0,
            Math.Min(most, (int)MathF.Ceiling(space.Width)), Math.Min(most, (int)MathF.Ceiling(space.Height)));
        if (!images.TryGet(key, out var image))
            image = images.Keep(key, Make(key));

        space.Enter(canvas);
        var reach = blur + Margin;
        var place = new SKRect(-reach, -reach, space.Width + reach, space.Height + reach);
        place.Offset(MathF.Round(shadow.Offset.X * scale), -MathF.Round(shadow.Offset.Y * scale));
        if (!space.IsSquare)
        {
            canvas.DrawImage(image, place, new SKSamplingOptions(SKFilterMode.Linear), paint);
            return;
        }
        var (x, y) = (image.Width / 2, image.Height / 2);
        // Skia takes a middle of a single pixel for a colour of its own, which these pictures do not have.
        canvas.DrawImageNinePatch(image, new SKRectI(x - 1, y - 1, x + 1, y + 1), place, SKFilterMode.Linear, paint);
    }

    public void Dispose() => images.Dispose();

    static SKImage Make(in Key key)
    {
        var reach = key.Blur + Margin;
        var rect = SKRect.Create(reach, reach, key.Width, key.Height);
        using var surface = SKSurface.Create(new SKImageInfo(key.Width + 2 * reach, key.Height + 2 * reach, SKColorType.Alpha8, SKAlphaType.Premul));
        using var blur = key.Blur > 0 ? SKMaskFilter.CreateBlur(SKBlurStyle.Normal, key.Blur / 2f) : null;
        using var paint = new SKPaint { IsAntialias = true, MaskFilter = blur, IsStroke = key.Stroke > 0, StrokeWidth = key.Stroke };
        using var shape = new SKRoundRect();
        var inset = key.Stroke / 2;
        key.Corners.Grown(-inset).Shape(shape, SKRect.Inflate(rect, -inset, -inset));
        surface.Canvas.DrawRoundRect(shape, paint);
        return surface.Snapshot();
    }
}
