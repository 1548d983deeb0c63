using Quorzel.Rules.Cards;

namespace Quorzel.Rules.SevenOfDiamonds;

/// <summary>
/// The seven of diamonds is laid first, and rows grow from the sevens down to the twos and up to the aces. The first to be
/// rid of all cards wins for both partners what the other side still holds.
/// </summary>
public static class SevensRules
{
    public const int HighestMultiplier = 3;

    /// <summary>For ending the hand with a seven.</summary>
    public const int PointsOfLastSeven = 200;

    const int Ace = 12;

    public static readonly SuitRows Layout = new(5);

    public static readonly Card First = Card.Parse("♦7");

    public static bool MayLay(Card card, IReadOnlyCollection<Card> laid) => laid.Count == 0 ? card == First : Layout.MayLay(card, laid);

    public static int WorthOf(Card card) => card.Rank == Ace ? 20 : 10;

    /// <summary>What the hand brings the side that has won it.</summary>
    /// <param name="last">The card that ended it.</param>
    /// <param name="left">What the other side still holds.</param>
    public static int PointsOf(Card last, IEnumerable<Card> left, int multiplier) =>
        multiplier * left.Sum(WorthOf) + (last.Rank == Layout.Opening ? PointsOfLastSeven : 0);
}
