namespace Quorzel;

static class SpiderSolitaireHelper
{
    /// <summary>Whether a card may lie on another, or in an empty column.</summary>
    public static bool IsCardValid(CardController cardToValidate, CardController? cardToAttachTo) =>
        cardToAttachTo == null
        || (
            !cardToValidate.InValid
            && SolitaireRaycaster.Suit(cardToValidate) == SolitaireRaycaster.Suit(cardToAttachTo)
            && SolitaireRaycaster.Rank(cardToAttachTo) - SolitaireRaycaster.Rank(cardToValidate) == 1
        );

    /// <summary>The card that moves: the one in hand, or the first of its column that fits.</summary>
    /// <param name="column">From which the card in hand comes.</param>
    public static CardController? GetValidCard(CardController dragged, IEnumerable<CardController> column, CardController? cardToAttachTo)
    {
        var cards = cardToAttachTo == null || SignedIn.Settings is not { spider_solitaire_smart_matching: true } ? [dragged] : column;
        return cards.FirstOrDefault(card => card.Value >= 0 && IsCardValid(card, cardToAttachTo));
    }
}
