using Quorzel.Rules.Cards;

namespace Quorzel.Rules.Omani;

/// <summary>
/// Three cards in the hand, and one drawn after each trick. Any card may be played to any trick. The cards taken count,
/// and more than half of what they are worth wins the hand.
/// </summary>
public static class Omani61Rules
{
    public const int Players = 6,
        CardsEach = 3,
        Goal = 61;

    /// <summary>A side begins with so many counters, lays one off for each hand it wins, and has won the game with so many left.</summary>
    public const int Counters = 8,
        LastCounters = 2;

    const int Six = 4;
    const string Ranks = "6789JQKTA";

    /// <summary>From the sixes on.</summary>
    public static IReadOnlyList<Card> Pack { get; } = [.. Card.Pack.Where(card => card.Rank >= Six)];

    /// <summary>The low cards, which nobody plays: the even seats count with the red ones, the odd seats with the black ones.</summary>
    public static IReadOnlyList<Card> CountersOf(int side) =>
        [.. Card.Pack.Where(card => card.Rank < Six && (card.Suit is Suit.Spades or Suit.Clubs) == (side % 2 == 1))];

    /// <summary>The ten comes right below the ace.</summary>
    public static Trick Order(Suit? trump) => new(trump) { Plain = Ranks, Trumps = Ranks };

    public static int ValueOf(Card card) =>
        card.ToString()[^1] switch
        {
            'A' => 11,
            'T' => 10,
            'K' => 4,
            'Q' => 3,
            'J' => 2,
            _ => 0,
        };
}
