using SkiaSharp;

namespace Quorzel.Engine;

/// <summary>Pictures of what the window shows.</summary>
public static class Snapshot
{
    /// <summary>The blur hides that it is made of a picture smaller by this.</summary>
    const int Shrink = 4;

    /// <summary>The screen as it is now, blurred, without one subtree: usually the popup that asks for it.</summary>
    /// <param name="color">Tints it.</param>
    /// <param name="without">What is left out.</param>
    /// <param name="radius">How far the blur spreads, in pixels.</param>
    public static Texture Blurred(SKColor color, SceneObject? without = null, float radius = 24)
    {
        using var sharp = Take(without);
        var size = new SKSizeI(Math.Max(1, sharp.Width / Shrink), Math.Max(1, sharp.Height / Shrink));
        using var small = new PixelSurface(size.Width, size.Height);
        PictureScaler.Paint(small.Canvas, sharp, new SKRectI(0, 0, sharp.Width, sharp.Height), size);
        using var image = small.ToImage();
        using var blurred = new PixelSurface(size.Width, size.Height);
        using var blur = SKImageFilter.CreateBlur(radius / Shrink / 2, radius / Shrink / 2, SKShaderTileMode.Clamp);
        using var tint = SKColorFilter.CreateBlendMode(color, SKBlendMode.Modulate);
        using var paint = new SKPaint { ImageFilter = blur, ColorFilter = tint };
        blurred.Canvas.DrawImage(image, 0, 0, SKSamplingOptions.Default, paint);
        using var soft = blurred.ToImage();
        using var whole = new PixelSurface(sharp.Width, sharp.Height);
        whole.Canvas.DrawImage(soft, new SKRect(0, 0, sharp.Width, sharp.Height), new SKSamplingOptions(SKFilterMode.Linear));
        return new Texture(whole.ToImage(), "Snapshot");
    }

    static SKImage Take(SceneObject? without)
    {
        var host = GameHost.Current;
        var size = host.Window.Size;
        using var surface = new PixelSurface(size.Width, size.Height);
        host.Renderer.Refresh(host.Window);
        host.Renderer.Paint(surface.Canvas, new SKRectI(0, 0, size.Width, size.Height), without.OrNull());
        return surface.ToImage();
    }
}
