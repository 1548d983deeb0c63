using System.Numerics;
using SkiaSharp;

namespace Quorzel.Engine;

/// <summary>
/// A rectangle of a frame measured in pixels, from its upper left corner, for pictures that were made for it. Skia
/// softens a path's edge differently when a part is clipped away, but never a picture's: only those can be painted
/// in pieces.
/// </summary>
readonly struct PixelSpace
{
    readonly SKMatrix matrix;

    public PixelSpace(in PaintContext context) : this(context, context.Frame) { }

    public PixelSpace(in PaintContext context, SKRect rect)
    {
        var place = context.ToPixels;
        IsSquare = Pixels.IsSquare(place, context.Size);
        IsExact = IsSquare && context.IsResting && IsEven(place, context.Size);
        if (IsExact)
        {
            var pixels = Pixels.Nearest(place, rect);
            var corner = Vector2.Transform(new(rect.Left, rect.Top), place);
            var isTurned = MathF.Abs(place.M11) < MathF.Abs(place.M12);
            (Width, Height) = isTurned ? (pixels.Height, pixels.Width) : (pixels.Width, pixels.Height);
            Scale = context.Scale;
            matrix = new SKMatrix(
                isTurned ? 0 : MathF.Sign(place.M11), isTurned ? MathF.Sign(place.M21) : 0, Pixels.Round(corner.X),
                isTurned ? MathF.Sign(place.M12) : 0, isTurned ? 0 : MathF.Sign(place.M22), Pixels.Round(corner.Y), 0, 0, 1);
            return;
        }
        // While the scale changes, the same few pictures do on the way.
        Scale = context.HasSteadyScale ? context.Scale : SeenPictures.Step(context.Scale);
        (Width, Height) = (rect.Width * Scale, rect.Height * Scale);
        matrix = (Matrix3x2.CreateScale(1 / Scale) * Matrix3x2.CreateTranslation(rect.Left, rect.Top) * place).ToSkia();
    }

    public float Width { get; }
    public float Height { get; }

    public bool IsEmpty => !(Width > 0 && Height > 0);

    /// <summary>Pixels in one unit of the frame.</summary>
    public float Scale { get; }

    /// <summary>Pictures may be put together from patches: their seams run along the window's pixels.</summary>
    public bool IsSquare { get; }

    /// <summary>These are the window's own pixels, though they may be turned by quarters or mirrored.</summary>
    public bool IsExact { get; }

    public void Enter(SKCanvas canvas) => canvas.SetMatrix(matrix);

    /// <summary>Scaled alike in both directions, up to the rounding to whole pixels.</summary>
    static bool IsEven(in Matrix3x2 place, Vector2 size)
    {
        var (across, down) = (new Vector2(place.M11, place.M12).Length(), new Vector2(place.M21, place.M22).Length());
        return MathF.Abs(across - down) * MathF.Min(size.X, size.Y) < 2;
    }
}
