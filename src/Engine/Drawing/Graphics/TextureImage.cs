/*
 * Shows a texture, set directly or through a sprite, and picks one of three ways to paint it. With
 * an offset the texture is tiled by a shader, a live one is drawn straight from its image, and any
 * other goes through SpritePainter. That last way needs a sprite, which Paint makes on first use
 * and keeps until the texture or sprite is set again.
 */
using System.Numerics;
using SkiaSharp;

namespace Quorzel.Engine;

/// <summary>A texture stretched over the object's rectangle, for pictures that are made while running.</summary>
public sealed class TextureImage : Graphic, IShowsSprite
{
    static readonly SKSamplingOptions soft = new(SKFilterMode.Linear);

    [Copied]
    Texture? texture;

    [Copied]
    Vector2 offset;

    /// <summary>
    /// Either the sprite given through IShowsSprite or the one Paint made for the texture.
    /// </summary>
    [Copied]
    Sprite? whole;

    /// <summary>None shows nothing.</summary>
    public Texture? Texture
    {
        get => texture.OrNull();
        set
        {
            // Without this, Paint would go on showing the sprite of the former texture.
            whole = null;
            Set(ref texture, value);
        }
    }

    Sprite? IShowsSprite.Sprite
    {
        get => whole.OrNull();
        set
        {
            texture = value?.Texture;
            whole = value;
            Repaint();
        }
    }

    /// <summary>Moves the picture inside the rectangle, as a share of its size, y pointing up; it begins again at its end.</summary>
    public Vector2 Offset
    {
        get => offset;
        set => Set(ref offset, value);
    }

    private protected override Picture? Picture => whole?.Picture ?? texture;

    protected internal override void Paint(SKCanvas canvas, in PaintContext context)
    {
        if (Texture is not { } shown)
        {
            // A sprite may come without a texture; it is then drawn by itself, and the offset
            // plays no part.
            if (whole.OrNull() is { } drawing)
                SpritePainter.Paint(canvas, drawing, context.Frame, Color, context);
            return;
        }
        if (offset != Vector2.Zero)
            PaintRepeated(canvas, shown, context);
        else if (shown.IsLive)
            canvas.DrawImage(shown.Image, context.Frame, soft, Tint.For(context.Fade(Color)));
        else
            SpritePainter.Paint(canvas, whole ??= new Sprite(shown), context.Frame, Color, context);
    }

    void PaintRepeated(SKCanvas canvas, Texture shown, in PaintContext context)
    {
        var size = context.Size;
        // Scales one tile to the frame, then shifts it in frame units, dropping whole turns. In a
        // frame of 200 by 100, offset (1.25, 0.5) moves the tiles 50 left and 50 down.
        var matrix = SKMatrix
            .CreateScale(size.X / shown.Width, size.Y / shown.Height)
            .PostConcat(SKMatrix.CreateTranslation(-offset.X % 1 * size.X, offset.Y % 1 * size.Y));
        using var shader = shown.Image.ToShader(SKShaderTileMode.Repeat, SKShaderTileMode.Repeat, soft, matrix);
        var paint = Tint.For(context.Fade(Color));
        paint.Shader = shader;
        canvas.DrawRect(context.Frame, paint);
        paint.Shader = null;
    }
}
