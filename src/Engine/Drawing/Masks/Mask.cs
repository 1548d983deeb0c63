using System.Numerics;
using SkiaSharp;

namespace Quorzel.Engine;

/// <summary>Shows what lies below its object only inside a shape. Masks add up down the tree.</summary>
public abstract class Mask : Component
{
    static readonly SKPaint keepInside = new() { BlendMode = SKBlendMode.DstIn };

    bool isKnown,
        isClip;

    internal Mask? Outer { get; private set; }

    /// <summary>Pixels outside these are masked out.</summary>
    internal SKRectI Bounds { get; private protected set; }

    /// <summary>In the frame under way, this mask or one around it covers something else than before.</summary>
    internal bool HasChanged { get; private set; }

    /// <summary>All of <see cref="Bounds"/> is shown.</summary>
    internal bool IsPlain { get; private protected set; }

    private protected virtual Rect Area => Transform.Rect;

    /// <summary>Whether a point of the world lies in the rectangles of this mask and all around it.</summary>
    internal bool Shows(Vector3 point)
    {
        var local = Transform.ToLocal(point);
        return Area.Contains(new(local.X, local.Y)) && (Outer is null || Outer.Shows(point));
    }

    internal virtual void Enter(Mask? outer)
    {
        isKnown &= ReferenceEquals(Outer, outer);
        Outer = outer;
    }

    internal void Refresh(in View view, bool viewIsNew)
    {
        HasChanged = Refresh(view, viewIsNew || !isKnown || Outer is { HasChanged: true }, Outer?.Bounds ?? view.Window);
        isKnown = true;
    }

    /// <summary>Keeps all that is drawn until <see cref="End"/> inside.</summary>
    internal void Begin(SKCanvas canvas)
    {
        canvas.Save();
        canvas.ResetMatrix();
        canvas.ClipRect(Bounds);
        isClip = IsPlain || TryClip(canvas);
        if (!isClip)
            canvas.SaveLayer(null);
    }

    internal void End(SKCanvas canvas)
    {
        if (!isClip)
        {
            canvas.SaveLayer(keepInside);
            PaintShape(canvas);
            canvas.Restore();
            canvas.Restore();
        }
        canvas.Restore();
    }

    /// <summary>Updates <see cref="Bounds"/> and <see cref="IsPlain"/>; true when the mask has changed.</summary>
    private protected abstract bool Refresh(in View view, bool isNew, SKRectI window);

    /// <summary>Shapes that the canvas knows need no layers, which cost more than most of what is drawn into them.</summary>
    private protected virtual bool TryClip(SKCanvas canvas) => false;

    private protected abstract void PaintShape(SKCanvas canvas);
}
