using System.Numerics;
using SkiaSharp;

namespace Quorzel.Engine;

/// <summary>Paints sprites: at rest pixel by pixel, in motion softly between pixels.</summary>
static class SpritePainter
{
    static readonly SKSamplingOptions soft = new(SKFilterMode.Linear);

    static SeenPictures Pictures => GameHost.Current.Renderer.Pictures;

    public static void Paint(SKCanvas canvas, Sprite sprite, SKRect into, SKColor color, in PaintContext context)
    {
        color = context.Fade(color);
        if (color.Alpha == 0 || sprite.Picture == null)
            return;
        var place = context.ToPixels;
        var space = new PixelSpace(context, into);
        if (space.IsEmpty)
            return;
        if (space.IsExact)
        {
            // Making the picture may take other tints: ours comes after it.
            var exact = Pictures.Exact(sprite, (int)space.Width, (int)space.Height);
            space.Enter(canvas);
            canvas.DrawImage(exact, 0, 0, SKSamplingOptions.Default, Tint.For(color));
            canvas.SetMatrix(place.ToSkia());
            return;
        }
        var width = into.Width * new Vector2(place.M11, place.M12).Length();
        var height = into.Height * new Vector2(place.M21, place.M22).Length();
        var image = Pictures.Soft(sprite, width, height, context.HasSteadyScale);
        const int margin = SeenPictures.Margin;
        into.Inflate(margin * into.Width / (image.Width - 2 * margin), margin * into.Height / (image.Height - 2 * margin));
        canvas.DrawImage(image, into, soft, Tint.For(color));
    }

    /// <summary>Stretches the middle and keeps the sprite's border.</summary>
    /// <param name="canvas">Has the frame's matrix.</param>
    /// <param name="sprite">A sprite with a border.</param>
    /// <param name="unit">Units of the frame in one pixel of the sprite.</param>
    /// <param name="color">Tints it.</param>
    /// <param name="context">The frame that it fills.</param>
    public static void PaintSliced(SKCanvas canvas, Sprite sprite, float unit, SKColor color, in PaintContext context)
    {
        color = context.Fade(color);
        var space = new PixelSpace(context);
        if (color.Alpha == 0 || sprite.Picture == null || space.IsEmpty)
            return;
        var scale = unit * space.Scale;
        const int margin = SeenPictures.Margin;
        var place = new SKRect(-margin, -margin, space.Width + margin, space.Height + margin);
        space.Enter(canvas);
        if (space.IsSquare)
            DrawPatches(canvas, sprite, scale, place, Tint.For(color));
        else
            canvas.DrawImage(Pictures.Sliced(sprite, scale, space.Width, space.Height), place, soft, Tint.For(color));
        canvas.SetMatrix(context.ToPixels.ToSkia());
    }

    /// <param name="canvas">Measured in pixels.</param>
    /// <param name="sprite">A sprite with a border.</param>
    /// <param name="scale">Pixels of the canvas in one of the sprite.</param>
    /// <param name="place">The frame with the margin around it.</param>
    /// <param name="paint">Tints it.</param>
    public static void DrawPatches(SKCanvas canvas, Sprite sprite, float scale, SKRect place, SKPaint? paint)
    {
        var image = Pictures.Soft(sprite, MathF.Max(3, sprite.Part.Width * scale), MathF.Max(3, sprite.Part.Height * scale), isSteady: true);
        canvas.DrawImageNinePatch(image, Centre(sprite, image), place, SKFilterMode.Linear, paint);
    }

    /// <summary>The sprite over a frame of that many pixels, to fill other shapes with.</summary>
    public static SKShader ToShader(Sprite sprite, Vector2 size, bool keepsProportions)
    {
        var into = keepsProportions ? Fit(sprite, size) : new SKRect(0, 0, size.X, size.Y);
        var image = Pictures.Exact(sprite, Math.Max(1, (int)MathF.Round(into.Width)), Math.Max(1, (int)MathF.Round(into.Height)));
        var tile = keepsProportions ? SKShaderTileMode.Decal : SKShaderTileMode.Clamp;
        var matrix = SKMatrix.CreateScaleTranslation(into.Width / image.Width, into.Height / image.Height, into.Left, into.Top);
        return image.ToShader(tile, tile, soft, matrix);
    }

    /// <summary>The largest rectangle of the sprite's proportions in the middle of a frame.</summary>
    public static SKRect Fit(Sprite sprite, Vector2 frame)
    {
        var picture = sprite.Rect.Size;
        var size = picture * MathF.Min(frame.X / picture.X, frame.Y / picture.Y);
        var corner = (frame - size) / 2;
        return SKRect.Create(corner.X, corner.Y, size.X, size.Y);
    }

    /// <summary>The part that is stretched, never empty.</summary>
    static SKRectI Centre(Sprite sprite, SKImage image)
    {
        const int margin = SeenPictures.Margin;
        var (width, height) = (image.Width - 2 * margin, image.Height - 2 * margin);
        var (across, down) = ((float)width / sprite.Part.Width, (float)height / sprite.Part.Height);
        var left = Math.Clamp((int)MathF.Round(sprite.Border.Left * across), 0, width - 1);
        var top = Math.Clamp((int)MathF.Round(sprite.Border.Top * down), 0, height - 1);
        var right = Math.Clamp(width - (int)MathF.Round(sprite.Border.Right * across), left + 1, width);
        var bottom = Math.Clamp(height - (int)MathF.Round(sprite.Border.Bottom * down), top + 1, height);
        return new SKRectI(left + margin, top + margin, right + margin, bottom + margin);
    }
}
