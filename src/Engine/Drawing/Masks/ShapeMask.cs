using SkiaSharp;

namespace Quorzel.Engine;

/// <summary>Masks with what the graphic beside it fills: a rounded rectangle, a circle, or a picture's opaque parts.</summary>
public sealed class ShapeMask : Mask
{
    [Copied]
    bool showsGraphic = true;
    readonly Damage changes = new();
    DrawItem? stencil;

    /// <summary>Whether the graphic that gives the shape is seen itself.</summary>
    public bool ShowsGraphic
    {
        get => showsGraphic;
        set => SetOrder(ref showsGraphic, value);
    }

    internal override void Enter(Mask? outer)
    {
        base.Enter(outer);
        var graphic = Object.Get<Graphic>();
        if (!ReferenceEquals(stencil?.Graphic, graphic))
            stencil = graphic is null ? null : new DrawItem(graphic) { IsStencil = true };
        stencil?.Enter(new DrawingPlace { Mask = outer });
        if (graphic is not null)
            graphic.Item.IsHidden = !showsGraphic;
    }

    private protected override bool Refresh(in View view, bool isNew, SKRectI window)
    {
        changes.Clear();
        stencil?.Refresh(view, isNew, changes);
        Bounds = stencil?.Bounds ?? window;
        IsPlain = stencil is null || stencil.FillsBounds;
        return isNew || changes.Count > 0;
    }

    private protected override bool TryClip(SKCanvas canvas) => stencil!.TryClip(canvas);

    private protected override void PaintShape(SKCanvas canvas) => stencil!.Paint(canvas);
}
