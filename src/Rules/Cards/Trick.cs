namespace Quorzel.Rules.Cards;

/// <summary>The rules that trick-taking games share: follow suit if you can, and the highest card wins.</summary>
/// <remarks>Jokers, where a game has them, belong to the trumps.</remarks>
public sealed record Trick(Suit? Trump = null)
{
    const string Usual = "23456789TJQKA";

    /// <summary>The ranks of a plain suit, lowest first.</summary>
    public string Plain { get; init; } = Usual;

    /// <summary>The ranks of the trumps, lowest first; "x" and "X" are the small and the big joker.</summary>
    public string Trumps { get; init; } = Usual + "xX";

    public Suit? SuitOf(Card card) => card.Suit == Suit.Jokers ? Trump : card.Suit;

    /// <summary>How high a card stands in its suit.</summary>
    public int Height(Card card) => SuitOf(card) == Trump ? Trumps.IndexOf(Letter(card)) : Plain.IndexOf(Letter(card));

    /// <param name="led">The trick's first card; null for whoever leads.</param>
    public IReadOnlyList<Card> Playable(IReadOnlyList<Card> hand, Card? led)
    {
        if (led is not { } first)
            return hand;
        Card[] following = [.. hand.Where(card => SuitOf(card) == SuitOf(first))];
        return following.Length > 0 ? following : hand;
    }

    /// <summary>Whether a card would take the trick from the card that holds it so far.</summary>
    public bool Beats(Card card, Card holder) => SuitOf(card) == SuitOf(holder) ? Height(card) > Height(holder) : SuitOf(card) == Trump;

    /// <summary>The seat that holds the trick, which may still be short of cards.</summary>
    /// <param name="cards">One for each seat, null where none has been played.</param>
    public int Holder(IReadOnlyList<Card?> cards, int leader)
    {
        var holder = leader;
        for (var i = 1; i < cards.Count; i++)
        {
            var seat = (leader + i) % cards.Count;
            if (cards[seat] is { } card && Beats(card, cards[holder]!.Value))
                holder = seat;
        }
        return holder;
    }

    static char Letter(Card card) => card.Suit == Suit.Jokers ? "xX"[card.Rank] : Usual[card.Rank];
}
