/*
 * Opens the image cropper on a landscape drawn in code, with a callback that ignores what it is
 * given.
 */
using Quorzel.Look;
using SkiaSharp;

[assembly: Samples<CropSamples>]

namespace Quorzel.Look;

sealed class CropSamples : ISamples
{
    public static Dictionary<string, Action> All =>
        new() { ["image_cropper"] = static () => new ImageCropController().Crop(Landscape(), static (_, _) => { }) };

    static Texture Landscape()
    {
        using var surface = SKSurface.Create(new SKImageInfo(1200, 800));
        surface.Canvas.Clear(SKColors.SteelBlue);
        using var paint = new SKPaint { IsAntialias = true, Color = SKColors.Gold };
        surface.Canvas.DrawCircle(420, 300, 110, paint);
        paint.Color = SKColors.SeaGreen;
        // Centred at y 850 with a vertical radius of 300, so only the part from 550 to 800 shows.
        surface.Canvas.DrawOval(600, 850, 800, 300, paint);
        return new Texture(surface.Snapshot());
    }
}
