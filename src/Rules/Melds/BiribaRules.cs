using Quorzel.Rules.Cards;

namespace Quorzel.Rules.Melds;

/// <summary>Runs of one suit with one wild card at most: a joker, or a two that does not lie in its own place.</summary>
public sealed class BiribaRules : MeldRules
{
    /// <summary>The fewest cards of a run that brings a premium.</summary>
    public const int LongRun = 7;

    public override bool IsWild(Card card) => base.IsWild(card) || card.Rank == Two;

    public override double WorthOf(IReadOnlyList<Card> cards)
    {
        if (cards.Count < Fewest || HasEquals(cards))
            return 0;
        var wild = FindWild(cards);
        Card[] plain = [.. cards.Where((_, place) => !wild[place])];
        var isRun =
            wild.Count(isWild => isWild) < 2
            && Array.TrueForAll(plain, card => card.Suit == plain[0].Suit)
            && FindRun([.. cards.Select((card, place) => wild[place] ? (int?)null : card.Rank)]) is not null;
        return isRun ? cards.Sum(BanakilRules.PointsOf) : 0;
    }

    /// <summary>Whether no card of the meld stands for another.</summary>
    public bool IsClean(IReadOnlyList<Card> meld) => !FindWild(meld).Contains(true);

    bool[] FindWild(IReadOnlyList<Card> cards) =>
        [.. cards.Select((card, place) => base.IsWild(card) || (card.Rank == Two && !IsInItsPlace(cards, place)))];

    /// <summary>A two of the run's suit beside nothing but its ace, its three, or wild cards.</summary>
    bool IsInItsPlace(IReadOnlyList<Card> cards, int place)
    {
        var two = cards[place];
        if (two.Suit != cards.GroupBy(card => card.Suit).OrderByDescending(suit => suit.Count()).ThenBy(suit => suit.Key).First().Key)
            return false;
        return cards
            .Where((_, other) => Math.Abs(other - place) == 1)
            .All(beside => IsWild(beside) || (beside.Suit == two.Suit && beside.Rank is Three or Ace));
    }
}
