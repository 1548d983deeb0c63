using Quorzel.Rules.Cards;

namespace Quorzel.Rules.Fishing;

/// <summary>
/// A card takes those of its rank, and numbers that add up to it. A jack takes all that lies there, and so does the seven
/// of diamonds. Whoever clears the table makes a basra, but not with a jack.
/// </summary>
public static class BasraRules
{
    public const int PointsOfBasra = 10;

    const int Jack = 9,
        Ace = 12;
    const int MostCards = 26,
        PointsOfMost = 30;
    const int LargestNumber = 10;

    static readonly Card seven = Card.Parse("♦7");

    /// <summary>Such a card is not among the first on the table.</summary>
    public static bool TakesAll(Card card) => card.Rank == Jack || card == seven;

    /// <summary>What the card takes from the table. Of several ways, the one that brings the most cards.</summary>
    public static IReadOnlyList<Card> Taken(Card played, IReadOnlyList<Card> table)
    {
        if (TakesAll(played))
            return table;
        var equal = table.Where(card => card.Rank == played.Rank);
        Card[] smaller = [.. table.Where(card => NumberOf(card) is var number && number > 0 && number < NumberOf(played))];
        return [.. equal, .. Sums(smaller, NumberOf(played))];
    }

    /// <param name="taken">What the card takes.</param>
    public static bool IsBasra(Card played, IReadOnlyList<Card> table, IReadOnlyList<Card> taken)
    {
        if (table.Count == 0 || taken.Count < table.Count || played.Rank == Jack)
            return false;
        return played != seven || (table.All(card => NumberOf(card) > 0) && table.Sum(NumberOf) <= LargestNumber);
    }

    /// <summary>What certain cards are worth to whoever has taken them.</summary>
    public static int WorthOf(Card card) =>
        card switch
        {
            { Rank: Jack or Ace } => 1,
            { Suit: Suit.Clubs, Rank: 0 } => 2,
            { Suit: Suit.Diamonds, Rank: 8 } => 3,
            _ => 0,
        };

    /// <summary>What it brings to have taken so many of the cards.</summary>
    public static int PointsForMost(int taken) => taken > MostCards ? PointsOfMost : 0;

    /// <summary>An ace counts one, and the pictures are no numbers.</summary>
    static int NumberOf(Card card) =>
        card.Rank == Ace ? 1
        : card.Rank < Jack ? card.Rank + 2
        : 0;

    /// <summary>As many of the cards as can be put together to groups with that sum; of equally many, the more precious.</summary>
    static IReadOnlyList<Card> Sums(IReadOnlyList<Card> cards, int sum)
    {
        if (cards.Count == 0 || cards.Sum(NumberOf) < sum)
            return [];
        IReadOnlyList<Card> rest = [.. cards.Skip(1)];
        return Groups(rest, sum - NumberOf(cards[0]))
            .Select(group => (Card[])[cards[0], .. group, .. Sums([.. rest.Except(group)], sum)])
            .Append([.. Sums(rest, sum)])
            .MaxBy(found => 100 * found.Length + found.Sum(WorthOf))!;
    }

    static IEnumerable<Card[]> Groups(IReadOnlyList<Card> cards, int sum)
    {
        if (sum == 0)
            return
            [
                [],
            ];
        return cards.SelectMany(
            (card, i) =>
                NumberOf(card) > sum ? [] : Groups([.. cards.Skip(i + 1)], sum - NumberOf(card)).Select(group => (Card[])[card, .. group])
        );
    }
}
