using System.Numerics;
using SkiaSharp;

namespace Quorzel.Engine;

/// <summary>A rectangle with rounded corners, which may have a gradient, a sprite, an outline and a shadow.</summary>
public sealed class RoundedImage : Image
{
    [Copied] Corners radius;
    [Copied] Gradient? gradient;
    [Copied] Shadow? shadow;
    [Copied] float outlineWidth;
    [Copied] SKColor outlineColor = SKColors.White;
    [Copied] bool isHollow;

    public Corners Radius { get => radius; set => Set(ref radius, value); }

    /// <summary>Colours the face; the plain colour tints it.</summary>
    public Gradient? Gradient { get => gradient; set => Set(ref gradient, value); }

    public Shadow? Shadow { get => shadow; set => Set(ref shadow, value); }

    /// <summary>The outline lies inside the edge.</summary>
    public float OutlineWidth { get => outlineWidth; set => Set(ref outlineWidth, value); }

    public SKColor OutlineColor { get => outlineColor; set => Set(ref outlineColor, value); }

    /// <summary>Shows only the outline.</summary>
    public bool IsHollow { get => isHollow; set => Set(ref isHollow, value); }

    protected internal override float Overflow => shadow?.Reach ?? 0;

    private protected override void PaintWhole(SKCanvas canvas, in PaintContext context)
    {
        var space = new PixelSpace(context);
        var corners = radius.In(context.Size.X, context.Size.Y);
        if (shadow is { } falling && !context.IsStencil)
            Shapes.Paint(canvas, space, corners, Tint.Plain(Faded(falling.Color, context)), shadow: falling);
        if (!isHollow)
            PaintFace(canvas, space, corners, context);
        if (outlineWidth > 0)
            Shapes.Paint(canvas, space, corners, Tint.Plain(Faded(outlineColor, context)), outlineWidth);
        canvas.SetMatrix(context.ToPixels.ToSkia());
    }

    void PaintFace(SKCanvas canvas, in PixelSpace space, Corners corners, in PaintContext context)
    {
        var size = new Vector2(space.Width, space.Height);
        using var shader = Sprite is { } shown ? SpritePainter.ToShader(shown, size, KeepsProportions) : gradient?.Over(size);
        var color = context.Fade(Color);
        if (shader is null)
        {
            Shapes.Paint(canvas, space, corners, Tint.Plain(color));
            return;
        }
        var paint = Tint.For(color);
        paint.Shader = shader;
        Shapes.Paint(canvas, space, corners, paint);
        paint.Shader = null;
    }

    /// <summary>The parts fade with the whole.</summary>
    SKColor Faded(SKColor part, in PaintContext context) => context.Fade(part.WithAlpha((byte)(part.Alpha * Color.Alpha / 255)));
}
