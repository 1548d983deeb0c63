using SkiaSharp;

namespace Quorzel.Engine;

/// <summary>Paints of a colour, made once.</summary>
static class Tint
{
    const int Most = 256;

    static readonly SKPaint paint = new();
    static readonly SKPaint plain = new();
    static readonly Dictionary<SKColor, SKColorFilter> filters = [];
    static SKColor current = SKColors.Black;

    /// <summary>The paint for pictures, which white leaves as they are. To be used before the next call.</summary>
    public static SKPaint For(SKColor color)
    {
        if (color == current)
            return paint;
        current = color;
        paint.Color = SKColors.White.WithAlpha(color.Alpha);
        paint.ColorFilter = Filter(color.WithAlpha(255));
        return paint;
    }

    /// <summary>The paint for shapes. To be used before the next call.</summary>
    public static SKPaint Plain(SKColor color)
    {
        plain.Color = color;
        return plain;
    }

    static SKColorFilter? Filter(SKColor color)
    {
        if (color == SKColors.White)
            return null;
        if (filters.TryGetValue(color, out var known))
            return known;
        if (filters.Count == Most)
            filters.Clear();
        return filters[color] = SKColorFilter.CreateBlendMode(color, SKBlendMode.Modulate);
    }
}
