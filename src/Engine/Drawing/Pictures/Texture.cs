using SkiaSharp;

namespace Quorzel.Engine;

public enum TextureFormat
{
    Rgba32,
    Rgb24,
    Alpha8,
}

/// <summary>A picture of pixels, which can always be read back. Raw pixels come row by row, the lowest row first.</summary>
public sealed class Texture : Picture
{
    /// <summary>Decoded ones may claim no more: a file of some kilobytes can unfold into gigabytes.</summary>
    const long MostPixels = 12_000_000;

    /// <summary>Bytes beyond which the collector is told of a picture: for usual ones it would look about too often.</summary>
    const long Large = 4 << 20;

    byte[]? raw;
    SKImage? image;
    OutsideMemory? pixels;

    public Texture(int width, int height, TextureFormat format = TextureFormat.Rgba32)
    {
        (Width, Height, Format) = (width, height, format);
        raw = new byte[width * height * BytesPerPixel];
    }

    public Texture(SKImage image, string name = "")
        : base(name)
    {
        (Width, Height) = (image.Width, image.Height);
        Take(image);
    }

    /// <summary>From raw pixels, of which no second copy stays in memory.</summary>
    public static Texture FromPixels(int width, int height, TextureFormat format, ReadOnlySpan<byte> pixels)
    {
        Check(pixels, width * height * BytesIn(format));
        return new(FromRaw(pixels, width, height, format));
    }

    public override int Width { get; }
    public override int Height { get; }
    public TextureFormat Format { get; }

    public SKImage Image => image ?? Take(FromRaw(raw, Width, Height, Format));

    /// <summary>Changes again and again, so that no scaled copy of it is worth keeping.</summary>
    internal bool IsLive => Version > 1;

    internal override bool IsSharpAtAnySize => false;

    int BytesPerPixel => BytesIn(Format);

    static int BytesIn(TextureFormat format) =>
        format switch
        {
            TextureFormat.Rgba32 => 4,
            TextureFormat.Rgb24 => 3,
            _ => 1,
        };

    /// <summary>Decodes a PNG, JPEG or WebP file; none if it is no such picture, or far too large.</summary>
    public static Texture? Decode(ReadOnlySpan<byte> file, string name = "")
    {
        using var data = SKData.CreateCopy(file);
        return Decode(data, name);
    }

    internal static Texture? Decode(SKData data, string name = "")
    {
        using var header = SKCodec.Create(data);
        if (header is null || (long)header.Info.Width * header.Info.Height > MostPixels)
            return null;
        using var lazy = SKImage.FromEncodedData(data);
        return lazy?.ToRasterImage(true) is { } image ? new Texture(image, name) : null;
    }

    public byte[] GetPixels() => (byte[]?)raw?.Clone() ?? ToRaw();

    public void SetPixels(ReadOnlySpan<byte> pixels)
    {
        Check(pixels, Width * Height * BytesPerPixel);
        raw = pixels.ToArray();
        LetGo();
        Version++;
        GameHost.MarkChanged();
    }

    static void Check(ReadOnlySpan<byte> pixels, int expected)
    {
        if (pixels.Length != expected)
            throw new ArgumentException($"{expected} bytes expected, {pixels.Length} given");
    }

    internal override void Paint(SKCanvas canvas, SKRectI part, SKSizeI size) => PictureScaler.Paint(canvas, Image, part, size);

    internal override void Die()
    {
        base.Die();
        LetGo();
        raw = null;
    }

    SKImage Take(SKImage made)
    {
        if (made.Info.BytesSize64 > Large)
            pixels = new OutsideMemory(made.Info.BytesSize64);
        return image = made;
    }

    void LetGo()
    {
        image?.Dispose();
        pixels?.Dispose();
        (image, pixels) = (null, null);
    }

    /// <summary>Turned round and brought into the window's format on the way, without another copy.</summary>
    static unsafe SKImage FromRaw(ReadOnlySpan<byte> raw, int width, int height, TextureFormat format)
    {
        // Alpha is kept as white of that strength, which is already multiplied.
        var alpha = format switch
        {
            TextureFormat.Rgba32 => SKAlphaType.Unpremul,
            TextureFormat.Rgb24 => SKAlphaType.Opaque,
            _ => SKAlphaType.Premul,
        };
        fixed (byte* first = format == TextureFormat.Rgba32 ? raw : ToRgba(raw, width * height, format))
        {
            var info = new SKImageInfo(width, height, SKColorType.Rgba8888, alpha);
            using var pixels = new SKPixmap(info, (nint)first, info.RowBytes);
            using var lowestFirst = SKImage.FromPixels(pixels);
            using var surface = new PixelSurface(width, height);
            surface.Canvas.Scale(1, -1, 0, height / 2f);
            surface.Canvas.DrawImage(lowestFirst, 0, 0, SKSamplingOptions.Default);
            return surface.ToImage();
        }
    }

    static byte[] ToRgba(ReadOnlySpan<byte> raw, int count, TextureFormat format)
    {
        var rgba = new byte[count * 4];
        for (var i = 0; i < count; i++)
        {
            var pixel = rgba.AsSpan(i * 4, 4);
            if (format == TextureFormat.Alpha8)
            {
                pixel.Fill(raw[i]);
                continue;
            }
            raw.Slice(i * 3, 3).CopyTo(pixel);
            pixel[3] = 255;
        }
        return rgba;
    }

    byte[] ToRaw()
    {
        // A picture that has its pixels only as an image has four bytes for each.
        var rgba = new byte[Width * Height * 4];
        var line = new SKImageInfo(Width, 1, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        unsafe
        {
            fixed (byte* target = rgba)
            {
                for (var y = 0; y < Height; y++)
                    image!.ReadPixels(line, (nint)(target + (long)(Height - 1 - y) * Width * 4), line.RowBytes, 0, y);
            }
        }
        return rgba;
    }
}
