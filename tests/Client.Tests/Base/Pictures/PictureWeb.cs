/*
 * Fakes a device for tests from a memory disk and a scripted network. Both belong to this object,
 * so each client opened by Start sees the files left by the clients before it.
 */
using SkiaSharp;

namespace Quorzel.Client.Tests.Pictures;

/// <summary>A device whose disk outlives the run, and a network with a picture at every address.</summary>
sealed class PictureWeb
{
    public static readonly byte[] Picture = Paint(6, 4);

    public PictureWeb()
    {
        // The lambda reads Answer at every request, so a test can swap the reply, or set it to
        // null, while a client is running.
        Web.Answer = _ => Answer;
        Platform = Platform.InMemory() with { Web = Web, Data = new DataFolder(Disk, "/data"), Keys = new DataFolder(Disk, "/keys") };
    }

    public MemoryDisk Disk { get; } = new();
    public ScriptedWeb Web { get; } = new();
    public Platform Platform { get; }
    public WebAnswer? Answer { get; set; } = new(200, Picture, []);

    public ClientHost Start() => new(Platform with { Window = new MemoryWindow(100, 100) });

    public static byte[] Paint(int width, int height)
    {
        using var surface = SKSurface.Create(new SKImageInfo(width, height));
        surface.Canvas.Clear(SKColors.Teal);
        using var png = surface.Snapshot().Encode(SKEncodedImageFormat.Png, 100);
        return png.ToArray();
    }
}
