using SkiaSharp;

namespace Quorzel.Engine;

/// <summary>A window that exists only as a picture in memory, with its events raised by hand.</summary>
public sealed class MemoryWindow(int width = 1080, int height = 2340) : IWindow
{
    readonly List<WindowEvent> events = [];
    SKSurface surface = Make(width, height);
    SKSurface? unseen;
    SKSizeI? upright;

    public SKSizeI Size { get; private set; } = new(width, height);

    public float Scale { get; set; } = 1;
    public string CardName { get; set; } = "";

    public Rect SafeArea =>
        SafeMargins is { } margins
            ? new(margins.Left, margins.Bottom, Size.Width - margins.Left - margins.Right, Size.Height - margins.Top - margins.Bottom)
            : new(0, 0, Size.Width, Size.Height);

    /// <summary>What a notch or a system bar would cover, in pixels.</summary>
    public (int Left, int Top, int Right, int Bottom)? SafeMargins { get; set; }

    public string Clipboard { get; set; } = "";

    public byte[]? CopiedPicture { get; private set; }

    public void CopyPicture(byte[] png) => CopiedPicture = png;

    /// <summary>Where the input method was last asked to show itself.</summary>
    public Rect? TextInput { get; private set; }

    /// <summary>While nobody looks, all is drawn as ever, but no pixel painted, which takes most of a frame's time.</summary>
    public bool IsSeen
    {
        get;
        set
        {
            if (value && !field)
                Raise(new WindowEvent.Exposed());
            field = value;
        }
    } = true;

    /// <summary>Frames drawn so far.</summary>
    public int Presented { get; private set; }

    public void Raise(WindowEvent item) => events.Add(item);

    public void TakeEvents(List<WindowEvent> into)
    {
        into.AddRange(events);
        events.Clear();
    }

    public SKSurface BeginDraw() => IsSeen ? surface : unseen ??= SKSurface.CreateNull(Size.Width, Size.Height);

    public void Present(ReadOnlySpan<SKRectI> changed) => Presented++;

    public void Resize(SKSizeI size)
    {
        if (size == Size)
            return;
        Dispose();
        (surface, unseen) = (Make(size.Width, size.Height), null);
        Size = size;
        Raise(new WindowEvent.Reshaped());
    }

    public void Turn(bool isWide)
    {
        if (isWide && Size.Width < Size.Height && !IsFullScreen)
        {
            upright = Size;
            Resize(new(Size.Height, Size.Width));
        }
        else if (!isWide && upright is { } before)
        {
            upright = null;
            Resize(before);
        }
    }

    public bool IsFullScreen { get; set; }

    public void SetTextInput(Rect? cursor) => TextInput = cursor;

    /// <summary>Writes what the window shows.</summary>
    public void SavePng(string path)
    {
        if (Path.GetDirectoryName(path) is { Length: > 0 } folder)
            Directory.CreateDirectory(folder);
        using var image = Seen.Snapshot();
        using var data = image.Encode(SKEncodedImageFormat.Png, 100);
        using var file = File.Create(path);
        data.SaveTo(file);
    }

    /// <summary>What the window shows, row by row from the top.</summary>
    public byte[] CopyPixels()
    {
        using var pixels = Seen.PeekPixels();
        return pixels.GetPixelSpan<byte>().ToArray();
    }

    public SKColor PixelAt(int x, int y)
    {
        using var image = Seen.Snapshot();
        using var pixels = image.PeekPixels();
        return pixels.GetPixelColor(x, y);
    }

    public void Dispose()
    {
        surface.Dispose();
        unseen?.Dispose();
    }

    SKSurface Seen => IsSeen ? surface : throw new InvalidOperationException("Nobody sees this window");

    static SKSurface Make(int width, int height) =>
        SKSurface.Create(new SKImageInfo(width, height, SKImageInfo.PlatformColorType, SKAlphaType.Premul));
}
