using Quorzel.Rules.Cards;
using Quorzel.Rules.Vavader;

namespace Quorzel.Rules.Kout;

/// <summary>
/// Nine cards each, and two jokers among them: the big one beats everything, the small one all but the ace of trumps.
/// They may be played to any trick, but led only when the bid is high or the trumps are gone.
/// </summary>
public static class KoutRules
{
    public const int LowestBid = 5,
        HighestBid = 9,
        CardsEach = 9;

    const int Six = 4,
        Seven = 5,
        Jack = 9;

    static readonly Card small = new(Suit.Jokers, 0),
        big = new(Suit.Jokers, 1);

    /// <summary>All cards for six; for four the pack begins at seven, with the two red sixes.</summary>
    public static IReadOnlyList<Card> Pack(int players) =>
        [
            .. Card.Pack.Where(card => players == 6 || card.Rank >= Seven || card is { Rank: Six, Suit: Suit.Hearts or Suit.Diamonds }),
            small,
            big,
        ];

    public static Trick Order(Suit? trump, int players) =>
        players == 6 ? new(trump) { Trumps = "23456789TJQKxAX" } : new(trump) { Plain = "6789TJQKA", Trumps = "6789TJQKxAX" };

    /// <param name="led">The trick's first card; null for whoever leads.</param>
    /// <param name="bid">What the side of this hand has bid; 0 for the others.</param>
    /// <param name="played">All cards played so far.</param>
    public static IReadOnlyList<Card> Playable(IReadOnlyList<Card> hand, Card? led, Suit trump, int bid, IEnumerable<Card> played)
    {
        if (led is not { } first)
        {
            var isFree = hand.All(IsJoker) || played.Count(card => card.Suit == trump && card.Rank >= Jack) == 4;
            return isFree ? hand : [.. hand.Where(card => !IsJoker(card) || bid >= (card == big ? 9 : 8))];
        }
        var suit = IsJoker(first) ? trump : first.Suit;
        if (hand.All(card => card.Suit != suit))
            return hand;
        // Who is led a joker follows with a trump, and keeps the other joker.
        return [.. hand.Where(card => card.Suit == suit || (IsJoker(card) && !IsJoker(first)))];
    }

    /// <summary>A made bid scores itself; a missed one scores twice for the others.</summary>
    public static HandResult Score(int bidder, int bid, IReadOnlyList<int> tricks)
    {
        var made = tricks.Where((_, seat) => seat % 2 == bidder % 2).Sum() >= bid;
        var scores = new int[2];
        scores[made ? bidder % 2 : 1 - bidder % 2] = made ? bid : 2 * bid;
        return new(bidder, bid, scores, made);
    }

    static bool IsJoker(Card card) => card.Suit == Suit.Jokers;
}
