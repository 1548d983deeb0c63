using SkiaSharp;

namespace Quorzel.Engine;

/// <param name="Content">Empty if it cannot be read, or is far too large for a picture.</param>
public sealed record PickedFile(string Path, byte[] Content)
{
    const long MostPixels = 110_000_000;
    const int LongestSide = 2048;

    /// <summary>The photo as it was held, and no finer than a screen can show; none if it is no picture.</summary>
    public async Task<Texture?> Decode() => await Task.Run(Shrink) is { } image ? new Texture(image, "") : null;

    SKImage? Shrink()
    {
        using var data = SKData.CreateCopy(Content);
        using var header = SKCodec.Create(data);
        if (header is null || (long)header.Info.Width * header.Info.Height > MostPixels)
            return null;
        using var photo = SKImage.FromEncodedData(data);
        if (photo is null)
            return null;
        var scale = Math.Min(1, LongestSide / (float)Math.Max(photo.Width, photo.Height));
        using var surface = new PixelSurface(Math.Max(1, (int)(photo.Width * scale)), Math.Max(1, (int)(photo.Height * scale)));
        surface.Canvas.DrawImage(photo, surface.Canvas.DeviceClipBounds, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        return surface.ToImage();
    }
}
