using Quorzel.Rules.Cards;

namespace Quorzel.Rules.Melds;

/// <summary>Which cards may lie together, as one game has it. Their order counts: a run lies in its sequence.</summary>
public abstract class MeldRules
{
    protected const int Two = 0,
        Three = 1,
        Ace = 12;

    /// <summary>The fewest cards of a meld.</summary>
    public virtual int Fewest => 3;

    /// <summary>What the cards are worth as one meld, just as they lie; 0 if they are none.</summary>
    public abstract double WorthOf(IReadOnlyList<Card> cards);

    public bool IsMeld(IReadOnlyList<Card> cards) => WorthOf(cards) > 0;

    /// <summary>Whether the card may stand for another.</summary>
    public virtual bool IsWild(Card card) => card.Suit == Suit.Jokers;

    /// <summary>The melds that lie in a row of cards, from its beginning, each as long as it can be.</summary>
    /// <param name="longest">Longer ones are cut: three cards at a time are a meld of their own.</param>
    public IEnumerable<Range> FindIn(IReadOnlyList<Card> row, int longest = int.MaxValue)
    {
        for (var start = 0; start + Fewest <= row.Count; )
        {
            var end = start + Fewest;
            if (!IsMeld([.. row.Take(start..end)]))
            {
                start++;
                continue;
            }
            while (end < row.Count && IsMeld([.. row.Take(start..(end + 1))]))
                end++;
            for (; end - start > longest; start += Fewest)
                yield return start..(start + Fewest);
            yield return start..end;
            start = end;
        }
    }

    /// <summary>Lays a card off on a meld: at the end nearer to where it was dropped, at the other one, or in place of a wild card.</summary>
    /// <param name="dropped">The place in the meld where it was let go.</param>
    /// <returns>None if the card fits nowhere.</returns>
    public virtual LaidOff? LayOff(IReadOnlyList<Card> meld, Card card, int dropped)
    {
        int[] ends = dropped >= meld.Count / 2 ? [meld.Count, 0] : [0, meld.Count];
        foreach (var end in ends)
        {
            Card[] longer = [.. meld.Take(end), card, .. meld.Skip(end)];
            if (IsMeld(longer))
                return new(longer, end);
        }
        var wild = meld.Select((other, place) => (other, place)).Where(at => IsWild(at.other)).Take(2).ToArray();
        if (wild.Length != 1 || IsWild(card))
            return null;
        var (freed, at) = wild[0];
        Card[] replaced = [.. meld.Take(at), card, .. meld.Skip(at + 1)];
        return IsMeld(replaced) ? new(replaced, at, freed) : null;
    }

    /// <summary>Whether the player decides where the card goes: it may lie at either end of a run.</summary>
    public virtual bool HasChoice(IReadOnlyList<Card> meld, Card card) =>
        meld.Where(other => !IsWild(other)).DistinctBy(other => other.Rank).Skip(1).Any()
        && IsMeld([card, .. meld])
        && IsMeld([.. meld, card]);

    /// <summary>Equal cards of both decks never lie in one meld.</summary>
    protected static bool HasEquals(IReadOnlyList<Card> cards) => cards.DistinctBy(Packs.KindOf).Count() < cards.Count;

    /// <summary>The ranks that the cards have in a run, upwards or downwards. The ace is its highest or its lowest.</summary>
    /// <param name="ranks">Null where a wild card lies.</param>
    /// <returns>None if they are no run.</returns>
    protected static IReadOnlyList<int>? FindRun(IReadOnlyList<int?> ranks) => FindRuns(ranks).FirstOrDefault();

    /// <summary>All ways to read them: an ace beside two wild cards may begin a run or end one.</summary>
    protected static IEnumerable<IReadOnlyList<int>> FindRuns(IReadOnlyList<int?> ranks)
    {
        const int lowAce = -1;
        var known = ranks.Select((rank, place) => (rank, place)).First(at => at.rank is not null);
        foreach (var step in (int[])[1, -1])
        foreach (var rank in known.rank == Ace ? [Ace, lowAce] : (int[])[known.rank!.Value])
        {
            int[] run = [.. ranks.Select((_, place) => rank + step * (place - known.place))];
            if (run.Min() < lowAce || run.Max() > Ace)
                continue;
            int[] found = [.. run.Select(at => at == lowAce ? Ace : at)];
            if (ranks.Zip(found).All(at => at.First is null || at.First == at.Second))
                yield return found;
        }
    }
}

/// <param name="Meld">With the card in it.</param>
/// <param name="Place">Where the card lies.</param>
/// <param name="Freed">The wild card that it has replaced, which goes to the player's hand.</param>
/// <param name="Moved">Where a wild card lies now that has made room for it.</param>
public sealed record LaidOff(IReadOnlyList<Card> Meld, int Place, Card? Freed = null, int? Moved = null);
