using System.Numerics;
using SkiaSharp;

namespace Quorzel.Engine;

/// <summary>Paints sprites: at rest pixel by pixel, in motion softly between pixels.</summary>
static class SpritePainter
{
    static readonly SKSamplingOptions soft = new(SKFilterMode.Linear);

    static SeenPictures Pictures => GameHost.Current.Renderer.Pictures;

    /// <param name="canvas">Has the frame's matrix, and gets it back.</param>
    /// <param name="sprite">The sprite.</param>
    /// <param name="into">A rectangle of the frame.</param>
    /// <param name="color">Tints it.</param>
    /// <param name="context">The frame.</param>
    /// <param name="unit">Units of the frame in one pixel of the sprite's border, which then keeps its width; 0 stretches it all.</param>
    public static void Paint(SKCanvas canvas, Sprite sprite, SKRect into, SKColor color, in PaintContext context, float unit = 0)
    {
        color = context.Fade(color);
        if (color.Alpha == 0 || sprite.Picture == null)
            return;
        var space = new PixelSpace(context, into, takesSteps: unit != 0);
        if (space.IsEmpty)
            return;
        var border = unit * space.Scale;
        if (border == 0 && color == SKColors.White && sprite.Picture is SkeletonPose)
        {
            PaintAtOnce(canvas, sprite, into, space);
            return;
        }
        // A colour that stays is laid into the picture itself.
        SKColor? tint = null;
        if (context.HasSteadyColor && color.WithAlpha(byte.MaxValue) != SKColors.White)
            (tint, color) = (color.WithAlpha(byte.MaxValue), SKColors.White.WithAlpha(color.Alpha));
        if (space.IsExact && MathF.Max(space.Width, space.Height) <= SeenPictures.LongestSide)
        {
            // Making the picture may take other tints: ours comes after it.
            var exact = Pictures.Exact(sprite, (int)space.Width, (int)space.Height, border, tint);
            space.Enter(canvas);
            exact.Lay(canvas, 0, 0, SKSamplingOptions.Default, Tint.For(color));
            canvas.SetMatrix(context.ToPixels.ToSkia());
            return;
        }
        if (border == 0 && PaintReady(canvas, sprite, into, tint, color, context))
            return;
        var image = Pictures.Soft(sprite, space.Width, space.Height, context.HasSteadyScale, border, tint);
        const int margin = SeenPictures.Margin;
        into.Inflate(margin * into.Width / (image.Width - 2 * margin), margin * into.Height / (image.Height - 2 * margin));
        image.Lay(canvas, into, soft, Tint.For(color));
    }

    /// <summary>A figure that moves is another one in each frame: keeping it costs more than it saves.</summary>
    static void PaintAtOnce(SKCanvas canvas, Sprite sprite, SKRect into, in PixelSpace space)
    {
        var size = new SKSizeI(SeenPictures.Side(space.Width), SeenPictures.Side(space.Height));
        canvas.Save();
        if (space.IsExact)
            space.Enter(canvas);
        else
            canvas.Concat(SKMatrix.CreateScaleTranslation(into.Width / size.Width, into.Height / size.Height, into.Left, into.Top));
        canvas.ClipRect(new SKRect(0, 0, size.Width, size.Height));
        sprite.Picture.Paint(canvas, sprite.Part, size);
        canvas.Restore();
    }

    /// <summary>False where the sprite has to be turned and scaled on the spot. Only slow movement needs the places between pixels.</summary>
    static bool PaintReady(SKCanvas canvas, Sprite sprite, SKRect into, SKColor? tint, SKColor color, in PaintContext context)
    {
        var isSlow = !context.IsResting && !context.IsSwift;
        if (GameHost.Current.Renderer.Turned.For(sprite, into, context, tint) is not { } image)
            return false;
        var corner = Vector2.Transform(new(into.MidX, into.MidY), context.ToPixels) - new Vector2(image.Width, image.Height) / 2;
        canvas.ResetMatrix();
        if (isSlow)
            image.Lay(canvas, corner.X, corner.Y, soft, Tint.For(color));
        else
            image.Lay(canvas, Pixels.Round(corner.X), Pixels.Round(corner.Y), SKSamplingOptions.Default, Tint.For(color));
        canvas.SetMatrix(context.ToPixels.ToSkia());
        return true;
    }

    /// <summary>The sprite over a frame, to fill other shapes with.</summary>
    public static SKShader ToShader(Sprite sprite, bool keepsProportions, in PaintContext context)
    {
        var into = keepsProportions ? Fit(sprite, context.Size) : context.Frame;
        var space = new PixelSpace(context, into);
        var image = Pictures.Exact(sprite, SeenPictures.Side(space.Width), SeenPictures.Side(space.Height)).Image;
        var tile = keepsProportions ? SKShaderTileMode.Decal : SKShaderTileMode.Clamp;
        var matrix = SKMatrix.CreateScaleTranslation(into.Width / image.Width, into.Height / image.Height, into.Left, into.Top);
        return image.ToShader(tile, tile, space.IsExact ? SKSamplingOptions.Default : soft, matrix);
    }

    /// <summary>The largest rectangle of the sprite's proportions in the middle of a frame.</summary>
    public static SKRect Fit(Sprite sprite, Vector2 frame)
    {
        var picture = sprite.Rect.Size;
        var size = picture * MathF.Min(frame.X / picture.X, frame.Y / picture.Y);
        var corner = (frame - size) / 2;
        return SKRect.Create(corner.X, corner.Y, size.X, size.Y);
    }
}
