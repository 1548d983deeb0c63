using SkiaSharp;

namespace Quorzel.Engine;

/// <summary>Scales pixels once, and well.</summary>
static class PictureScaler
{
    static readonly SKSamplingOptions halving = new(SKFilterMode.Linear);
    static readonly SKSamplingOptions fine = new(SKCubicResampler.Mitchell);

    /// <summary>Onto an empty canvas: to replace what is there takes five times as long as to lay it over.</summary>
    public static void Paint(SKCanvas canvas, SKImage image, SKRectI part, SKSizeI size)
    {
        // Cut out first, or what lies beside the part would shine into its edges.
        using var cut = part.Size == image.Info.Size ? null : image.Subset(part);
        SKImage? smaller = null;
        image = cut ?? image;
        while (image.Width >= size.Width * 2 && image.Height >= size.Height * 2)
        {
            // Each step averages four pixels; a single large one would skip most of them.
            var (width, height) = ((image.Width + 1) / 2, (image.Height + 1) / 2);
            using var surface = new PixelSurface(width, height);
            surface.Canvas.DrawImage(image, new SKRect(0, 0, width, height), halving);
            smaller?.Dispose();
            image = smaller = surface.ToImage();
        }
        if (image.Width == size.Width && image.Height == size.Height)
            canvas.DrawImage(image, 0, 0, SKSamplingOptions.Default);
        else if (!FineScaling.TryPaint(canvas, image, size))
            canvas.DrawImage(image, new SKRect(0, 0, size.Width, size.Height), fine);
        smaller?.Dispose();
    }
}
