using SkiaSharp;

namespace Quorzel.Engine;

/// <summary>Paints of a colour, made once.</summary>
static class Tint
{
    const int Most = 256;

    static readonly SKPaint paint = new();
    static readonly SKPaint plain = new() { IsAntialias = true };
    static readonly Dictionary<SKColor, SKColorFilter> filters = [];
    static readonly SKPaint layer = new();
    static SKColor current = SKColors.White;
    static SKColorF layerFactor = new(1, 1, 1);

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

    /// <summary>Multiplies all that is drawn into a layer with a colour whose parts may lie above 1; the alpha is left out.</summary>
    public static SKPaint Layer(SKColorF factor)
    {
        if (factor == layerFactor)
            return layer;
        layerFactor = factor;
        layer.ColorFilter = SKColorFilter.CreateColorMatrix([
            factor.Red,
            0,
            0,
            0,
            0,
            0,
            factor.Green,
            0,
            0,
            0,
            0,
            0,
            factor.Blue,
            0,
            0,
            0,
            0,
            0,
            1,
            0,
        ]);
        return layer;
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
