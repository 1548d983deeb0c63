namespace Quorzel.Rules.Cards;

/// <summary>The rules that trick-taking games share: follow suit if you can, and the highest card wins.</summary>
public static class Trick
{
    /// <param name="led">The suit of the trick's first card; null for whoever leads.</param>
    public static IReadOnlyList<Card> Playable(IReadOnlyList<Card> hand, Suit? led)
    {
        Card[] following = [.. hand.Where(card => card.Suit == led)];
        return following.Length > 0 ? following : hand;
    }

    /// <summary>Whether a card would take the trick from the card that holds it so far.</summary>
    public static bool Beats(Card card, Card holder, Suit? trump) =>
        card.Suit == holder.Suit ? card.Rank > holder.Rank : card.Suit == trump;

    /// <summary>The seat that holds the trick, which may still be short of cards.</summary>
    /// <param name="cards">One for each seat, null where none has been played.</param>
    public static int Holder(IReadOnlyList<Card?> cards, int leader, Suit? trump)
    {
        var holder = leader;
        for (var i = 1; i < cards.Count; i++)
        {
            var seat = (leader + i) % cards.Count;
            if (cards[seat] is { } card && Beats(card, cards[holder]!.Value, trump)) holder = seat;
        }
        return holder;
    }
}
