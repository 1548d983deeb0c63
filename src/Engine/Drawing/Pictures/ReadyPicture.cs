/*
 * Pairs an image with the rectangle of it that is worth drawing, so that clear edges cost nothing.
 * A painted surface is scanned for that rectangle and then becomes the image. Drawing maps the
 * rectangle to its proportional place in the target.
 */
using SkiaSharp;

namespace Quorzel.Engine;

/// <summary>Pixels that need only be laid down.</summary>
/// <param name="Image">All of them.</param>
/// <param name="Filled">Beyond it nothing is seen, and nothing is worth painting.</param>
readonly record struct ReadyPicture(SKImage Image, SKRectI Filled)
{
    public ReadyPicture(SKImage image)
        : this(image, image.Info.Rect) { }

    public static ReadyPicture Of(PixelSurface surface)
    {
        // Must come before ToImage, which gives the pixels away and leaves the surface without an
        // address to read.
        var filled = Around(surface.Pixels, surface.Width, surface.Height);
        return new(surface.ToImage(), filled);
    }

    public int Width => Image.Width;
    public int Height => Image.Height;

    public void Lay(SKCanvas canvas, float x, float y, in SKSamplingOptions sampling, SKPaint paint)
    {
        if (Filled == Image.Info.Rect)
            canvas.DrawImage(Image, x, y, sampling, paint);
        else
            Lay(canvas, SKRect.Create(x, y, Width, Height), sampling, paint);
    }

    /// <summary>Stretches it over a rectangle.</summary>
    public void Lay(SKCanvas canvas, SKRect into, in SKSamplingOptions sampling, SKPaint paint)
    {
        // Scales come from the whole picture, not the filled part: 10 pixels laid over 20 units
        // put a Filled.Left of 3 at 6.
        var (across, down) = (into.Width / Width, into.Height / Height);
        if (!Filled.IsEmpty)
            canvas.DrawImage(
                Image,
                Filled,
                SKRect.Create(into.Left + Filled.Left * across, into.Top + Filled.Top * down, Filled.Width * across, Filled.Height * down),
                sampling,
                paint
            );
    }

    /// <summary>What is not clear, with the pixel beside it that makes its edge soft.</summary>
    static SKRectI Around(ReadOnlySpan<uint> pixels, int width, int height)
    {
        var first = pixels.IndexOfAnyExcept(0u);
        if (first < 0)
            return SKRectI.Empty;
        var (top, bottom) = (first / width, pixels.LastIndexOfAnyExcept(0u) / width + 1);
        var (left, right) = (width, 0);
        for (var row = top; row < bottom; row++)
        {
            var line = pixels.Slice(row * width, width);
            // Only columns left of the best so far are searched, so a hit always widens the range.
            if (line[..left].IndexOfAnyExcept(0u) is >= 0 and var from)
                left = from;
            // The index counts from right: with right at 5, a hit at 2 is column 7, and right
            // becomes 8, exclusive.
            if (line[right..].LastIndexOfAnyExcept(0u) is >= 0 and var to)
                right += to + 1;
        }
        return new(Math.Max(0, left - 1), Math.Max(0, top - 1), Math.Min(width, right + 1), Math.Min(height, bottom + 1));
    }
}
