namespace Quorzel.Rules.Cards;

/// <summary>
/// A playing card as messages carry it: deck · 54 + suit · 13 + rank, the rank from 0 for a two to 12 for an ace.
/// The two jokers of a deck come after its suits.
/// </summary>
public readonly record struct Card(int Value)
{
    const int PerDeck = 54;
    const int PerSuit = 13;
    const string Ranks = "23456789TJQKA";

    public Card(Suit suit, int rank, int deck = 0)
        : this(deck * PerDeck + (int)suit * PerSuit + rank) { }

    public int Deck => Value / PerDeck;

    public Suit Suit => (Suit)(Value % PerDeck / PerSuit);

    public int Rank => Value % PerDeck % PerSuit;

    /// <summary>One deck without jokers, in order of value.</summary>
    public static IReadOnlyList<Card> Pack { get; } = [.. Enumerable.Range(0, 4 * PerSuit).Select(value => new Card(value))];

    /// <summary>Reads a card as <see cref="ToString"/> writes it, such as "♠Q".</summary>
    public static Card Parse(string text) => new((Suit)"♥♠♦♣".IndexOf(text[0]), Ranks.IndexOf(text[1]));

    public override string ToString() => Suit == Suit.Jokers ? "🃏" : $"{"♥♠♦♣"[(int)Suit]}{Ranks[Rank]}";
}
