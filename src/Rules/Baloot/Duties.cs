using Quorzel.Rules.Cards;

namespace Quorzel.Rules.Baloot;

/// <summary>What a player must do with the cards on the table before him.</summary>
/// <param name="Trick">In the order of play; empty for whoever leads.</param>
/// <param name="IsClosed">The stake was raised "closed": trumps are led only by whoever has nothing else.</param>
/// <param name="IsIkka">The card that was led is the highest left of its suit.</param>
public sealed record Duties(Purchase Purchase, IReadOnlyList<Card> Trick, bool IsClosed, bool IsIkka)
{
    const int Ace = 12;

    Trick Order => Purchase.Order;

    public IReadOnlyList<Card> Playable(IReadOnlyList<Card> hand)
    {
        if (Trick.Count == 0)
            return IsClosed ? Any(hand, card => card.Suit != Purchase.Trump) ?? hand : hand;

        var led = Trick[0].Suit;
        var following = Any(hand, card => card.Suit == led);
        return Purchase.Kind switch
        {
            Sheryeh.Sun => following ?? hand,
            Sheryeh.Tito when following is null || Holder == Trick.Count - 2 => following ?? hand,
            Sheryeh.Tito => Any(following, Beats) ?? following,
            _ when following is not null && led != Purchase.Trump => following,
            _ when IsPartnerSafe => following ?? hand,
            _ when Trick.Any(card => card.Suit == Purchase.Trump) => Any(hand, card => card.Suit == Purchase.Trump && Beats(card))
                ?? following
                ?? hand,
            _ => Any(hand, card => card.Suit == Purchase.Trump) ?? hand,
        };
    }

    /// <summary>
    /// The breach that two cards of a player prove: one that he played, and one that he held and had to play instead.
    /// </summary>
    public Breach? BreachBy(Card played, Card held)
    {
        if (Playable([played, held]).Contains(played))
            return null;
        return Trick.Count == 0 ? Breach.LedTrump
            : held.Suit == Trick[0].Suit && played.Suit != held.Suit ? Breach.DidNotFollow
            : played.Suit == Purchase.Trump ? Breach.DidNotGoOver
            : Breach.DidNotTrump;
    }

    /// <summary>The place in the trick of the card that holds it.</summary>
    int Holder
    {
        get
        {
            var holder = 0;
            for (var i = 1; i < Trick.Count; i++)
                if (Order.Beats(Trick[i], Trick[holder]))
                    holder = i;
            return holder;
        }
    }

    /// <summary>Nobody need go over a partner whose card is sure to take the trick.</summary>
    bool IsPartnerSafe =>
        Trick.Count > 1
        && Holder == Trick.Count - 2
        && (Trick.Count == 3 || Trick[Holder].Suit == Purchase.Trump || IsIkka || Trick[Holder].Rank == Ace);

    bool Beats(Card card) => Order.Beats(card, Trick[Holder]);

    static Card[]? Any(IReadOnlyList<Card> cards, Func<Card, bool> isWanted) =>
        cards.Where(isWanted).ToArray() is { Length: > 0 } wanted ? wanted : null;
}
