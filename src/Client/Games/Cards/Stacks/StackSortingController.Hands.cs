using System.Numerics;

namespace Quorzel;

public sealed partial class StackSortingController
{
    /// <summary>The radius of a fan.</summary>
    public float distance { get; set; } = 1;

    /// <summary>How far apart the cards of a fan point, at the height of <see cref="cardPositionY"/>.</summary>
    public float spaceBetweenCards { get; set; } = 3;

    /// <summary>The angle between neighbours in a fan, in degrees.</summary>
    public float cardRotation { get; set; } = 8;

    public float cardPositionY { get; set; } = 15;

    /// <summary>How fast the cards of a fan glide.</summary>
    public float cardSpeedTime { get; set; } = 0.1f;

    /// <summary>The player's hand: a row that closes where a card is taken out.</summary>
    void LayHand(List<CardController> cards)
    {
        if (RaycastInputController.ins is not { } input)
            return;
        var count = cards.Count;
        foreach (var card in cards)
        {
            var isDraggedInside = card.CardPositioning.IsDragging && !input.IsDraggingOutOfStack;
            card.CardScaling.SetScale(cardScale, saveToStackScale: true, keepScale: isDraggedInside, Growth);
            if (IsGone(card, input))
                count = cards.Count - 1;
        }
        if (count < 1)
            return;
        var half = cards[0].CardMarkerBounds.GetExtentX();
        var step = 2 * half + Fit(count, half, StackMarkerBounds!.GetExtentX());
        var place = 0;
        for (var i = 0; i < cards.Count; i++)
        {
            var card = cards[i];
            if (IsGone(card, input))
                continue;
            var x = step * (place++ - (count - 1) / 2f);
            if (card.Value == input.FirstTouchCardValue)
                continue;
            card.CardPositioning.MoveToPos(new(x, 0, 0), Glide);
            if (card.CardPositioning.IsDragging)
                continue;
            card.CardRotating.RotateCard(StackAngle, Turn);
            if (card.SpriteRenderer.SortingLayer != SortingLayer.InGame)
                card.SetSortingLayerName("InGame");
            card.SetSortingOrder(2 * i + 2);
        }
    }

    static bool IsGone(CardController card, RaycastInputController input) =>
        card.CardPositioning.IsCardFreeze || (card.CardPositioning.IsDragging && input.IsDraggingOutOfStack);

    /// <summary>The last cards lie on an arc around the stack's place; the others are piled below the first of them.</summary>
    void LayFan(List<CardController> cards)
    {
        var open = Apart(cards.Count);
        var centre = Transform.LocalPosition;
        for (var i = 0; i < cards.Count; i++)
        {
            var place = Math.Max(0, i - (cards.Count - open));
            var aim = new Vector3(spaceBetweenCards * (place - open / 2), cardPositionY, 0);
            var card = cards[i];
            card.CardScaling.SetScale(cardScale, saveToStackScale: true, keepScale: false, Growth);
            card.CardPositioning.MoveToPos(centre + distance * Motion.Unit(aim - centre), cardSpeedTime);
            card.CardRotating.RotateCard(StackAngle + cardRotation * ((open - 1) / 2f - place), Turn);
            card.SetSortingOrder(firstCardLayer + i);
        }
    }
}
