using Quorzel.Rules.Cards;

namespace Quorzel.Rules.Melds;

/// <summary>Runs of one suit, and sets of three or four. One joker stands for any card and counts as that card.</summary>
public sealed class HandRules : MeldRules
{
    const int Ten = 8,
        LargestSet = 4,
        LongRun = 9;

    /// <summary>Whoever has declared a concan may lay both jokers into one long run.</summary>
    public bool HasDeclared { get; init; }

    /// <summary>An ace counts eleven at either end of a run.</summary>
    public static int PointsOf(int rank) =>
        rank == Ace ? 11
        : rank >= Ten ? 10
        : rank + 2;

    public override double WorthOf(IReadOnlyList<Card> cards)
    {
        Card[] plain = [.. cards.Where(card => !IsWild(card))];
        if (cards.Count < Fewest || HasEquals(cards) || plain.Length == 0)
            return 0;
        var isOfOneSuit = Array.TrueForAll(plain, card => card.Suit == plain[0].Suit);
        if (cards.Count - plain.Length > 1 && !(HasDeclared && isOfOneSuit && cards.Count >= LongRun))
            return 0;
        if (Array.TrueForAll(plain, card => card.Rank == plain[0].Rank))
            return cards.Count <= LargestSet ? cards.Count * PointsOf(plain[0].Rank) : 0;
        return isOfOneSuit && FindRun([.. cards.Select(card => IsWild(card) ? (int?)null : card.Rank)]) is { } run ? run.Sum(PointsOf) : 0;
    }
}
