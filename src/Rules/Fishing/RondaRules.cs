using Quorzel.Rules.Cards;

namespace Quorzel.Rules.Fishing;

/// <summary>
/// Forty cards. A card takes its equal, and with it those that follow upwards without a gap. Equal cards in a new hand
/// are announced.
/// </summary>
public static class RondaRules
{
    public const int PointsOfMisa = 1;

    const int Half = 20;

    /// <summary>As they follow each other: an ace is the lowest, and a seven is followed by a ten.</summary>
    static readonly int[] ranks = [12, 0, 1, 2, 3, 4, 5, 8, 9, 10];

    public static IReadOnlyList<Card> Pack { get; } = [.. Card.Pack.Where(card => ranks.Contains(card.Rank))];

    /// <summary>What it brings to take the card that was just played, to take that one back, and to have the last word.</summary>
    public static IReadOnlyList<int> PointsOfBlows { get; } = [1, 5, 10];

    /// <summary>From 0 for an ace to 9 for a king.</summary>
    public static int HeightOf(Card card) => Array.IndexOf(ranks, card.Rank);

    public static IReadOnlyList<Card> Taken(Card played, IReadOnlyList<Card> table)
    {
        var taken = new List<Card>();
        for (var height = HeightOf(played); table.Where(card => HeightOf(card) == height).ToArray() is [var next, ..]; height++)
            taken.Add(next);
        return taken;
    }

    /// <summary>The most cards that are equal, and how high they are.</summary>
    public static (int Count, int Height) EqualsIn(IEnumerable<Card> hand)
    {
        var equal = hand.GroupBy(HeightOf).MaxBy(group => group.Count())!;
        return (equal.Count(), equal.Key);
    }

    public static int PointsForEquals(int count) =>
        count switch
        {
            3 => 5,
            2 => 1,
            _ => 0,
        };

    /// <summary>Each card beyond half of them counts one.</summary>
    public static int PointsForCards(int taken) => Math.Max(0, taken - Half);
}
