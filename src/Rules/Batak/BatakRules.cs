using Quorzel.Rules.Cards;

namespace Quorzel.Rules.Batak;

/// <summary>
/// A trick must be beaten by whoever can, and trumped by whoever cannot follow. Trumps are not led before one has fallen.
/// </summary>
public static class BatakRules
{
    public const int LowestBid = 5;
    public const int HighestBid = 13;

    /// <summary>What the first to speak plays for when nobody bids.</summary>
    public const int ForcedBid = 4;

    /// <param name="trick">By seat; nothing lies there yet for whoever leads.</param>
    public static IReadOnlyList<Card> Playable(
        IReadOnlyList<Card> hand,
        IReadOnlyList<Card?> trick,
        int leader,
        Suit trump,
        bool hasTrumpFallen
    )
    {
        var order = new Trick(trump);
        if (trick[leader] is not { } led)
            return hasTrumpFallen ? hand : Any(hand, card => card.Suit != trump) ?? hand;

        var best = trick[order.Holder(trick, leader)]!.Value;
        var due = Any(hand, card => card.Suit == led.Suit) ?? Any(hand, card => card.Suit == trump) ?? hand;
        return Any(due, card => order.Beats(card, best)) ?? due;
    }

    /// <summary>Everybody scores his tricks; a bid that is missed, or a hand without a trick, costs the bid.</summary>
    public static IReadOnlyList<int> Score(IReadOnlyList<int> tricks, int bidder, int bid) =>
        [.. tricks.Select((taken, seat) => taken < (seat == bidder ? bid : 1) ? -bid : taken)];

    static Card[]? Any(IReadOnlyList<Card> cards, Func<Card, bool> isWanted) =>
        cards.Where(isWanted).ToArray() is { Length: > 0 } wanted ? wanted : null;
}
