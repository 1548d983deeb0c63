using System.Numerics;

namespace Quorzel;

/// <summary>
/// A row of cards laid up and down from the rank that opens it. That card stays where it is; each further one shows its
/// upper edge.
/// </summary>
public sealed class CardRow : Stacker
{
    const float Glide = 0.1f,
        Turn = 0.2f,
        Growth = 5;
    const int Ace = 12;

    /// <summary>Of the card that opens the row.</summary>
    public required int Opening { get; init; }

    /// <summary>Of the cards.</summary>
    public float cardScale { get; set; }

    /// <summary>How much of a card the next one leaves free.</summary>
    public float showing { get; set; }

    protected override void Draw()
    {
        cards = GameStore.gameModule!.GetStackCards(Object.Name, Object.Name);
        foreach (var entry in cards)
        {
            var (card, rank) = (CardOf(entry), GamesHelper.CardRank(entry));
            if (card.CardPositioning.IsDragging)
                RaycastInputController.ins?.ReleaseCardFromMyHand();
            card.IsPreDrop = false;
            Take(card, Object);
            card.Value = (int)entry["val"]!;
            card.EnableInvalidMask(false, useForOtherStacks: false);
            card.SetCorner("");
            card.DimCard(0);
            card.CardScaling.SetScale(cardScale, saveToStackScale: true, keepScale: false, Growth);
            card.CardPositioning.MoveToPos(new Vector3(0, (rank - Opening) * showing, 0), Glide);
            card.CardRotating.RotateCard(0, Turn);
            card.SetSortingLayerName("InGame");
            card.SetSortingOrder(2 * (Ace - rank) + 1);
        }
    }

    protected override void DrawNoStacks()
    {
        foreach (var entry in cards)
            CardOf(entry).CardScaling.SetScaleZero();
    }
}
