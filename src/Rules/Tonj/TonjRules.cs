using Quorzel.Rules.Cards;

namespace Quorzel.Rules.Tonj;

/// <summary>
/// Two players with two decks. Each wants to be rid of his starters and of his deck: onto the foundations, onto the houses
/// between the players, or onto the other's piles. Aces are low on the foundations and high elsewhere.
/// </summary>
public static class TonjRules
{
    public const int Starters = 13;
    public const int Houses = 8;
    public const int Foundations = 8;

    const int Ace = 12,
        Ranks = 13;

    public static bool IsAce(Card card) => card.Rank == Ace;

    /// <summary>Foundations grow by suit from the ace to the king.</summary>
    /// <param name="top">The last card there, if any.</param>
    public static bool MayGoUp(Card card, Card? top) =>
        top is { } last ? card.Suit == last.Suit && !IsAce(card) && card.Rank == (last.Rank + 1) % Ranks : IsAce(card);

    /// <summary>Houses go down in colours that alternate; an empty one takes any card.</summary>
    public static bool MayBuild(Card card, Card? top) =>
        top is not { } last || (last.Rank == card.Rank + 1 && IsBlack(last) != IsBlack(card));

    /// <summary>The other player's piles take neighbours in the same suit.</summary>
    public static bool MayLoad(Card card, Card top) => card.Suit == top.Suit && Math.Abs(card.Rank - top.Rank) == 1;

    static bool IsBlack(Card card) => card.Suit is Suit.Spades or Suit.Clubs;
}
