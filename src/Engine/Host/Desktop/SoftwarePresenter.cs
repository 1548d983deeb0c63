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
        // The window's own surface goes when it is resized, so it is asked for each time. SDL misses a resize while the window opens.
        var target = SDL_GetWindowSurface(window);
        if (!Fits(target) && SDL_DestroyWindowSurface(window))
            target = SDL_GetWindowSurface(window);
        if (!Fits(target))
            return;
        using var pixels = surface!.PeekPixels();
        SDL_ConvertPixels(size.Width, size.Height, SDL_PixelFormat.SDL_PIXELFORMAT_ARGB8888, pixels.GetPixels(), pixels.RowBytes,
            target->format, target->pixels, target->pitch);
        SDL_UpdateWindowSurface(window);
    }

    bool Fits(SDL_Surface* target) => target is not null && target->w == size.Width && target->h == size.Height;

    public void Dispose() => surface?.Dispose();
}
