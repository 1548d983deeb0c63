using Quorzel.Rules.Cards;

namespace Quorzel.Rules.Baloot;

/// <summary>"The rest is ours", said by whoever leads to one of the last tricks.</summary>
public static class Siwa
{
    public const int Fewest = 2,
        Most = 4;

    /// <summary>Whether the player can take every trick to come, with a partner who helps, whatever the others do.</summary>
    public static bool IsRight(Purchase purchase, bool isClosed, IReadOnlyList<IReadOnlyList<Card>> hands, int leader)
    {
        return hands[leader].Count == 0 || Playable([], leader).Any(card => Holds([card], Without(hands, leader, card)));

        IEnumerable<Card> Playable(Card[] trick, int seat) => new Duties(purchase, trick, isClosed, IsIkka: false).Playable(hands[seat]);

        bool Holds(Card[] trick, IReadOnlyList<IReadOnlyList<Card>> rest)
        {
            if (trick.Length == hands.Count)
                return IsRight(purchase, isClosed, rest, leader);
            var seat = (leader + trick.Length) % hands.Count;
            return trick.Length == 2 ? Playable(trick, seat).Any(Answer) : Playable(trick, seat).All(Answer);

            bool Answer(Card card) => !purchase.Order.Beats(card, trick[0]) && Holds([.. trick, card], Without(rest, seat, card));
        }
    }

    /// <summary>Whether no card that others may still hold goes over any of the hand's.</summary>
    public static bool IsSure(Purchase purchase, IReadOnlyCollection<Card> hand, IReadOnlyCollection<Card> unseen) =>
        hand.All(card => !unseen.Any(other => purchase.Order.Beats(other, card)));

    static IReadOnlyList<IReadOnlyList<Card>> Without(IReadOnlyList<IReadOnlyList<Card>> hands, int seat, Card card) =>
        [.. hands.Select((hand, other) => other == seat ? [.. hand.Where(own => own != card)] : hand)];
}
