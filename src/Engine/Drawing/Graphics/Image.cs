using System.Numerics;
using SkiaSharp;

namespace Quorzel.Engine;

public enum FillMethod
{
    Horizontal,
    Vertical,
    Radial,
}

public enum Side
{
    Left,
    Top,
    Right,
    Bottom,
}

/// <summary>
/// A sprite in the interface, stretched over the object's rectangle; one with a border keeps the border's width.
/// Without a sprite it is a plain rectangle, or nothing if it is there for a picture of whatever proportions.
/// </summary>
public class Image : Graphic, IShowsSprite
{
    [Copied]
    Sprite? sprite;

    [Copied]
    bool keepsProportions;

    [Copied]
    FillMethod fillMethod;

    [Copied]
    Side fillFrom;

    [Copied]
    bool fillsClockwise = true;

    [Copied]
    float fillAmount = 1;

    public Sprite? Sprite
    {
        get => sprite.OrNull();
        set => Set(ref sprite, value);
    }

    /// <summary>Shows the sprite as large as fits, in the middle.</summary>
    public bool KeepsProportions
    {
        get => keepsProportions;
        set => Set(ref keepsProportions, value);
    }

    /// <summary>The share of the picture that is seen, from 0 to 1.</summary>
    public float FillAmount
    {
        get => fillAmount;
        set => Set(ref fillAmount, Math.Clamp(value, 0, 1));
    }

    public FillMethod FillMethod
    {
        get => fillMethod;
        set => Set(ref fillMethod, value);
    }

    /// <summary>The side where filling starts; a radial one starts in that side's middle.</summary>
    public Side FillFrom
    {
        get => fillFrom;
        set => Set(ref fillFrom, value);
    }

    public bool FillsClockwise
    {
        get => fillsClockwise;
        set => Set(ref fillsClockwise, value);
    }

    /// <summary>Takes the size of the sprite's pixels.</summary>
    public void SetNativeSize()
    {
        if (Sprite is { } shown)
            Transform.Size = shown.Rect.Size;
    }

    /// <summary>Begins to paint a sprite that will soon be shown here, beside the main thread: large drawings take longer than a frame.</summary>
    /// <param name="next">The sprite.</param>
    /// <param name="least">One of fewer pixels is left for when it is seen.</param>
    public void Prepare(Sprite? next, int least = 0)
    {
        if (next.OrNull() is not { } coming)
            return;
        var room = keepsProportions ? SpritePainter.Fit(coming, Transform.Size) : SKRect.Create(Transform.Size.X, Transform.Size.Y);
        var (corner, across) = (Camera.WorldToScreen(Transform.ToWorld(default)), Camera.WorldToScreen(Transform.ToWorld(new(1, 0, 0))));
        var scale = Vector2.Distance(corner, across);
        var (width, height) = (SeenPictures.Side(room.Width * scale), SeenPictures.Side(room.Height * scale));
        if (width * height >= least)
            GameHost.Current.Renderer.Pictures.Prepare(coming, width, height);
    }

    private protected override Picture? Picture => sprite?.Picture;

    protected internal sealed override void Paint(SKCanvas canvas, in PaintContext context)
    {
        if (fillAmount <= 0)
            return;
        if (fillAmount >= 1)
        {
            PaintWhole(canvas, context);
            return;
        }
        var reach = Overflow + 3 / context.Scale;
        canvas.SaveLayer(SKRect.Inflate(context.Frame, reach, reach), null);
        PaintWhole(canvas, context);
        Fill.Cut(canvas, this, context);
        canvas.Restore();
    }

    private protected virtual void PaintWhole(SKCanvas canvas, in PaintContext context)
    {
        if (Sprite is { } shown)
        {
            PaintSprite(canvas, shown, context);
            return;
        }
        if (!keepsProportions)
            canvas.DrawRect(context.Frame, Tint.Plain(context.Fade(Color)));
    }

    void PaintSprite(SKCanvas canvas, Sprite shown, in PaintContext context)
    {
        if (keepsProportions)
            SpritePainter.Paint(canvas, shown, SpritePainter.Fit(shown, context.Size), Color, context);
        else
            SpritePainter.Paint(canvas, shown, context.Frame, Color, context, shown.Border == default ? 0 : 1);
    }

    protected internal override bool HasSoftEdges => Sprite is null;

    internal override bool FillsFrame => GetType() == typeof(Image) && Sprite is null && !keepsProportions && fillAmount >= 1;
}
