using Quorzel.Rules.Cards;

namespace Quorzel.Rules.Melds;

// How cards join groups that lie there.
public sealed partial class MeldGrid
{
    const int Ace = 12,
        ShortestSplit = 2;

    /// <summary>
    /// Adds cards to a group at the cell or beside it: to two groups that they connect, to its beginning or end, into the gap of a pair,
    /// or into a run that then falls into two.
    /// </summary>
    /// <returns>None if they fit nowhere there.</returns>
    public MeldGrid? Join(IReadOnlyList<Card> cards, int row, int column)
    {
        var (before, at, after) = (GroupAt(row, column - 1), GroupAt(row, column), GroupAt(row, column + 1));
        if (at is null && before is not null && after is not null && IsGroup([.. before.Cards, .. cards, .. after.Cards]))
            return Replace(
                [before, after],
                [
                    [.. before.Cards, .. cards, .. after.Cards],
                ]
            );
        return new[] { at, before, after }
            .OfType<GridGroup>()
            .DistinctBy(group => group.Start)
            .Select(group =>
                WaysInto(group.Cards, cards).FirstOrDefault(parts => parts.All(IsGroup)) is { } parts ? Replace([group], parts) : null
            )
            .FirstOrDefault(joined => joined is not null);
    }

    /// <summary>Where one free cell parts a card from a pair of its rank, it joins them.</summary>
    public MeldGrid CloseSets()
    {
        var (grid, groups) = (this, Groups.ToArray());
        for (var i = 1; i < groups.Length; i++)
        {
            var (left, right) = (groups[i - 1], groups[i]);
            Card[] cards = [.. left.Cards, .. right.Cards];
            if (
                left.Row != right.Row
                || right.Start != left.End + 1
                || cards.Length != 3
                || cards.Any(card => card.Rank != cards[0].Rank)
                || !Rules.IsMeld(cards)
            )
                continue;
            var (alone, to) = right.Cards.Count == 1 ? (right, left.End) : (left, left.Start + 1);
            grid = grid.Without(alone.Cards).Put(alone.Cards, alone.Row, to)!;
            i++;
        }
        return grid;
    }

    /// <summary>A meld, or two cards that may become one.</summary>
    public static bool IsGroup(IReadOnlyList<Card> cards) =>
        cards.Count != 2 ? Rules.IsMeld(cards)
        : cards[0].Rank == cards[1].Rank ? cards[0].Suit != cards[1].Suit
        : cards[0].Suit == cards[1].Suit && Math.Abs(cards[0].Rank - cards[1].Rank) is 1 or Ace;

    static IEnumerable<Card[][]> WaysInto(IReadOnlyList<Card> group, IReadOnlyList<Card> cards)
    {
        Card[][] atStart =

            [
                [.. cards, .. group],
            ],
            atEnd =

            [
                [.. group, .. cards],
            ];
        // Where a card would fit at both ends, an ace lies below a two, and others lie as they count.
        var isSmaller = cards[^1].Rank == Ace ? group[0].Rank == 0 : cards[^1].Rank < group[0].Rank;
        yield return isSmaller ? atStart : atEnd;
        yield return isSmaller ? atEnd : atStart;
        if (cards.Count > 1)
            yield break;
        if (group.Count == 2)
            yield return
            [
                [group[0], cards[0], group[1]],
            ];
        var place = group.TakeWhile(card => Packs.KindOf(card) != Packs.KindOf(cards[0])).Count();
        if (
            group.Count >= 2 * ShortestSplit
            && group.All(card => card.Suit == cards[0].Suit)
            && place >= ShortestSplit - 1
            && group.Count - place >= ShortestSplit
        )
            yield return
            [
                [.. group.Take(place), cards[0]],
                [.. group.Skip(place)],
            ];
    }

    /// <summary>Puts new groups in the place of old ones, or where there is room for them.</summary>
    MeldGrid? Replace(GridGroup[] old, Card[][] parts)
    {
        var (row, start) = (old[0].Row, old[0].Start);
        // What is added at the beginning goes to the left of it.
        if (parts[0][0] != old[0].Cards[0] && parts.Length == 1)
            start -= Enumerable.Range(0, parts[0].Length).First(place => parts[0][place] == old[0].Cards[0]);
        var groups = GroupsIn(row).Where(group => !old.Any(other => other.Start == group.Start)).ToList();
        var at = groups.Count(group => group.Start < old[0].Start);
        groups.InsertRange(at, parts.Select((cards, place) => new GridGroup(row, place == 0 ? Math.Max(0, start) : 0, cards)));
        if (Arrange(groups) is { } arranged)
        {
            var next = (Card?[][])rows.Clone();
            next[row] = arranged;
            return new(next);
        }
        return parts.Aggregate<Card[], MeldGrid?>(Without([.. old.SelectMany(group => group.Cards)]), (grid, cards) => grid?.Lay(cards));
    }
}
