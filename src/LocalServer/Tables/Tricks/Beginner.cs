using Quorzel.Rules.Cards;

namespace Quorzel.LocalServer.Tables.Tricks;

/// <summary>Plays tricks as a beginner who has been told the essentials: win cheaply, spare your partner, throw low.</summary>
static class Beginner
{
    const int Ace = 12;
    const int Queen = 10;

    /// <param name="playable">What the rules allow.</param>
    /// <param name="trick">By seat, null where nothing lies yet.</param>
    public static Card Choose(IReadOnlyList<Card> playable, IReadOnlyList<Card?> trick, int seat, int leader, Suit? trump)
    {
        if (trick.All(card => card is null)) return Lead(playable, trump);

        var holder = Trick.Holder(trick, leader, trump);
        var best = trick[holder]!.Value;
        var isLast = trick.Count(card => card is null) == 1;
        var isPartners = holder % 2 == seat % 2;
        if (isPartners && (isLast || best.Rank >= Queen || best.Suit == trump)) return Lowest(playable, trump);

        Card[] winning = [.. playable.Where(card => Trick.Beats(card, best, trump))];
        if (winning.Length == 0) return Lowest(playable, trump);

        // With others still to come, only a high card is worth playing over.
        var cheapest = Lowest(winning, trump);
        return isLast || cheapest.Suit == trump ? cheapest : winning.MaxBy(card => card.Rank);
    }

    static Card Lead(IReadOnlyList<Card> hand, Suit? trump)
    {
        var aces = hand.Where(card => card.Rank == Ace && card.Suit != trump).ToArray();
        if (aces.Length > 0) return aces.MinBy(ace => hand.Count(card => card.Suit == ace.Suit));
        var trumps = hand.Where(card => card.Suit == trump).ToArray();
        return trumps.Length >= 4 ? trumps.MaxBy(card => card.Rank) : Lowest(hand, trump);
    }

    static Card Lowest(IReadOnlyList<Card> cards, Suit? trump) =>
        cards.MinBy(card => (card.Suit == trump ? 100 : 0) + card.Rank);
}
