using System.Numerics;
using SkiaSharp;

namespace Quorzel.Engine;

/// <summary>A rectangle of a picture, ready to be shown in the interface or the world.</summary>
public sealed class Sprite : EngineObject
{
    /// <summary>Pixels in one unit of the world, unless told otherwise.</summary>
    public const float UsualPixelsPerUnit = 100;

    static readonly PerRun<Sprite> white = new(() =>
    {
        var texture = new Texture(1, 1);
        texture.SetPixels([255, 255, 255, 255]);
        return new Sprite(texture);
    });

    readonly Picture picture;

    /// <param name="picture">The picture it is cut from.</param>
    /// <param name="part">In pixels, counted from the lower left; all of the picture if not given.</param>
    /// <param name="pivot">The point that lies on the object's position, as a share of the size; the middle if not given.</param>
    /// <param name="border">In pixels: these edges keep their width when the sprite is stretched.</param>
    /// <param name="pixelsPerUnit">Pixels in one unit of the world.</param>
    public Sprite(
        Picture picture,
        Rect? part = null,
        Vector2? pivot = null,
        Padding border = default,
        float pixelsPerUnit = UsualPixelsPerUnit
    )
    {
        this.picture = picture;
        Name = picture.Name;
        Rect = part ?? new Rect(0, 0, picture.Width, picture.Height);
        Pivot = pivot ?? new Vector2(0.5f);
        Border = border;
        PixelsPerUnit = pixelsPerUnit;
        var top = (int)MathF.Round(picture.Height - Rect.Max.Y);
        var left = (int)MathF.Round(Rect.Min.X);
        Part = new SKRectI(left, top, left + (int)MathF.Round(Rect.Width), top + (int)MathF.Round(Rect.Height));
    }

    /// <summary>Its pixels; none for a drawing.</summary>
    public Texture? Texture => picture as Texture;

    /// <summary>In pixels of the picture, counted from the lower left.</summary>
    public Rect Rect { get; }

    public Vector2 Pivot { get; }
    public Padding Border { get; }
    public float PixelsPerUnit { get; }

    /// <summary>Width and height in the world.</summary>
    public Vector2 Size => Rect.Size / PixelsPerUnit;

    /// <summary>The same, but these edges keep their width when it is stretched. In pixels.</summary>
    public Sprite WithBorder(Padding border) => new(picture, Rect, Pivot, border, PixelsPerUnit);

    /// <summary>The same as pixels: for a drawing that would take too long to be made while something moves. Whoever asks for it destroys it.</summary>
    public Sprite ToPixels(int width, int height)
    {
        using var surface = new PixelSurface(width, height);
        picture.Paint(surface.Canvas, Part, new SKSizeI(width, height));
        return new Sprite(new Texture(surface.ToImage(), Name));
    }

    /// <summary>A single white pixel, for anything that is to be stretched and tinted.</summary>
    public static Sprite White => white.Value;

    internal Picture Picture => picture;

    /// <summary>The same rectangle counted from the upper left.</summary>
    internal SKRectI Part { get; }
}
