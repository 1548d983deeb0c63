using Quorzel.Rules.Cards;

namespace Quorzel.LocalServer.Tables.Tricks;

/// <summary>
/// Plays tricks as a beginner who has been told the essentials: win cheaply, spare your partner, throw low. Or, where
/// tricks are not wanted: stay below, and get rid of what hurts.
/// </summary>
sealed class Beginner(Trick order, Aim aim)
{
    const int FewHigher = 2;

    /// <summary>The cards played so far in this hand.</summary>
    public IReadOnlyCollection<Card> Seen { get; init; } = [];

    /// <summary>What it costs to take a card.</summary>
    public Func<Card, int> Cost { get; init; } = _ => 0;

    public Func<int, int, bool> ArePartners { get; init; } = (seat, other) => seat % 2 == other % 2;

    /// <param name="playable">What the rules allow of the hand.</param>
    /// <param name="trick">By seat, null where nothing lies yet.</param>
    public Card Choose(IReadOnlyList<Card> hand, IReadOnlyList<Card> playable, IReadOnlyList<Card?> trick, int seat, int leader)
    {
        var wantsTrick = aim.Tricks > 0 && hand.Count(card => Above(card, hand) == 0) <= aim.Tricks;
        if (trick.All(card => card is null))
            return wantsTrick ? LeadToWin(hand, playable) : LeadToLose(hand, playable);

        var holder = order.Holder(trick, leader);
        var best = trick[holder]!.Value;
        var isLast = trick.Count(card => card is null) == 1;
        var isPartners = ArePartners(seat, holder);
        return wantsTrick ? Win(hand, playable, best, isLast, isPartners) : Duck(hand, playable, best, isLast, isPartners);
    }

    Card LeadToWin(IReadOnlyList<Card> hand, IReadOnlyList<Card> playable)
    {
        var sure = playable.Where(card => !IsTrump(card) && Above(card, hand) == 0).ToArray();
        if (sure.Length > 0)
            return sure.MinBy(card => hand.Count(other => order.SuitOf(other) == order.SuitOf(card)));
        var trumps = playable.Where(IsTrump).ToArray();
        return trumps.Length >= 4 ? trumps.MaxBy(order.Height) : Lowest(playable);
    }

    Card Win(IReadOnlyList<Card> hand, IReadOnlyList<Card> playable, Card best, bool isLast, bool isPartners)
    {
        if (isPartners && (isLast || IsTrump(best) || Above(best, hand) <= FewHigher))
            return Lowest(playable);

        Card[] winning = [.. playable.Where(card => order.Beats(card, best))];
        if (winning.Length == 0)
            return Lowest(playable);

        // With others still to come, only a high card is worth playing over.
        var (cheapest, highest) = (Lowest(winning), winning.MaxBy(order.Height));
        return isLast || IsTrump(cheapest) ? cheapest
            : Above(highest, hand) == 0 ? highest
            : Lowest(playable);
    }

    // A low card that others must go over; never one that nobody can.
    Card LeadToLose(IReadOnlyList<Card> hand, IReadOnlyList<Card> playable) =>
        playable.MinBy(card => (Above(card, hand) == 0 ? 1000 : 0) + 20 * Cost(card) + 10 * Below(card, hand) + order.Height(card));

    Card Duck(IReadOnlyList<Card> hand, IReadOnlyList<Card> playable, Card best, bool isLast, bool isPartners)
    {
        // What stays below the best card is thrown on whoever takes the trick, the worst of it first.
        Card[] losing = [.. playable.Where(card => !order.Beats(card, best))];
        if (losing.Length > 0)
            return losing.MaxBy(card => (isPartners ? -100 : 100) * Cost(card) + Danger(card, hand));

        // Whoever takes the trick in any case does it with the highest card that costs nothing.
        return isLast
            ? playable.MinBy(card => 100 * Cost(card) - order.Height(card))
            : playable.MinBy(card => 100 * Cost(card) + order.Height(card));
    }

    /// <summary>How much a card is likely to take, and what falls to it.</summary>
    int Danger(Card card, IReadOnlyList<Card> hand)
    {
        var threat = Unseen(card, hand).Where(other => order.Height(other) < order.Height(card)).Sum(other => Cost(other));
        return order.Height(card) + 3 * threat;
    }

    int Above(Card card, IReadOnlyList<Card> hand) => Unseen(card, hand).Count(other => order.Height(other) > order.Height(card));

    int Below(Card card, IReadOnlyList<Card> hand) => Unseen(card, hand).Count(other => order.Height(other) < order.Height(card));

    /// <summary>The cards of the same suit that others may still hold.</summary>
    IEnumerable<Card> Unseen(Card card, IReadOnlyList<Card> hand) =>
        Card.Pack.Where(other => order.SuitOf(other) == order.SuitOf(card) && order.Height(other) >= 0).Except(Seen).Except(hand);

    bool IsTrump(Card card) => order.SuitOf(card) == order.Trump;

    Card Lowest(IReadOnlyList<Card> cards) => cards.MinBy(card => (IsTrump(card) ? 100 : 0) + order.Height(card));
}
