using Quorzel.Rules.Cards;

namespace Quorzel.Rules.Melds;

/// <summary>What melds are made from: two decks, with some of their jokers or none.</summary>
public static class Packs
{
    const int PerDeck = 54;

    public static IReadOnlyList<Card> WithoutJokers { get; } = [.. Card.Pack, .. Card.Pack.Select(card => new Card(card.Value + PerDeck))];

    /// <summary>With the jokers of the first deck.</summary>
    public static IReadOnlyList<Card> WithTwoJokers { get; } = [.. Enumerable.Range(0, 2 * PerDeck - 2).Select(value => new Card(value))];

    public static IReadOnlyList<Card> WithFourJokers { get; } = [.. Enumerable.Range(0, 2 * PerDeck).Select(value => new Card(value))];

    /// <summary>The same for equal cards of both decks.</summary>
    public static int KindOf(Card card) => card.Value % PerDeck;
}
