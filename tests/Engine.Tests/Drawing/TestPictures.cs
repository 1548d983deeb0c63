using SkiaSharp;

namespace Quorzel.Engine.Tests;

/// <summary>Pictures made on the spot, with a different look on each side.</summary>
static class TestPictures
{
    /// <summary>A card-like picture: a white field with a coloured rim and a black mark near the upper left.</summary>
    public static Sprite Card(int width, int height, SKColor rim, Padding border = default)
    {
        using var surface = SKSurface.Create(new SKImageInfo(width, height));
        var canvas = surface.Canvas;
        using var paint = new SKPaint { Color = rim, IsAntialias = true };
        canvas.DrawRoundRect(0, 0, width, height, width / 8f, width / 8f, paint);
        paint.Color = SKColors.White;
        canvas.DrawRoundRect(width / 10f, width / 10f, width * 0.8f, height - width * 0.2f, width / 12f, width / 12f, paint);
        paint.Color = SKColors.Black;
        canvas.DrawRect(width * 0.2f, width * 0.2f, width * 0.25f, width * 0.25f, paint);
        return new Sprite(new Texture(surface.Snapshot()), border: border, pixelsPerUnit: 1);
    }
}
