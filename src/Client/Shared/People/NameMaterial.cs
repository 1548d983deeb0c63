using SkiaSharp;

namespace Quorzel;

/// <summary>How the letters of a name are painted, whatever their colour.</summary>
/// <param name="Face">Multiplied with the colour.</param>
/// <param name="Outline">Keeps the letters apart from what they are written on.</param>
public sealed record NameMaterial(SKColor Face, SKColor Outline = default)
{
    const float OutlineWidth = 2;

    static readonly SKColor white = SKColors.White,
        black = new(0xFF1D1D1D);

    /// <summary>By the numbers that the name's rules use.</summary>
    public static readonly NameMaterial[] All =
    [
        new(white),
        new(black, white),
        new(black),
        new(white),
        new(white, black),
        new(white, white),
        new(white, black.WithAlpha(120)),
        new(white, black),
    ];

    public void Paint(TextLabel label, SKColor color)
    {
        label.Color = new(
            (byte)(color.Red * Face.Red / 255),
            (byte)(color.Green * Face.Green / 255),
            (byte)(color.Blue * Face.Blue / 255),
            color.Alpha
        );
        label.OutlineColor = Outline;
        label.OutlineWidth = Outline.Alpha > 0 ? OutlineWidth : 0;
    }
}
