using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Quorzel.Engine;

/// <summary>A real window of the desktop.</summary>
public sealed unsafe partial class DesktopWindow : IWindow
{
    /// <summary>Wider than any screen. Some window managers take 0, which stands for none, as a limit.</summary>
    const float WidestAspect = 10;

    readonly SDL_Window* window;
    readonly IPresenter presenter;
    bool takesText;

    /// <param name="title">Shown in the title bar.</param>
    /// <param name="shape">Width to height; the window is made as large as the screen comfortably allows, and never becomes narrower.</param>
    /// <param name="place">Where it was last, in points; ignored when it lies off every screen.</param>
    public DesktopWindow(string title, SKSizeI shape, SKRectI? place = null)
    {
        SDL_SetHint("SDL_TOUCH_MOUSE_EVENTS", "0");
        SDL_SetHint("SDL_IME_IMPLEMENTED_UI", "composition");
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO))
            throw new NoDisplayException(SDL_GetError() ?? "unknown");

        var wanted = place is { } known && IsOnScreen(known) ? known : Fit(shape);
        window = Open(title, wanted, SDL_WindowFlags.SDL_WINDOW_OPENGL);
        string reason;
        GpuPresenter? gpu = null;
        if (window is null)
            reason = SDL_GetError() ?? "no OpenGL";
        else
            gpu = GpuPresenter.TryCreate(window, out reason);
        if (gpu is null)
        {
            Log.WarnOnce($"Drawing without a graphics card ({reason})");
            if (window is not null)
                SDL_DestroyWindow(window);
            window = Open(title, wanted, 0);
            if (window is null)
                throw new NoDisplayException(SDL_GetError() ?? "unknown");
        }
        presenter = gpu is null ? new SoftwarePresenter(window) : gpu;
        // What is laid out for the shape would be cut in a narrower window.
        SDL_SetWindowAspectRatio(window, (float)shape.Width / shape.Height, WidestAspect);
        SDL_SetWindowPosition(window, wanted.Left, wanted.Top);
        // Until it can be drawn on, a window may go and come again, which is no pause of the application.
        if (gpu is null)
            SDL_GetWindowSurface(window);
        SDL_FlushEvents((uint)SDL_EventType.SDL_EVENT_WINDOW_FIRST, (uint)SDL_EventType.SDL_EVENT_WINDOW_LAST);
        MeasurePixels();
    }

    public SKSizeI Size { get; private set; }

    public float Scale => Math.Max(0.1f, SDL_GetWindowDisplayScale(window));

    public Rect SafeArea
    {
        get
        {
            SDL_Rect area;
            if (!SDL_GetWindowSafeArea(window, &area) || area.w <= 0 || area.h <= 0)
                return new(0, 0, Size.Width, Size.Height);
            var density = PixelDensity;
            return new(area.x * density, Size.Height - (area.y + area.h) * density, area.w * density, area.h * density);
        }
    }

    /// <summary>Place and size in points, to open the next window there.</summary>
    public SKRectI Place
    {
        get
        {
            int x, y, width, height;
            SDL_GetWindowPosition(window, &x, &y);
            SDL_GetWindowSize(window, &width, &height);
            return SKRectI.Create(x, y, width, height);
        }
    }

    public string Clipboard
    {
        get => SDL_GetClipboardText() ?? "";
        set => SDL_SetClipboardText(value);
    }

    float PixelDensity => SDL_GetWindowPixelDensity(window) is > 0 and var density ? density : 1;

    public SKSurface BeginDraw() => presenter.Surface;

    public void Present() => presenter.Present();

    public void Resize(SKSizeI size) =>
        SDL_SetWindowSize(window, (int)(size.Width / PixelDensity), (int)(size.Height / PixelDensity));

    /// <summary>Brings it before all others.</summary>
    public void ComeForward() => SDL_RaiseWindow(window);

    public void SetTextInput(Rect? cursor)
    {
        if (cursor is { } rect)
        {
            var density = PixelDensity;
            var area = new SDL_Rect
            {
                x = (int)(rect.Min.X / density), y = (int)((Size.Height - rect.Max.Y) / density),
                w = (int)(rect.Width / density), h = (int)(rect.Height / density),
            };
            SDL_SetTextInputArea(window, &area, 0);
        }
        if (takesText == cursor.HasValue)
            return;
        takesText = cursor.HasValue;
        if (takesText)
            SDL_StartTextInput(window);
        else
            SDL_StopTextInput(window);
    }

    public void Dispose()
    {
        presenter.Dispose();
        SDL_DestroyWindow(window);
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO);
    }

    void MeasurePixels()
    {
        int width, height;
        SDL_GetWindowSizeInPixels(window, &width, &height);
        var size = new SKSizeI(Math.Max(1, width), Math.Max(1, height));
        if (size == Size)
            return;
        Size = size;
        presenter.Resize(size);
    }

    static SDL_Window* Open(string title, SKRectI place, SDL_WindowFlags flags) =>
        SDL_CreateWindow(title, place.Width, place.Height, flags | SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY);

    static SKRectI Fit(SKSizeI shape)
    {
        SDL_Rect screen;
        if (!SDL_GetDisplayUsableBounds(SDL_GetPrimaryDisplay(), &screen))
            return SKRectI.Create(100, 100, 540, 1170);
        // A title bar and a little air stay free.
        var scale = Math.Min(screen.w * 0.95f / shape.Width, (screen.h - 60) * 0.95f / shape.Height);
        var size = new SKSizeI((int)MathF.Ceiling(shape.Width * scale), (int)(shape.Height * scale));
        return SKRectI.Create(screen.x + (screen.w - size.Width) / 2, screen.y + (screen.h - size.Height) / 2, size.Width, size.Height);
    }

    static bool IsOnScreen(SKRectI place)
    {
        var middle = new SDL_Point { x = place.MidX, y = place.Top + 10 };
        var display = SDL_GetDisplayForPoint(&middle);
        SDL_Rect screen;
        return place is { Width: >= 200, Height: >= 200 } && SDL_GetDisplayBounds(display, &screen)
            && middle.x >= screen.x && middle.x < screen.x + screen.w && middle.y >= screen.y && middle.y < screen.y + screen.h;
    }
}
