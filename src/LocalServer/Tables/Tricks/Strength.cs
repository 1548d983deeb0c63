using Quorzel.Rules.Cards;

namespace Quorzel.LocalServer.Tables.Tricks;

/// <summary>What a hand is worth to a beginner who counts on his fingers.</summary>
static class Strength
{
    const double FromPartner = 4;

    // Ace, king, queen, jack.
    static readonly double[] AsTrump = [1, 0.9, 0.7, 0.4];
    static readonly double[] Beside = [0.9, 0.55, 0.2, 0];

    /// <summary>The best trump, and the tricks that both partners should take with it.</summary>
    public static (Suit Trump, double Tricks) Of(IReadOnlyList<Card> hand) =>
        Enumerable.Range(0, 4).Select(suit => ((Suit)suit, WithPartner((Suit)suit, hand))).MaxBy(choice => choice.Item2);

    public static double WithPartner(Suit? trump, IReadOnlyList<Card> hand) => FromPartner + Alone(trump, hand);

    /// <summary>The tricks that the hand takes by itself.</summary>
    public static double Alone(Suit? trump, IReadOnlyList<Card> hand)
    {
        var length = hand.Count(card => card.Suit == trump);
        var honours = hand.Sum(card => Worth(card, card.Suit == trump ? AsTrump : Beside));
        var longTrumps = Math.Max(0, length - 4) * 0.9;
        var voids = Enumerable.Range(0, 4).Count(suit => hand.All(card => card.Suit != (Suit)suit));
        return honours + longTrumps + (length >= 4 ? voids : 0);
    }

    static double Worth(Card card, double[] worth) => card.Rank >= 9 ? worth[12 - card.Rank] : 0;
}
