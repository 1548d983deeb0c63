using Quorzel.Rules.Cards;

namespace Quorzel.Rules.Melds;

/// <summary>Pairs of one rank. A joker makes a pair with any other card.</summary>
public sealed class ShayebRules : MeldRules
{
    public override int Fewest => 2;

    public override double WorthOf(IReadOnlyList<Card> cards) =>
        cards.Count == Fewest && cards.Where(card => !IsWild(card)).DistinctBy(card => card.Rank).Count() == 1 ? Fewest : 0;
}
