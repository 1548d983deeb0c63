namespace Quorzel.Rules.Cards;

/// <summary>Cards laid in a row for each suit, outwards from the rank that opens it.</summary>
public readonly record struct SuitRows(int Opening)
{
    /// <summary>Whether a card may be laid: those that open a row always, others beside a neighbour.</summary>
    public bool MayLay(Card card, IReadOnlyCollection<Card> laid) =>
        card.Rank == Opening || laid.Contains(new Card(card.Suit, card.Rank + (card.Rank < Opening ? 1 : -1)));

    /// <summary>Whether a card can only be laid once the other one lies there.</summary>
    public bool IsBeyond(Card card, Card other) =>
        card.Suit == other.Suit && (other.Rank <= Opening && card.Rank < other.Rank || other.Rank >= Opening && card.Rank > other.Rank);
}
