/*
 * Keeps the pixel place of a padded rectangle and paints it white as a mask's shape. Refresh turns
 * Area into a matrix, bounds and a PaintContext, and PaintShape reuses that context, so Refresh
 * has to come first.
 */
using System.Numerics;
using SkiaSharp;

namespace Quorzel.Engine;

/// <summary>Masks with the object's own rectangle, less a padding.</summary>
public sealed class RectangleMask : Mask
{
    [Copied]
    Padding padding;
    int transformVersion;
    PaintContext context;

    /// <summary>Moves the edges inwards; negative values let more be seen.</summary>
    public Padding Padding
    {
        get => padding;
        set
        {
            padding = value;
            // The transform may not have moved, so the remembered version is spoilt to make the
            // next Refresh work everything out again.
            transformVersion = -1;
            GameHost.MarkChanged();
        }
    }

    private protected override Rect Area
    {
        get
        {
            var own = Transform.Rect;
            // With own edges at 0 and 100, a left padding of 10 and a right one of -5 give 10 to
            // 105.
            return Rect.Between(own.Min + new Vector2(padding.Left, padding.Bottom), own.Max - new Vector2(padding.Right, padding.Top));
        }
    }

    private protected override bool Refresh(in View view, bool isNew, SKRectI window)
    {
        if (!isNew && transformVersion == Transform.Version)
            return false;
        transformVersion = Transform.Version;
        var area = Area;
        var place = view.ToPixels(area, Transform.World);
        // The length of the matrix's first row is unchanged by rotation: (0, 2) still gives scale
        // 2.
        context = new PaintContext(area.Size, 1, new Vector2(place.M11, place.M12).Length()) { ToPixels = place, HasSteadyScale = true };
        IsPlain = area.IsEmpty || Pixels.IsSquare(place, area.Size);
        // Emptiness is asked first because IsPlain holds for an empty area too.
        var covered =
            area.IsEmpty ? SKRectI.Empty
            : IsPlain ? Pixels.Nearest(place, context.Frame)
            : Pixels.Around(place, Vector2.Zero, area.Size);
        Bounds = Pixels.Overlap(covered, window);
        return true;
    }

    private protected override void PaintShape(SKCanvas canvas)
    {
        canvas.SetMatrix(context.ToPixels.ToSkia());
        SpritePainter.Paint(canvas, Sprite.White, context.Frame, SKColors.White, context);
    }
}
