using SkiaSharp;

namespace Quorzel.Engine;

/// <summary>Sprites as pixels of just the size they are seen at, made once.</summary>
sealed class SeenPictures : IDisposable
{
    /// <summary>Clear pixels around a picture that is drawn between pixels: its edge is then as soft as the rest.</summary>
    public const int Margin = 1;

    const long MostBytes = 160 << 20;
    const int Rest = 600;

    /// <summary>A picture that is seen larger, mostly outside the window, is stretched from this size.</summary>
    public const int LongestSide = 4096;

    readonly record struct Key(int Picture, SKRectI Part, int Width, int Height, int Margin, float Border, SKColor? Tint);

    /// <summary>One after the other: the main thread needs its core.</summary>
    static readonly TaskScheduler oneByOne = new ConcurrentExclusiveSchedulerPair().ExclusiveScheduler;

    readonly ImageStore<Key> images = new(MostBytes, Rest);
    readonly Dictionary<Key, Task<ReadyPicture>> underWay = [];

    /// <summary>The sprite in exactly so many pixels.</summary>
    /// <param name="sprite">The sprite.</param>
    /// <param name="width">In pixels.</param>
    /// <param name="height">In pixels.</param>
    /// <param name="border">The scale that the sprite's border keeps while the middle is stretched; 0 stretches it all.</param>
    /// <param name="tint">Given where the same one will be asked for again: to colour pixels takes ten times as long as to lay them down.</param>
    public ReadyPicture Exact(Sprite sprite, int width, int height, float border = 0, SKColor? tint = null)
    {
        if (
            tint is null
            && sprite.Picture is Texture texture
            && sprite.Part == new SKRectI(0, 0, width, height)
            && texture.Width == width
            && texture.Height == height
        )
            return new(texture.Image);
        return For(sprite, width, height, 0, border, tint);
    }

    /// <summary>
    /// The sprite in about so many pixels, with a margin. While the size is changing, the answer is one of a few
    /// that are used again on the way.
    /// </summary>
    public ReadyPicture Soft(Sprite sprite, float width, float height, bool isSteady, float border = 0, SKColor? tint = null)
    {
        if (!isSteady && border == 0)
        {
            var part = sprite.Part;
            var scale = Step(Math.Max(width / part.Width, height / part.Height));
            if (!sprite.Picture.IsSharpAtAnySize)
                scale = MathF.Min(scale, 1);
            (width, height) = (part.Width * scale, part.Height * scale);
        }
        return For(sprite, Side(width), Side(height), Margin, border, tint);
    }

    /// <summary>The next of a few scales. While something grows, nobody sees that it is stretched by a seventh.</summary>
    public static float Step(float scale) => scale <= 0 ? 1 : MathF.Pow(2, MathF.Ceiling(MathF.Log2(scale) * 2 - 0.4f) / 2);

    /// <summary>Begins to paint a drawing beside the main thread, in as many pixels as it will soon be seen at.</summary>
    public void Prepare(Sprite sprite, int width, int height)
    {
        Prepare(sprite, width, height, 0);
        Prepare(sprite, width, height, Margin);
    }

    async void Prepare(Sprite sprite, int width, int height, int margin)
    {
        var key = new Key(sprite.Picture.Id, sprite.Part, width, height, margin, 0, null);
        if (sprite.Picture is not SvgPicture drawing || underWay.ContainsKey(key) || images.TryGet(key, drawing, out _))
            return;
        var part = sprite.Part;
        var copy = drawing.Share();
        var task = underWay[key] = Task.Factory.StartNew(
            () =>
            {
                using (copy)
                using (var surface = new PixelSurface(width + 2 * margin, height + 2 * margin))
                {
                    surface.Canvas.Translate(margin, margin);
                    surface.Canvas.ClipRect(new SKRect(0, 0, width, height));
                    SvgPicture.Paint(surface.Canvas, copy, part, new SKSizeI(width, height));
                    return ReadyPicture.Of(surface);
                }
            },
            CancellationToken.None,
            TaskCreationOptions.None,
            oneByOne
        );
        await task;
        Take(key, drawing);
    }

    /// <summary>Whoever needs it before it is ready waits for the rest.</summary>
    bool Take(Key key, Picture origin)
    {
        if (!underWay.Remove(key, out var task))
            return false;
        images.Keep(key, origin, task.GetAwaiter().GetResult());
        return true;
    }

    /// <summary>To be called for each picture of the window: lets go of what is no longer seen.</summary>
    public void Age() => images.Age();

    public void ForgetOrphans() => images.ForgetOrphans();

    public void Dispose() => images.Dispose();

    public static int Side(float length) => Math.Clamp((int)MathF.Round(length), 1, LongestSide);

    ReadyPicture For(Sprite sprite, int width, int height, int margin, float border, SKColor? tint = null)
    {
        var picture = sprite.Picture;
        var key = new Key(picture.Id, sprite.Part, width, height, margin, border, tint);
        if (images.TryGet(key, picture, out var known))
            return known;
        if (Take(key, picture))
            return For(sprite, width, height, margin, border, tint);
        var plain = tint is null ? default : For(sprite, width, height, margin, border);
        using var surface = new PixelSurface(width + 2 * margin, height + 2 * margin);
        var canvas = surface.Canvas;
        if (tint is { } color)
        {
            plain.Lay(canvas, 0, 0, SKSamplingOptions.Default, Tint.For(color));
            return images.Keep(key, picture, ReadyPicture.Of(surface));
        }
        var exact = key with { Margin = 0 };
        if (margin > 0 && (images.TryGet(exact, picture, out plain) || (Take(exact, picture) && images.TryGet(exact, picture, out plain))))
        {
            plain.Lay(canvas, margin, margin, SKSamplingOptions.Default, Tint.For(SKColors.White));
            return images.Keep(key, picture, ReadyPicture.Of(surface));
        }
        canvas.Translate(margin, margin);
        canvas.ClipRect(new SKRect(0, 0, width, height));
        if (border > 0)
            PaintSliced(canvas, sprite, border, width, height);
        else
            picture.Paint(canvas, sprite.Part, new SKSizeI(width, height));
        return images.Keep(key, picture, ReadyPicture.Of(surface));
    }

    void PaintSliced(SKCanvas canvas, Sprite sprite, float scale, int width, int height)
    {
        var whole = Exact(sprite, Math.Max(2, Side(sprite.Part.Width * scale)), Math.Max(2, Side(sprite.Part.Height * scale))).Image;
        var border = sprite.Border;
        var (across, down) = ((float)whole.Width / sprite.Part.Width, (float)whole.Height / sprite.Part.Height);
        var left = Math.Clamp((int)MathF.Round(border.Left * across), 0, whole.Width - 1);
        var top = Math.Clamp((int)MathF.Round(border.Top * down), 0, whole.Height - 1);
        var right = Math.Clamp(whole.Width - (int)MathF.Round(border.Right * across), left + 1, whole.Width);
        var bottom = Math.Clamp(whole.Height - (int)MathF.Round(border.Bottom * down), top + 1, whole.Height);
        canvas.DrawImageNinePatch(whole, new SKRectI(left, top, right, bottom), new SKRect(0, 0, width, height), SKFilterMode.Linear, null);
    }
}
