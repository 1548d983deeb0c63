using System.Numerics;
using SkiaSharp;

namespace Quorzel.Engine;

/// <summary>A shape as pixels. Of a middle that is all alike it holds one row and column, which are stretched.</summary>
sealed class ShapePicture : IDisposable
{
    /// <summary>Pixels that have to be saved, or it is not worth while.</summary>
    const int Least = 32;

    readonly SKImage image;
    readonly SKRectI whole;
    readonly Line across,
        down;

    /// <summary>A stretch of the picture that stands for a longer one.</summary>
    readonly record struct Line(int Length, int From, int Longer)
    {
        public static Line Of(int length, float beforeMiddle)
        {
            var from = (int)MathF.Min(MathF.Ceiling(beforeMiddle), length);
            return length - 2 * from > Least ? new(2 * from + 1, from, length - 2 * from - 1) : new(length, length, 0);
        }

        public (int Start, int Length, int At, int Drawn) Part(int index) =>
            index switch
            {
                0 => (0, From, 0, From),
                1 => (From, 1, From, 1 + Longer),
                _ => (From + 1, Length - From - 1, From + 1 + Longer, Length - From - 1),
            };
    }

    /// <param name="graphic">The shape.</param>
    /// <param name="context">How it lies in the window.</param>
    /// <param name="part">The pixels to keep.</param>
    /// <param name="isWhole">These are all that it may touch.</param>
    /// <param name="paint">Paints the shape.</param>
    public ShapePicture(Graphic graphic, in PaintContext context, SKRectI part, bool isWhole, Painting paint)
    {
        (whole, IsWhole) = (part, isWhole);
        var place = context.ToPixels;
        var even =
            isWhole && context.IsSquare && place.M12 == 0 && place.M21 == 0 ? graphic.EvenFrom(context.Size) : new(float.PositiveInfinity);
        var scale = new Vector2(MathF.Abs(place.M11), MathF.Abs(place.M22));
        var frame = Pixels.Nearest(place, context.Frame);
        var margin = new Vector2(
            MathF.Max(frame.Left - part.Left, part.Right - frame.Right),
            MathF.Max(frame.Top - part.Top, part.Bottom - frame.Bottom)
        );
        (across, down) = (Line.Of(part.Width, margin.X + even.X * scale.X), Line.Of(part.Height, margin.Y + even.Y * scale.Y));
        var size = context.Size - new Vector2(across.Longer, down.Longer) / scale;
        // A mirrored frame begins at its right or lower edge.
        var shift = new Vector2(place.M11 < 0 ? across.Longer : 0, place.M22 < 0 ? down.Longer : 0) + new Vector2(part.Left, part.Top);
        using var surface = new PixelSurface(across.Length, down.Length);
        var moved = context with { Alpha = 1, Size = size, ToPixels = place * Matrix3x2.CreateTranslation(-shift) };
        paint(surface.Canvas, graphic, moved, new SKRectI(0, 0, across.Length, down.Length));
        image = surface.ToImage();
    }

    public delegate void Painting(SKCanvas canvas, Graphic graphic, in PaintContext context, SKRectI bounds);

    /// <summary>Nothing of the shape was cut off.</summary>
    public bool IsWhole { get; }

    /// <param name="canvas">In the window's pixels.</param>
    /// <param name="x">To the right of where it lay when it was painted.</param>
    /// <param name="y">Below it.</param>
    /// <param name="paint">Fades it.</param>
    public void Lay(SKCanvas canvas, float x, float y, SKPaint paint)
    {
        (x, y) = (x + whole.Left, y + whole.Top);
        if (across.Longer + down.Longer == 0)
        {
            canvas.DrawImage(image, x, y, SKSamplingOptions.Default, paint);
            return;
        }
        for (var row = 0; row < 3; row++)
        {
            var (top, height, atY, drawnHeight) = down.Part(row);
            for (var column = 0; height > 0 && column < 3; column++)
            {
                var (left, width, atX, drawnWidth) = across.Part(column);
                if (width > 0)
                    canvas.DrawImage(
                        image,
                        SKRect.Create(left, top, width, height),
                        SKRect.Create(x + atX, y + atY, drawnWidth, drawnHeight),
                        SKSamplingOptions.Default,
                        paint
                    );
            }
        }
    }

    public void Dispose() => image.Dispose();
}
