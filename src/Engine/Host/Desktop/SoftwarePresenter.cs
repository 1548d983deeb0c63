using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Quorzel.Engine;

/// <summary>Draws into memory and copies that to the window.</summary>
sealed unsafe class SoftwarePresenter(SDL_Window* window) : IPresenter
{
    SKSurface? surface;
    SKSizeI size;

    public SKSurface Surface => surface!;

    public void Resize(SKSizeI newSize)
    {
        size = newSize;
        surface?.Dispose();
        surface = SKSurface.Create(new SKImageInfo(size.Width, size.Height, SKColorType.Bgra8888, SKAlphaType.Premul));
    }

    public void Present()
    {
        // The window's own surface goes when it is resized, so it is asked for each time.
        var target = SDL_GetWindowSurface(window);
        // SDL misses a resize that comes while the window opens.
        if (target is not null && (target->w != size.Width || target->h != size.Height) && SDL_DestroyWindowSurface(window))
            target = SDL_GetWindowSurface(window);
        if (target is null)
            return;
        // While the window changes its size, both differ for a moment.
        using var pixels = surface!.PeekPixels();
        SDL_ConvertPixels(Math.Min(size.Width, target->w), Math.Min(size.Height, target->h), SDL_PixelFormat.SDL_PIXELFORMAT_ARGB8888, pixels.GetPixels(), pixels.RowBytes,
            target->format, target->pixels, target->pitch);
        SDL_UpdateWindowSurface(window);
    }

    public void Dispose() => surface?.Dispose();
}
