using System.Collections.Concurrent;
using Quorzel.Rules.Cards;

namespace Quorzel.Rules.Melds;

/// <summary>Finds the best melds of a hand, however its cards lie.</summary>
/// <param name="longest">The most cards that a meld is looked for with.</param>
public sealed class MeldSearch(MeldRules rules, int longest = 13)
{
    const int Kinds = 54,
        PerSuit = 13,
        BitsEach = 2,
        MostWild = 2;

    /// <summary>Hands with many wild cards have more ways than are worth trying.</summary>
    const int MostTries = 60_000;

    static readonly ConcurrentDictionary<(int Fewest, int Longest), int[][]> shapes = new();

    /// <summary>Melds that share no card and together bring the most.</summary>
    /// <param name="gain">What a meld brings; by itself its worth.</param>
    public IReadOnlyList<Card[]> FindBest(IReadOnlyList<Card> hand, Func<Card[], double>? gain = null)
    {
        var melds = FindAll(hand)
            .Select(cards => new Meld(cards, Count(cards), (gain ?? rules.WorthOf)(cards)))
            .Where(meld => meld.Gain > 0);
        var byLowest = melds.OrderByDescending(meld => meld.Gain).ToLookup(meld => meld.Cards.Min(Packs.KindOf));
        var best = Best(Count(hand), 0, byLowest, []);

        // Melds name kinds of cards; the hand may have two of a kind.
        var left = hand.ToList();
        var found = new List<Card[]>();
        for (; best is not null; best = best.Rest)
        {
            if (best.First is null)
                continue;
            Card[] cards = [.. best.First.Cards.Select(card => left.First(other => Packs.KindOf(other) == Packs.KindOf(card)))];
            left.RemoveAll(cards.Contains);
            found.Add(cards);
        }
        return found;
    }

    /// <summary>Every meld that the hand has cards for, once for each kind of cards in it.</summary>
    public IEnumerable<Card[]> FindAll(IReadOnlyList<Card> hand)
    {
        var kinds = hand.DistinctBy(Packs.KindOf).ToDictionary(Packs.KindOf);
        Card[] wild = [.. kinds.Values.Where(rules.IsWild)];
        var mostMissing = Math.Min(wild.Length, MostWild);
        return shapes
            .GetOrAdd((rules.Fewest, longest), static size => [.. Shapes(size.Fewest, size.Longest)])
            .Where(shape => shape.Count(kind => !kinds.ContainsKey(kind)) <= mostMissing)
            .SelectMany(shape => Fill(shape, 0, [], kinds, wild))
            .Where(rules.IsMeld);
    }

    /// <summary>Kinds in order: cards of one rank, and neighbours in a suit.</summary>
    static IEnumerable<int[]> Shapes(int fewest, int longest)
    {
        for (var rank = 0; rank < PerSuit; rank++)
        for (var suits = 1; suits < 16; suits++)
            yield return [.. Enumerable.Range(0, 4).Where(suit => (suits >> suit & 1) == 1).Select(suit => suit * PerSuit + rank)];
        if (fewest < 3)
            yield break;
        for (var suit = 0; suit < 4; suit++)
        for (var low = -1; low < PerSuit; low++)
        for (var count = fewest; count <= longest && low + count <= PerSuit; count++)
            yield return [.. Enumerable.Range(low, count).Select(rank => suit * PerSuit + (rank + PerSuit) % PerSuit)];
    }

    /// <summary>Puts the hand's cards into a shape, with at most two wild ones in place of others or, in sets, beside them.</summary>
    IEnumerable<Card[]> Fill(int[] shape, int place, Card[] cards, Dictionary<int, Card> hand, Card[] wild)
    {
        if (place == shape.Length)
        {
            if (cards.Length >= rules.Fewest)
                yield return cards;
            if (shape.Length < 2 || shape[1] - shape[0] >= PerSuit)
                foreach (var card in wild.Where(card => cards.Length + 1 >= rules.Fewest && !cards.Contains(card)))
                    yield return [.. cards, card];
            yield break;
        }
        if (hand.TryGetValue(shape[place], out var own) && !cards.Contains(own))
            foreach (var filled in Fill(shape, place + 1, [.. cards, own], hand, wild))
                yield return filled;
        if (shape.Length < rules.Fewest || cards.Count(wild.Contains) >= MostWild)
            yield break;
        foreach (var card in wild.Where(card => card != own && !cards.Contains(card)))
        foreach (var filled in Fill(shape, place + 1, [.. cards, card], hand, wild))
            yield return filled;
    }

    /// <summary>Goes through the kinds in order; each lies in no meld, or in one whose lowest it is.</summary>
    static Choice? Best(UInt128 hand, int kind, ILookup<int, Meld> melds, Dictionary<(UInt128, int), Choice?> known)
    {
        while (kind < Kinds && ((hand >> BitsEach * kind & 3) == 0 || !melds.Contains(kind)))
            kind++;
        if (kind == Kinds)
            return null;
        if (known.TryGetValue((hand, kind), out var best))
            return best;
        best = Best(hand, kind + 1, melds, known);
        foreach (var meld in melds[kind])
        {
            if (known.Count > MostTries)
                break;
            if (!Holds(hand, meld.Count))
                continue;
            // Two of a kind may begin two melds.
            var rest = Best(hand - meld.Count, kind, melds, known);
            if (meld.Gain + (rest?.Gain ?? 0) > (best?.Gain ?? 0))
                best = new(meld, rest, meld.Gain + (rest?.Gain ?? 0));
        }
        return known[(hand, kind)] = best;
    }

    /// <summary>How many of each kind there are, two bits for each.</summary>
    static UInt128 Count(IEnumerable<Card> cards) =>
        cards.Aggregate(UInt128.Zero, (sum, card) => sum + (UInt128.One << BitsEach * Packs.KindOf(card)));

    static bool Holds(UInt128 hand, UInt128 cards)
    {
        // A kind that the hand lacks has both bits clear; melds have one of a kind.
        var ones = UInt128.MaxValue / 3;
        return (cards & ~((hand | hand >> 1) & ones)) == 0;
    }

    sealed record Meld(Card[] Cards, UInt128 Count, double Gain);

    sealed record Choice(Meld? First, Choice? Rest, double Gain);
}
