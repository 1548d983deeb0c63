using System.Runtime.InteropServices;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Quorzel.Engine;

/// <summary>Draws with the graphics card into a picture of its own: a window's back buffer forgets the last frame.</summary>
sealed unsafe class GpuPresenter : IPresenter
{
    const uint Rgba8 = 0x8058;
    const uint RendererName = 0x1F01;

    static readonly string[] softwareRenderers = ["llvmpipe", "softpipe", "SwiftShader", "Software Rasterizer"];

    readonly SDL_Window* window;
    readonly SDL_GLContextState* context;
    readonly GRContext skia;
    SKSurface? surface;
    SKSurface? screen;

    GpuPresenter(SDL_Window* window, SDL_GLContextState* context, GRContext skia)
    {
        this.window = window;
        this.context = context;
        this.skia = skia;
    }

    public string CardName { get; } = Renderer();

    public SKSurface Surface => surface!;

    /// <summary>None when there is no graphics card, with the reason.</summary>
    public static GpuPresenter? TryCreate(SDL_Window* window, out string reason)
    {
        var context = SDL_GL_CreateContext(window);
        if (context is null)
        {
            reason = SDL_GetError() ?? "no OpenGL";
            return null;
        }
        SDL_GL_SetSwapInterval(0);
        reason = Renderer();
        var skia = softwareRenderers.Any(reason.Contains) ? null : MakeSkia();
        if (skia is not null)
            return new GpuPresenter(window, context, skia);
        SDL_GL_DestroyContext(context);
        return null;
    }

    public void Resize(SKSizeI size)
    {
        surface?.Dispose();
        screen?.Dispose();
        surface = SKSurface.Create(skia, false, new SKImageInfo(size.Width, size.Height, SKColorType.Rgba8888, SKAlphaType.Premul))
            ?? throw new InvalidOperationException($"The graphics card gives no picture of {size.Width} × {size.Height}");
        using var target = new GRBackendRenderTarget(size.Width, size.Height, 0, 8, new GRGlFramebufferInfo(0, Rgba8));
        screen = SKSurface.Create(skia, target, GRSurfaceOrigin.BottomLeft, SKColorType.Rgba8888);
    }

    public void Present(ReadOnlySpan<SKRectI> changed)
    {
        using var paint = new SKPaint { BlendMode = SKBlendMode.Src };
        screen!.Canvas.DrawSurface(surface, 0, 0, paint);
        skia.Flush();
        SDL_GL_SwapWindow(window);
    }

    public void Dispose()
    {
        surface?.Dispose();
        screen?.Dispose();
        skia.Dispose();
        SDL_GL_DestroyContext(context);
    }

    static GRContext? MakeSkia()
    {
        var gl = GRGlInterface.Create();
        return gl is null ? null : GRContext.CreateGl(gl);
    }

    static string Renderer()
    {
        var getString = (delegate* unmanaged<uint, nint>)SDL_GL_GetProcAddress("glGetString");
        return getString is null ? "Software Rasterizer" : Marshal.PtrToStringUTF8(getString(RendererName)) ?? "";
    }
}
