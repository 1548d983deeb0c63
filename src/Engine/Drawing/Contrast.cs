using SkiaSharp;

namespace Quorzel.Engine;

/// <summary>How well a colour is read on another, from 1 to 21.</summary>
public static class Contrast
{
    /// <summary>What letters need.</summary>
    public const float Legible = 4.5f;

    const int Halvings = 12;

    public static float Between(SKColor one, SKColor other)
    {
        var (first, second) = (Luminance(one), Luminance(other));
        return (MathF.Max(first, second) + 0.05f) / (MathF.Min(first, second) + 0.05f);
    }

    /// <summary>The colour itself, or the nearest lighter or darker one of its hue that can be read there.</summary>
    public static SKColor LegibleOn(this SKColor color, SKColor ground)
    {
        if (Between(color, ground) >= Legible)
            return color;
        color.ToHsl(out var hue, out var saturation, out var tooNear);
        var enough = Between(SKColors.White, ground) > Between(SKColors.Black, ground) ? 100f : 0f;
        for (var i = 0; i < Halvings; i++)
        {
            var middle = (tooNear + enough) / 2;
            if (Between(SKColor.FromHsl(hue, saturation, middle), ground) >= Legible)
                enough = middle;
            else
                tooNear = middle;
        }
        return SKColor.FromHsl(hue, saturation, enough, color.Alpha);
    }

    static float Luminance(SKColor color) => 0.2126f * Linear(color.Red) + 0.7152f * Linear(color.Green) + 0.0722f * Linear(color.Blue);

    static float Linear(byte value)
    {
        var share = value / 255f;
        return share <= 0.04045f ? share / 12.92f : MathF.Pow((share + 0.055f) / 1.055f, 2.4f);
    }
}
