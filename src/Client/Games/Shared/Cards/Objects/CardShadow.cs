using System.Numerics;
using Quorzel.Interface;
using SkiaSharp;

namespace Quorzel;

/// <summary>The soft shadows below cards, blurred once for all.</summary>
static class CardShadow
{
    const int Width = 294, Height = 400, Margin = 100, Radius = 22;

    /// <summary>Pixels of a card for one of the canvas, which shadows are measured in.</summary>
    const float Unit = Width / Theme.CardWidth.OwnHand;

    static readonly PerRun<Sprite> rest = new(() => Draw(Theme.Rest)), lifted = new(() => Draw(Theme.Lifted));

    public static Sprite Rest => rest.Value;

    public static Sprite Lifted => lifted.Value;

    /// <summary>With the margin that the blur takes.</summary>
    public static Vector2 SizeFor(Vector2 card) => card * new Vector2(1 + 2f * Margin / Width, 1 + 2f * Margin / Height);

    static Sprite Draw(Shadow shadow)
    {
        using var surface = SKSurface.Create(new SKImageInfo(Width + 2 * Margin, Height + 2 * Margin));
        using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, shadow.Blur * Unit / 2);
        using var paint = new SKPaint { Color = shadow.Color, MaskFilter = blur, IsAntialias = true };
        surface.Canvas.DrawRoundRect(Margin + shadow.Offset.X * Unit, Margin - shadow.Offset.Y * Unit, Width, Height, Radius, Radius, paint);
        return new Sprite(new Texture(surface.Snapshot()));
    }
}
