using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Quorzel.Engine;

/// <summary>Draws straight into the window's memory, and shows only what has changed.</summary>
sealed unsafe class SoftwarePresenter : IPresenter
{
    readonly SDL_Window* window;
    SKSurface? surface;
    SDL_Surface* target;
    (nint Pixels, int Width, int Height, int Pitch) memory;
    bool isDirect;
    SKSizeI size;

    public SoftwarePresenter(SDL_Window* window)
    {
        this.window = window;
        // Otherwise the window would be a texture of OpenGL, whose software drawing costs more than ours.
        if (SDL_GetCurrentVideoDriver() == "x11")
            SDL_SetHint(SDL_HINT_FRAMEBUFFER_ACCELERATION, "0");
        target = SDL_GetWindowSurface(window);
    }

    public SKSurface Surface
    {
        get
        {
            // The window's memory is another after each resize. A smaller one may lie at the same place.
            var now = Target();
            var found = now is null ? default : (now->pixels, now->w, now->h, now->pitch);
            if (surface is not null && now == target && found == memory)
                return surface;
            surface?.Dispose();
            target = now;
            memory = found;
            surface = Wrap() ?? SKSurface.Create(new SKImageInfo(size.Width, size.Height, SKColorType.Bgra8888, SKAlphaType.Premul));
            return surface;
        }
    }

    public void Resize(SKSizeI newSize)
    {
        size = newSize;
        surface?.Dispose();
        surface = null;
    }

    public void Present(ReadOnlySpan<SKRectI> changed)
    {
        if (target is null)
            return;
        if (!isDirect)
        {
            using var drawn = surface!.PeekPixels();
            SDL_ConvertPixels(
                Math.Min(size.Width, target->w),
                Math.Min(size.Height, target->h),
                SDL_PixelFormat.SDL_PIXELFORMAT_ARGB8888,
                drawn.GetPixels(),
                drawn.RowBytes,
                target->format,
                target->pixels,
                target->pitch
            );
        }
        Span<SDL_Rect> rects = stackalloc SDL_Rect[changed.Length];
        for (var i = 0; i < changed.Length; i++)
            rects[i] = new SDL_Rect
            {
                x = changed[i].Left,
                y = changed[i].Top,
                w = changed[i].Width,
                h = changed[i].Height,
            };
        fixed (SDL_Rect* first = rects)
            SDL_UpdateWindowSurfaceRects(window, first, rects.Length);
    }

    public void Dispose() => surface?.Dispose();

    SDL_Surface* Target()
    {
        var found = SDL_GetWindowSurface(window);
        // SDL misses a resize that comes while the window opens.
        return found is not null && (found->w != size.Width || found->h != size.Height) && SDL_DestroyWindowSurface(window)
            ? SDL_GetWindowSurface(window)
            : found;
    }

    /// <summary>None where the screen has pixels of a kind that only SDL can write.</summary>
    SKSurface? Wrap()
    {
        var format = target is null
            ? SKColorType.Unknown
            : target->format switch
            {
                SDL_PixelFormat.SDL_PIXELFORMAT_XRGB8888 or SDL_PixelFormat.SDL_PIXELFORMAT_ARGB8888 => SKColorType.Bgra8888,
                SDL_PixelFormat.SDL_PIXELFORMAT_XBGR8888 or SDL_PixelFormat.SDL_PIXELFORMAT_ABGR8888 => SKColorType.Rgba8888,
                _ => SKColorType.Unknown,
            };
        isDirect = format != SKColorType.Unknown;
        return isDirect
            ? SKSurface.Create(new SKImageInfo(target->w, target->h, format, SKAlphaType.Premul), memory.Pixels, target->pitch)
            : null;
    }
}
