using System.Numerics;
using Quorzel.Haptics;
using SkiaSharp;

namespace Quorzel;

/// <summary>The king of hearts falls on the table with a flash, in place of the card that was played.</summary>
public sealed class TrixKingOfHeartsAnimationController : Component
{
    const float High = 1.5f,
        Goes = 3;
    const float GlowFrom = 0.6f,
        GlowTo = 1.3f,
        GlowLasts = 0.45f,
        GlowSize = 4.6f;

    CardController? cardOnGround;

    /// <summary>The seconds until he hits the table.</summary>
    public float HitWaitTime { get; init; } = 0.26f;

    public required SceneObject king { get; init; }
    public required SpriteRenderer glow { get; init; }

    /// <param name="screenSeat">From where he comes.</param>
    public static SceneObject Build(int screenSeat)
    {
        var layout = TableLayout.Current;
        var (seat, card) = (layout.Seats[screenSeat], layout.Trick.Cards[screenSeat]);
        var (from, to) = (CardTable.At(seat.Middle), CardTable.At(new(card.X, card.Y)));
        var scale = CardTable.ScaleFor(layout.Trick.CardWidth);
        var king = new SceneObject("King")
        {
            Transform = { LocalPosition = Vector3.Lerp(from, to, 0.5f) - to, LocalScale = new(High * scale) },
            Components =
            {
                new SpriteRenderer
                {
                    Sprite = Resources.Load<Sprite>(CardDesign.Current.Face(Trix.KingOfHeartsCardValue, isClassic: false)),
                    Size = CardDesign.Current.Size,
                    SortingLayer = SortingLayer.InGameTemp,
                    SortingOrder = 1,
                },
            },
        };
        var glow = new SpriteRenderer
        {
            Sprite = Resources.Load<Sprite>("Marks/king-landing"),
            Size = new(GlowSize),
            SortingLayer = SortingLayer.InGame,
            Color = SKColors.White,
        };
        return new SceneObject("KingLanding")
        {
            Transform = { LocalPosition = to, Angle = card.Angle },
            Components =
            {
                new TrixKingOfHeartsAnimationController { king = king, glow = glow },
            },
            Children =
            {
                new SceneObject("Glow")
                {
                    ActiveSelf = false,
                    Transform = { LocalScale = new(GlowFrom) },
                    Components = { glow },
                },
                king,
            },
        };
    }

    /// <summary>The card that is seen once he has landed.</summary>
    public void SetGroundCard(int cardId)
    {
        cardOnGround = CardsController.ins?.allCards[cardId];
        ShowCard(false);
    }

    public void AnimationEnds()
    {
        ShowCard(true);
        king.SetActive(false);
        QuorzelHaptics.Vibrate();
        glow.Object.SetActive(true);
        glow.Transform.ScaleTo(GlowTo, GlowLasts).Ease(Ease.OutCubic);
        glow.FadeTo(0, GlowLasts).Ease(Ease.InCubic);
        CallLater(Object.Destroy, Goes);
    }

    protected override void WhenStarted()
    {
        var scale = CardTable.ScaleFor(TableLayout.Current.Trick.CardWidth);
        king.Transform.LocalMoveTo(Vector3.Zero, HitWaitTime).Ease(Ease.InCubic);
        king.Transform.ScaleTo(scale, HitWaitTime).Ease(Ease.InCubic);
        CallLater(AnimationEnds, HitWaitTime);
    }

    /// <summary>A new state takes him away before he has landed.</summary>
    protected override void WhenDestroyed() => ShowCard(true);

    void ShowCard(bool isShown)
    {
        if (cardOnGround == null)
            return;
        cardOnGround.SpriteRenderer.Enabled = cardOnGround.shadow.Enabled = isShown;
    }
}
