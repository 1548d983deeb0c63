using System.Numerics;
using SkiaSharp;

namespace Quorzel.Engine;

/// <summary>A soft shadow below a rounded shape.</summary>
/// <param name="Offset">How far it falls, y pointing up.</param>
/// <param name="Blur">How far its edge spreads.</param>
/// <param name="Color">Its colour where it is darkest.</param>
public readonly record struct Shadow(Vector2 Offset, float Blur, SKColor Color)
{
    static readonly Dictionary<float, SKMaskFilter> filters = [];

    /// <summary>Skia blurs a rounded rectangle once for each size and stretches the result.</summary>
    internal SKMaskFilter? ToFilter()
    {
        if (Blur <= 0)
            return null;
        if (!filters.TryGetValue(Blur, out var filter))
            filters[Blur] = filter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, Blur / 2);
        return filter;
    }

    /// <summary>The faint end of the blur included.</summary>
    internal float Reach => Blur * 1.5f + MathF.Max(MathF.Abs(Offset.X), MathF.Abs(Offset.Y));
}
