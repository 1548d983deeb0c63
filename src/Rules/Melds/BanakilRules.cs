using Quorzel.Rules.Cards;

namespace Quorzel.Rules.Melds;

/// <summary>
/// Runs of one suit from the three to the ace, and sets of threes or aces. Twos are as wild as jokers, but not in sets; a
/// meld may hold one of each. No card ever lies there as a two.
/// </summary>
public sealed partial class BanakilRules : MeldRules
{
    const int LargestSet = 4;

    public override bool IsWild(Card card) => base.IsWild(card) || card.Rank == Two;

    /// <summary>Wild cards count as themselves.</summary>
    public static double PointsOf(Card card) =>
        card switch
        {
            { Suit: Suit.Jokers } => 4,
            { Rank: Two } => 2,
            { Rank: < 5 } => 0.5,
            _ => 1,
        };

    public override double WorthOf(IReadOnlyList<Card> cards)
    {
        Card[] plain = [.. cards.Where(card => !IsWild(card))];
        var jokers = cards.Count(card => card.Suit == Suit.Jokers);
        var twos = cards.Count - plain.Length - jokers;
        if (cards.Count < Fewest || HasEquals(cards) || plain.Length == 0 || jokers > 1 || twos > 1)
            return 0;
        var isMeld = Array.TrueForAll(plain, card => card.Suit == plain[0].Suit)
            ? FindRuns([.. cards.Select(card => IsWild(card) ? (int?)null : card.Rank)]).Any(run => !run.Contains(Two))
            : twos == 0
                && cards.Count <= LargestSet
                && plain[0].Rank is Three or Ace
                && Array.TrueForAll(plain, card => card.Rank == plain[0].Rank);
        return isMeld ? cards.Sum(PointsOf) : 0;
    }
}
