using Quorzel.Rules.Cards;

namespace Quorzel.Rules.Melds;

/// <summary>Runs of one suit, and sets of any size. A single two may stand for another card; in its own place it is none.</summary>
public sealed class BrazilianRules : MeldRules
{
    /// <summary>The fewest cards of a meld that brings a premium, and the most that there are in a run.</summary>
    public const int LongMeld = 7,
        FullRun = 13;

    const int Seven = 5;

    public override bool IsWild(Card card) => card.Rank == Two;

    public static int PointsOf(Card card) =>
        card.Rank == Ace ? 15
        : card.Rank is > Two and <= Seven ? 5
        : 10;

    public override double WorthOf(IReadOnlyList<Card> cards)
    {
        if (cards.Count < Fewest || cards.Count > FullRun)
            return 0;
        var twos = cards.Count(IsWild);
        var isMeld =
            twos == cards.Count || (twos < 2 && (IsSet(cards) || IsRun(cards, isWild: false) || (twos == 1 && IsRun(cards, isWild: true))));
        return isMeld ? cards.Sum(PointsOf) : 0;
    }

    /// <summary>Whether no card of the meld stands for another.</summary>
    public bool IsClean(IReadOnlyList<Card> meld) => !meld.Any(IsWild) || meld.All(IsWild) || IsRun(meld, isWild: false);

    /// <summary>What a long meld brings besides its cards.</summary>
    public int PremiumOf(IReadOnlyList<Card> meld) =>
        meld.Count < LongMeld ? 0
        : meld.Count == FullRun && !IsSet(meld) ? 2000
        : IsClean(meld) ? 200
        : 100;

    bool IsSet(IReadOnlyList<Card> cards) => cards.Where(card => !IsWild(card)).DistinctBy(card => card.Rank).Count() == 1;

    /// <param name="isWild">The two stands for another card.</param>
    bool IsRun(IReadOnlyList<Card> cards, bool isWild) =>
        cards.Where(card => !isWild || !IsWild(card)).DistinctBy(card => card.Suit).Count() == 1
        && FindRun([.. cards.Select(card => isWild && IsWild(card) ? (int?)null : card.Rank)]) is not null;
}
