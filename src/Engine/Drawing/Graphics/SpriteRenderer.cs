using System.Numerics;
using SkiaSharp;

namespace Quorzel.Engine;

/// <summary>A sprite in the world, with its pivot on the object's position.</summary>
public sealed class SpriteRenderer : WorldGraphic, IShowsSprite
{
    [Copied]
    Sprite? sprite;

    [Copied]
    Vector2? size;

    [Copied]
    bool isOutsideMasks;

    /// <summary>None is a state of its own, in which nothing is seen.</summary>
    public Sprite? Sprite
    {
        get => sprite.OrNull();
        set => Set(ref sprite, value);
    }

    /// <summary>The sprite's own size until it is set. A sprite with a border keeps that border's width.</summary>
    public Vector2 Size
    {
        get => size ?? Sprite?.Size ?? Vector2.Zero;
        set => Set(ref size, value);
    }

    /// <summary>Is seen only where no <see cref="SpriteMask"/> lies.</summary>
    public bool IsOutsideMasks
    {
        get => isOutsideMasks;
        set => Set(ref isOutsideMasks, value);
    }

    public override Rect Frame => new(-Size * (Sprite?.Pivot ?? new Vector2(0.5f)), Size);

    private protected override Picture? Picture => sprite?.Picture;

    protected internal override void Paint(SKCanvas canvas, in PaintContext context)
    {
        if (Sprite is { } shown)
            SpritePainter.Paint(
                canvas,
                shown,
                context.Frame,
                Color,
                context,
                shown.Border == default || size is null ? 0 : 1 / shown.PixelsPerUnit
            );
    }
}
