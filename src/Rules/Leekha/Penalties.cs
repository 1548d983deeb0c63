using Quorzel.Rules.Cards;

namespace Quorzel.Rules.Leekha;

/// <summary>The cards that nobody wants: the queen of spades, the ten of diamonds, and every heart.</summary>
public static class Penalties
{
    public static readonly Card Queen = Card.Parse("♠Q");
    public static readonly Card Ten = Card.Parse("♦T");

    public static int Of(Card card) =>
        card == Queen ? 13
        : card == Ten ? 10
        : card.Suit == Suit.Hearts ? 1
        : 0;

    /// <summary>Who cannot follow suit must get rid of the queen or the ten.</summary>
    public static IReadOnlyList<Card> Playable(IReadOnlyList<Card> hand, Card? led)
    {
        var playable = new Trick().Playable(hand, led);
        if (led is not { } first || playable.Any(card => card.Suit == first.Suit))
            return playable;
        Card[] toShed = [.. playable.Where(card => card == Queen || card == Ten)];
        return toShed.Length > 0 ? toShed : playable;
    }
}
