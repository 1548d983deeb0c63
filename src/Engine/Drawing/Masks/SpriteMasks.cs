using SkiaSharp;

namespace Quorzel.Engine;

/// <summary>All sprite masks of the loaded scenes.</summary>
sealed class SpriteMasks
{
    static readonly SKPaint cutOut = new() { BlendMode = SKBlendMode.DstOut };

    readonly List<SpriteMask> masks = [];
    readonly Damage moved = new();
    bool isNew;

    public void Clear()
    {
        isNew |= masks.Count > 0;
        masks.Clear();
    }

    public void Add(SpriteMask mask)
    {
        isNew = true;
        masks.Add(mask);
    }

    /// <summary>In the frame under way, sprites outside masks have to be painted again.</summary>
    public bool HaveChanged { get; private set; }

    /// <summary>False while one has yet to come to rest.</summary>
    public bool Refresh(in View view, bool viewIsNew)
    {
        moved.Clear();
        var isResting = true;
        foreach (var mask in masks)
            isResting &= mask.Item.Refresh(view, viewIsNew, moved);
        HaveChanged = isNew || moved.Count > 0;
        isNew = false;
        return isResting;
    }

    public void PaintOutside(SKCanvas canvas, DrawItem item)
    {
        canvas.ResetMatrix();
        canvas.SaveLayer(item.Bounds, null);
        item.Paint(canvas);
        foreach (var mask in masks)
        {
            if (!mask.Item.Bounds.IntersectsWith(item.Bounds))
                continue;
            canvas.ResetMatrix();
            canvas.SaveLayer(item.Bounds, cutOut);
            mask.Item.Paint(canvas);
            canvas.Restore();
        }
        canvas.Restore();
    }
}
