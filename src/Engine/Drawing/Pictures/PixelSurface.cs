using SkiaSharp;

namespace Quorzel.Engine;

/// <summary>Where a picture is painted, which then takes the pixels as they are.</summary>
sealed unsafe class PixelSurface : IDisposable
{
    static readonly SKImageRasterReleaseDelegate giveBack = static (place, size) => PixelMemory.GiveBack(place, (long)size!);

    readonly SKImageInfo info;
    readonly SKSurface surface;
    readonly long size;
    nint place;

    public PixelSurface(int width, int height)
    {
        info = new SKImageInfo(width, height, SKImageInfo.PlatformColorType, SKAlphaType.Premul);
        size = info.BytesSize64;
        place = PixelMemory.Take(ref size);
        surface = SKSurface.Create(info, place, info.RowBytes)
            ?? throw new InvalidOperationException($"No memory for a picture of {width} × {height}");
    }

    public SKCanvas Canvas => surface.Canvas;

    /// <summary>Row by row, also for whoever paints without the canvas.</summary>
    public Span<uint> Pixels => new((void*)place, info.Width * info.Height);

    public int Width => info.Width;
    public int Height => info.Height;

    /// <summary>Nothing can be painted after it.</summary>
    public SKImage ToImage()
    {
        using var pixels = new SKPixmap(info, place, info.RowBytes);
        var image = SKImage.FromPixels(pixels, giveBack, size);
        place = 0;
        return image;
    }

    public void Dispose()
    {
        surface.Dispose();
        if (place != 0)
            PixelMemory.GiveBack(place, size);
        place = 0;
    }
}
