using Quorzel.Rules.Baloot;
using Quorzel.Rules.Cards;

namespace Quorzel.LocalServer.Tables.Baloot;

/// <summary>What an opponent says who counts his high cards.</summary>
static class BalootBidder
{
    const double Buys = 5,
        InsteadOfHokm = 6;
    const int Nine = 7,
        Ten = 8,
        Jack = 9,
        King = 11,
        Ace = 12;

    /// <summary>For doubling, and for each answer to it.</summary>
    static readonly double[] raises = [4, 6.5, 5.5, 8];

    public static string Choose(Buying buying, int seat, IReadOnlyList<Card> hand, Card turned)
    {
        var bids = buying.Bids;
        Card[] whole = [.. hand, turned];
        if (bids.Contains("confirm_hokm"))
            return InSun(whole) >= InsteadOfHokm ? "sun" : "confirm_hokm";
        if (buying.IsRaising)
        {
            Card[] held = seat == buying.Buyer && !buying.IsAshkal ? whole : [.. hand];
            var strength = buying.Purchase! switch
            {
                { Trump: { } trump } => InHokm(held, trump),
                { Kind: Sheryeh.Tito } => InTito(held),
                _ => InSun(held),
            };
            return strength >= raises[buying.Multiplier - 1] ? bids[0] : "bas";
        }

        if (bids.Contains("ashkal") && turned.Rank < Ten && InSun(hand) >= InsteadOfHokm)
            return "ashkal";
        if (bids.Contains("tito") && InTito(whole) >= Buys)
            return "tito";
        if (InSun(whole) >= Buys)
            return "sun";
        var suits = bids.Contains("hokm")
            ? [turned.Suit]
            : Enumerable.Range(0, 4).Select(suit => (Suit)suit).Where(suit => bids.Contains(NameOf(suit))).ToArray();
        var best = suits.OrderByDescending(suit => InHokm(whole, suit)).Take(1).Where(suit => InHokm(whole, suit) >= Buys).ToArray();
        return best.Length == 0 ? bids[^1]
            : bids.Contains("hokm") ? "hokm"
            : NameOf(best[0]);
    }

    public static double InSun(IReadOnlyList<Card> hand) =>
        hand.Sum(card =>
            card.Rank switch
            {
                Ace => 1.6,
                Ten => hand.Any(other => other.Suit == card.Suit && other != card) ? 0.8 : 0.3,
                King => hand.Any(other => other.Suit == card.Suit && other.Rank is Ace or Ten) ? 0.6 : 0.2,
                _ => 0.1,
            }
        );

    public static double InTito(IReadOnlyList<Card> hand) =>
        hand.Sum(card =>
            card.Rank switch
            {
                Jack => 1.7,
                Nine => hand.Any(other => other.Suit == card.Suit && other != card) ? 0.9 : 0.5,
                Ace => 0.4,
                _ => 0.1,
            }
        );

    public static double InHokm(IReadOnlyList<Card> hand, Suit trump) =>
        hand.Sum(card =>
            (card.Suit == trump, card.Rank) switch
            {
                (true, Jack) => 2.6,
                (true, Nine) => 1.8,
                (true, Ace) => 1.2,
                (true, _) => 0.9,
                (false, Ace) => 1,
                (false, Ten) => 0.4,
                _ => 0,
            }
        );

    static string NameOf(Suit suit) => suit.ToString().ToLowerInvariant();
}
