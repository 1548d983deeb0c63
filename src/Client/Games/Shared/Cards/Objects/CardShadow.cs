using System.Numerics;
using Quorzel.Interface;
using SkiaSharp;

namespace Quorzel;

/// <summary>The soft shadows below cards, blurred once for all.</summary>
sealed class CardShadow
{
    const int Width = 294,
        Height = 400,
        Radius = 22;

    /// <summary>Pixels of a card for one of the canvas, which shadows are measured in.</summary>
    const float Unit = Width / Theme.CardWidth.OwnHand;

    static readonly PerRun<CardShadow> rest = new(() => new(Theme.Rest, margin: 52)),
        lifted = new(() => new(Theme.Lifted, margin: 100));

    readonly Sprite sprite;
    readonly Vector2 share;

    /// <param name="margin">Pixels that the blur takes. Of cards at rest there are many, and all of it is painted.</param>
    CardShadow(Shadow shadow, int margin)
    {
        share = new(1 + 2f * margin / Width, 1 + 2f * margin / Height);
        using var surface = SKSurface.Create(new SKImageInfo(Width + 2 * margin, Height + 2 * margin));
        using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, shadow.Blur * Unit / 2);
        using var paint = new SKPaint
        {
            Color = shadow.Color,
            MaskFilter = blur,
            IsAntialias = true,
        };
        surface.Canvas.DrawRoundRect(
            margin + shadow.Offset.X * Unit,
            margin - shadow.Offset.Y * Unit,
            Width,
            Height,
            Radius,
            Radius,
            paint
        );
        sprite = new Sprite(new Texture(surface.Snapshot()));
    }

    public static void Cast(SpriteRenderer below, Vector2 card, bool isLifted)
    {
        var shadow = (isLifted ? lifted : rest).Value;
        (below.Sprite, below.Size) = (shadow.sprite, card * shadow.share);
    }
}
