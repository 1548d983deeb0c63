using System.Numerics;
using SkiaSharp;

namespace Quorzel.Engine;

/// <summary>A rectangle of a frame measured in pixels, from its upper left corner, for pictures that were made for it.</summary>
readonly struct PixelSpace
{
    readonly SKMatrix matrix;

    /// <param name="context">The frame.</param>
    /// <param name="rect">In units of the frame.</param>
    /// <param name="takesSteps">While the scale changes, the same few pictures do on the way.</param>
    public PixelSpace(in PaintContext context, SKRect rect, bool takesSteps = true)
    {
        var place = context.ToPixels;
        var (across, down) = (new Vector2(place.M11, place.M12).Length(), new Vector2(place.M21, place.M22).Length());
        IsExact = context.IsSquare;
        if (!IsExact)
        {
            Scale = context.HasSteadyScale || !takesSteps ? across : SeenPictures.Step(across);
            (Width, Height) = (rect.Width * Scale, rect.Height * Scale * down / across);
            return;
        }
        Scale = across;
        var pixels = Pixels.Nearest(place, rect);
        var corner = Vector2.Transform(new(rect.Left, rect.Top), place);
        var isTurned = MathF.Abs(place.M11) < MathF.Abs(place.M12);
        (Width, Height) = isTurned ? (pixels.Height, pixels.Width) : (pixels.Width, pixels.Height);
        matrix = new SKMatrix(
            isTurned ? 0 : MathF.Sign(place.M11),
            isTurned ? MathF.Sign(place.M21) : 0,
            Pixels.Round(corner.X),
            isTurned ? MathF.Sign(place.M12) : 0,
            isTurned ? 0 : MathF.Sign(place.M22),
            Pixels.Round(corner.Y),
            0,
            0,
            1
        );
    }

    public float Width { get; }
    public float Height { get; }

    public bool IsEmpty => !(Width > 0 && Height > 0);

    /// <summary>Pixels in one unit of the frame.</summary>
    public float Scale { get; }

    /// <summary>These are the window's own pixels, though they may be turned by quarters or mirrored.</summary>
    public bool IsExact { get; }

    /// <summary>Measures the canvas in these pixels, if they are exact.</summary>
    public void Enter(SKCanvas canvas) => canvas.SetMatrix(matrix);
}
