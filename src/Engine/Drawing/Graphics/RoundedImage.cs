/*
 * Paints a rounded rectangle from back to front: shadow, face, then outline. Image.Paint calls
 * PaintWhole, either directly or inside a layer that is then cut to the filled share. PaintWhole
 * fits the radii to the frame and writes them into one static round rectangle, which PaintShadow
 * and PaintFace draw, so it has to be set before they run. TryClip overwrites the same shape when
 * the rectangle serves as a clip.
 */
using System.Numerics;
using SkiaSharp;

namespace Quorzel.Engine;

/// <summary>A rectangle with rounded corners, which may have a gradient, a sprite, an outline and a shadow.</summary>
public sealed class RoundedImage : Image
{
    static readonly SKRoundRect shape = new();

    [Copied]
    Corners radius;

    /// <summary>
    /// Used only while there is no sprite, which comes first in PaintFace.
    /// </summary>
    [Copied]
    Gradient? gradient;

    [Copied]
    Shadow? shadow;

    [Copied]
    float outlineWidth;

    [Copied]
    SKColor outlineColor = SKColors.White;

    [Copied]
    bool isHollow;

    public Corners Radius
    {
        get => radius;
        set => Set(ref radius, value);
    }

    /// <summary>Colours the face; the plain colour tints it.</summary>
    public Gradient? Gradient
    {
        get => gradient;
        set => Set(ref gradient, value);
    }

    public Shadow? Shadow
    {
        get => shadow;
        set => Set(ref shadow, value);
    }

    /// <summary>The outline lies inside the edge.</summary>
    public float OutlineWidth
    {
        get => outlineWidth;
        set => Set(ref outlineWidth, value);
    }

    public SKColor OutlineColor
    {
        get => outlineColor;
        set => Set(ref outlineColor, value);
    }

    /// <summary>Shows only the outline.</summary>
    public bool IsHollow
    {
        get => isHollow;
        set => Set(ref isHollow, value);
    }

    /// <summary>
    /// Blur 8 with offset (0, -4) gives 8 * 1.5 + 4 = 16. Image.Paint widens its layer by this, or
    /// a partly filled image would lose the rim of its shadow.
    /// </summary>
    protected internal override float Overflow => shadow?.Reach ?? 0;

    protected internal override bool HasSoftEdges => true;

    internal override bool IsOpaque => radius == default && IsWhole && Color.Alpha == byte.MaxValue;

    /// <summary>
    /// Adds up how far corners, outline and shadow reach in from the edge: radius 8 and outline 2
    /// without a shadow give 8 + 2 + 0 + 1 = 11. A gradient changes along its direction, so a
    /// vertical one makes the height infinite and any other makes both infinite.
    /// </summary>
    internal override Vector2 EvenFrom(Vector2 size)
    {
        if (Sprite is not null || FillAmount < 1 || HasMaterial)
            return base.EvenFrom(size);
        var corners = radius.In(size.X, size.Y);
        var largest = MathF.Max(MathF.Max(corners.TopLeft, corners.TopRight), MathF.Max(corners.BottomLeft, corners.BottomRight));
        var edge = largest + outlineWidth + (shadow is { } falling ? falling.Reach + falling.Blur : 0) + 1;
        return new(
            gradient is null or { Angle: 90 or 270 } ? edge : float.PositiveInfinity,
            gradient is null ? edge : float.PositiveInfinity
        );
    }

    /// <summary>The shape is filled with colours that let nothing through.</summary>
    bool IsWhole => Sprite is null && !isHollow && FillAmount >= 1 && (gradient is null || gradient.IsOpaque);

    /// <summary>
    /// Refuses when the face has gaps or may let something through, since the bare shape would then
    /// not match what is seen. On success the matrix and the clip stay on the canvas for the caller
    /// to undo.
    /// </summary>
    internal override bool TryClip(SKCanvas canvas, in PaintContext context)
    {
        if (!IsWhole)
            return false;
        radius.In(context.Size.X, context.Size.Y).Shape(shape, context.Frame);
        canvas.SetMatrix(context.ToPixels.ToSkia());
        canvas.ClipRoundRect(shape, antialias: true);
        return true;
    }

    private protected override void PaintWhole(SKCanvas canvas, in PaintContext context)
    {
        var corners = radius.In(context.Size.X, context.Size.Y);
        corners.Shape(shape, context.Frame);
        if (shadow is { } falling && !context.IsStencil)
            PaintShadow(canvas, falling, context);
        if (!isHollow)
            PaintFace(canvas, context);
        if (outlineWidth <= 0)
            return;
        // A stroke spreads to both sides of its path, so the path moves in by half the width. With
        // width 4 and radius 10 it runs 2 inside the edge with radius 8, and the stroke's outer
        // rim meets the frame.
        var half = outlineWidth / 2;
        corners.Grown(-half).Shape(shape, SKRect.Inflate(context.Frame, -half, -half));
        var paint = Tint.Plain(Faded(outlineColor, context));
        (paint.IsStroke, paint.StrokeWidth) = (true, outlineWidth);
        canvas.DrawRoundRect(shape, paint);
        paint.IsStroke = false;
    }

    void PaintFace(SKCanvas canvas, in PaintContext context)
    {
        var color = context.Fade(Color);
        using var shader = Sprite is { } shown
            ? SpritePainter.ToShader(shown, KeepsProportions, context)
            : gradient?.Over(context.Size, context.Scale);
        if (shader is null)
        {
            canvas.DrawRoundRect(shape, Tint.Plain(color));
            return;
        }
        // The paint comes from Tint, so shader and smoothing are taken off again after drawing,
        // before the shader is disposed.
        var paint = Tint.For(color);
        (paint.Shader, paint.IsAntialias) = (shader, true);
        canvas.DrawRoundRect(shape, paint);
        (paint.Shader, paint.IsAntialias) = (null, false);
    }

    void PaintShadow(SKCanvas canvas, in Shadow falling, in PaintContext context)
    {
        var paint = Tint.Plain(Faded(falling.Color, context));
        paint.MaskFilter = falling.ToFilter();
        // The offset's y points up but the canvas's down, hence the minus. The move is undone
        // below, or face and outline would shift too.
        canvas.Translate(falling.Offset.X, -falling.Offset.Y);
        canvas.DrawRoundRect(shape, paint);
        canvas.Translate(-falling.Offset.X, falling.Offset.Y);
        paint.MaskFilter = null;
    }

    /// <summary>The parts fade with the whole.</summary>
    SKColor Faded(SKColor part, in PaintContext context) => context.Fade(part.WithAlpha((byte)(part.Alpha * Color.Alpha / 255)));
}
