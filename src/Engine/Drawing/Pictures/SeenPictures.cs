using SkiaSharp;

namespace Quorzel.Engine;

/// <summary>Sprites as pixels of just the size they are seen at, made once.</summary>
sealed class SeenPictures : IDisposable
{
    /// <summary>Clear pixels around a picture that is drawn between pixels: its edge is then as soft as the rest.</summary>
    public const int Margin = 1;

    const long MostBytes = 160 << 20;
    const int LongestSide = 4096;

    readonly record struct Key(int Picture, SKRectI Part, int Width, int Height, int Margin, float Slicing = 0);

    readonly ImageStore<Key> images = new(MostBytes);

    /// <summary>The sprite in exactly so many pixels.</summary>
    public SKImage Exact(Sprite sprite, int width, int height)
    {
        if (sprite.Picture is Texture texture && width == texture.Width && height == texture.Height && sprite.Part.Size == new SKSizeI(width, height))
            return texture.Image;
        return For(sprite, width, height, 0);
    }

    /// <summary>
    /// The sprite in about so many pixels, with a margin. While the size is changing, the answer is one of a few
    /// that are used again on the way.
    /// </summary>
    public SKImage Soft(Sprite sprite, float width, float height, bool isSteady)
    {
        if (!isSteady)
        {
            var part = sprite.Part;
            var scale = Step(Math.Max(width / part.Width, height / part.Height));
            if (!sprite.Picture.IsSharpAtAnySize)
                scale = MathF.Min(scale, 1);
            (width, height) = (part.Width * scale, part.Height * scale);
        }
        return For(sprite, Side(width), Side(height), Margin);
    }

    /// <summary>The sprite stretched to a frame of so many pixels without its border, with a margin.</summary>
    /// <param name="sprite">A sprite with a border.</param>
    /// <param name="scale">Pixels in one of the border's.</param>
    /// <param name="width">Width of the frame.</param>
    /// <param name="height">Height of the frame.</param>
    public SKImage Sliced(Sprite sprite, float scale, float width, float height)
    {
        var key = new Key(sprite.Picture.Id, sprite.Part, Side(width), Side(height), Margin, scale);
        if (images.TryGet(key, out var known, sprite.Picture.Version))
            return known;
        var whole = new SKRect(0, 0, key.Width + 2 * Margin, key.Height + 2 * Margin);
        using var surface = PictureScaler.MakeSurface((int)whole.Width, (int)whole.Height);
        SpritePainter.DrawPatches(surface.Canvas, sprite, scale, whole, null);
        return images.Keep(key, surface.Snapshot(), sprite.Picture.Version);
    }

    /// <summary>The next of a few scales, not below the given one.</summary>
    public static float Step(float scale) => scale <= 0 ? 1 : MathF.Pow(2, MathF.Ceiling(MathF.Log2(scale) * 2 - 0.01f) / 2);

    public void Dispose() => images.Dispose();

    static int Side(float length) => Math.Clamp((int)MathF.Round(length), 1, LongestSide);

    SKImage For(Sprite sprite, int width, int height, int margin)
    {
        var picture = sprite.Picture;
        var key = new Key(picture.Id, sprite.Part, width, height, margin);
        if (images.TryGet(key, out var known, picture.Version))
            return known;
        using var surface = PictureScaler.MakeSurface(width + 2 * margin, height + 2 * margin);
        var canvas = surface.Canvas;
        canvas.Translate(margin, margin);
        canvas.ClipRect(new SKRect(0, 0, width, height));
        picture.Paint(canvas, sprite.Part, new SKSizeI(width, height));
        return images.Keep(key, surface.Snapshot(), picture.Version);
    }
}
