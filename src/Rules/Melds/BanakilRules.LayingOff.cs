using Quorzel.Rules.Cards;

namespace Quorzel.Rules.Melds;

// Whoever holds the card that a wild one stands for lays it there: a joker comes to the hand, a two moves on in the run.
public sealed partial class BanakilRules
{
    /// <summary>Wild cards at one end of a run may go to the other one, to make room there too.</summary>
    public bool ChangesEnds { get; init; } = true;

    public override LaidOff? LayOff(IReadOnlyList<Card> meld, Card card, int dropped) => Ways(meld, card, dropped).FirstOrDefault();

    public override bool HasChoice(IReadOnlyList<Card> meld, Card card) =>
        Ways(meld, card, meld.Count).ToArray() is [var first, _, ..]
        && first.Meld.Where(other => !IsWild(other)).DistinctBy(other => other.Rank).Skip(1).Any();

    /// <summary>Every meld that the card could make of this one, the best first.</summary>
    IEnumerable<LaidOff> Ways(IReadOnlyList<Card> meld, Card card, int dropped)
    {
        var otherEnd = dropped == 0 ? meld.Count : 0;
        LaidOff?[] ways =
        [
            .. FreeJoker(meld, card, dropped),
            With(meld, card, dropped),
            With(meld, card, otherEnd),
            .. MoveTwo(meld, card, dropped, otherEnd),
        ];
        return ways.OfType<LaidOff>().Where(way => IsMeld(way.Meld));
    }

    IEnumerable<LaidOff?> FreeJoker(IReadOnlyList<Card> meld, Card card, int dropped)
    {
        var at = PlaceOf(meld, other => other.Suit == Suit.Jokers);
        var isInside = at > 0 && at < meld.Count - 1;
        if (at < 0 || card.Suit == Suit.Jokers || (card.Rank == Two && isInside))
            yield break;
        var joker = meld[at];
        if (card.Rank == Two && dropped != at)
        {
            // The two may lie at the end where it was dropped.
            Card[] others = [.. meld.Where(other => other != joker)];
            yield return With(others, card, Math.Min(dropped, others.Length)) with
            {
                Freed = joker,
            };
        }
        yield return new(Replace(meld, at, card), at, joker);
        if (!isInside && ChangesEnds)
            foreach (var way in ChangeEnds(meld, card, at))
                yield return way;
    }

    IEnumerable<LaidOff?> MoveTwo(IReadOnlyList<Card> meld, Card card, int dropped, int otherEnd)
    {
        var at = PlaceOf(meld, other => other.Suit != Suit.Jokers && other.Rank == Two);
        if (at < 0 || IsWild(card))
            yield break;
        var replaced = Replace(meld, at, card);
        foreach (var end in (int[])[dropped, otherEnd])
            yield return With(replaced, meld[at], end) is var way ? new(way.Meld, end <= at ? at + 1 : at, Moved: end) : null;
        if ((at == 0 || at == meld.Count - 1) && ChangesEnds)
            foreach (var way in ChangeEnds(meld, card, at))
                yield return way;
    }

    /// <summary>The wild card leaves its end for the other one, and the new card lies beyond it.</summary>
    static IEnumerable<LaidOff> ChangeEnds(IReadOnlyList<Card> meld, Card card, int at)
    {
        Card[] others = [.. meld.Where((_, place) => place != at)];
        var way =
            at == 0
                ? new LaidOff([.. others, meld[at], card], meld.Count, Moved: meld.Count - 1)
                : new([card, meld[at], .. others], 0, Moved: 1);
        // It counts for two: nobody expects the wild card to move that far, so it is shown before.
        return [way, way];
    }

    static LaidOff With(IReadOnlyList<Card> meld, Card card, int place) => new([.. meld.Take(place), card, .. meld.Skip(place)], place);

    static Card[] Replace(IReadOnlyList<Card> meld, int at, Card card) => [.. meld.Take(at), card, .. meld.Skip(at + 1)];

    static int PlaceOf(IReadOnlyList<Card> meld, Func<Card, bool> isWanted)
    {
        for (var place = 0; place < meld.Count; place++)
            if (isWanted(meld[place]))
                return place;
        return -1;
    }
}
