using SkiaSharp;

namespace Quorzel.Engine;

/// <summary>Hides, where its sprite is opaque, the sprites that are seen only outside masks. It is not seen itself.</summary>
public sealed class SpriteMask : Graphic
{
    [Copied]
    Sprite? sprite;

    public Sprite? Sprite
    {
        get => sprite.OrNull();
        set => Set(ref sprite, value);
    }

    public override Rect Frame => Sprite is { } shape ? new(-shape.Size * shape.Pivot, shape.Size) : default;

    protected internal override void Paint(SKCanvas canvas, in PaintContext context)
    {
        if (Sprite is { } shape)
            SpritePainter.Paint(canvas, shape, context.Frame, SKColors.White, context);
    }
}
