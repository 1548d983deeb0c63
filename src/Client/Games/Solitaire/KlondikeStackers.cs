namespace Quorzel;

/// <summary>Takes one suit from the ace on.</summary>
public sealed class SolitaireFoundationStacker : PatienceStacker
{
    /// <summary>Only the top card can be taken back.</summary>
    protected override void Arrange()
    {
        foreach (var entry in cards.SkipLast(1))
            CardOf(entry).CardMarkerBounds.EnableCollider(false);
    }
}

public sealed class SolitaireTableauStacker : PatienceStacker;

/// <summary>The cards that have been turned: three are seen, and the last can be played.</summary>
public sealed class SolitaireWasteStacker : PatienceStacker
{
    const int Seen = 3;

    protected override void Arrange()
    {
        HideRemainingCards();
        for (var i = 0; i < cards.Count; i++)
        {
            var card = CardOf(cards[i]);
            card.Object.SetActive(i >= cards.Count - Seen);
            card.CardMarkerBounds.EnableCollider(i == cards.Count - 1);
        }
    }

    /// <summary>What has been taken up again lies in the talon.</summary>
    void HideRemainingCards()
    {
        var left = cards.Select(CardOf).ToHashSet();
        foreach (var card in Object.GetAllInChildren<CardController>(includeInactive: true).Where(card => !left.Contains(card)))
            cardsController!.TakeBack(card);
    }
}
