using SkiaSharp;

namespace Quorzel.Engine;

/// <summary>The parts of the picture that no longer hold, as a few rectangles that do not overlap.</summary>
sealed class Damage
{
    const int Most = 12;

    /// <summary>Pixels that may be painted in vain to have one rectangle less.</summary>
    const long Spare = 4096;

    readonly SKRectI[] rects = new SKRectI[Most];

    public int Count { get; private set; }

    public SKRectI this[int index] => rects[index];

    public ReadOnlySpan<SKRectI> All => rects.AsSpan(0, Count);

    public void Clear() => Count = 0;

    public void Add(SKRectI rect)
    {
        if (rect.Width <= 0 || rect.Height <= 0)
            return;
        for (var i = 0; i < Count; i++)
        {
            if (rects[i].Contains(rect))
                return;
            if (!Belong(rects[i], rect))
                continue;
            // The greater one may now meet those already passed.
            rect = SKRectI.Union(rects[i], rect);
            rects[i] = rects[--Count];
            i = -1;
        }
        if (Count == Most)
        {
            Add(SKRectI.Union(rects[--Count], rect));
            return;
        }
        rects[Count++] = rect;
    }

    static bool Belong(SKRectI a, SKRectI b) => a.IntersectsWith(b) || Area(SKRectI.Union(a, b)) <= Area(a) + Area(b) + Spare;

    static long Area(SKRectI rect) => (long)rect.Width * rect.Height;
}
