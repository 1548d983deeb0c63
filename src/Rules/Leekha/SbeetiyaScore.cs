using Quorzel.Rules.Cards;

namespace Quorzel.Rules.Leekha;

/// <summary>What a hand of Sbeetiya costs a player. Cards may have been doubled, and who has said to take no trick risks double.</summary>
public static class SbeetiyaScore
{
    public const int NoTrick = -10;

    public static int Of(IReadOnlyCollection<Card> taken, IReadOnlyCollection<Card> doubled, bool hasAnnounced)
    {
        var cost = taken.Count == 0 ? NoTrick : taken.Sum(card => Of(card, doubled));
        return hasAnnounced ? 2 * cost : cost;
    }

    /// <summary>Hearts count double once both the queen and the ten do.</summary>
    public static int Of(Card card, IReadOnlyCollection<Card> doubled) =>
        Penalties.Of(card) * (doubled.Contains(card) || (card.Suit == Suit.Hearts && doubled.Count == 2) ? 2 : 1);
}
