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

    /// <summary>How slowly cards glide to their place, but for those of a hand.</summary>
    public float cardSpeedTime { get; set; } = Glide;

    /// <summary>A row of the player's hand, which closes where a card is taken out.</summary>
    /// <param name="from">The first of its cards.</param>
    /// <param name="to">Past the last.</param>
    /// <param name="height">Above the stack's place.</param>
    /// <param name="reach">Half the room.</param>
    void LayHand(List<CardController> cards, int from, int to, float height, float reach)
    {
        if (RaycastInputController.ins is not { } input)
            return;
        var count = to - from;
        for (var i = from; i < to; i++)
        {
            var isDraggedInside = cards[i].CardPositioning.IsDragging && !input.IsDraggingOutOfStack;
            cards[i].CardScaling.SetScale(cardScale, saveToStackScale: true, keepScale: isDraggedInside, Growth);
            if (IsGone(cards[i], input))
                count = to - from - 1;
        }
        if (count < 1)
            return;
        var half = cards[from].CardMarkerBounds.GetExtentX();
        var step = 2 * half + Fit(count, half, reach);
        var place = 0;
        for (var i = from; i < to; i++)
        {
            var card = cards[i];
            if (IsGone(card, input))
                continue;
            var x = step * (place++ - (count - 1) / 2f);
            if (card.Value == input.FirstTouchCardValue)
                continue;
            card.CardPositioning.MoveToPos(new(x, height, 0), Glide);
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
