namespace Quorzel.Games.Cards;

// The rules of melds are put together from these.
public static partial class CardsHelper
{
    /// <summary>A run upwards or downwards, of two ranks at least.</summary>
    public static bool IsSequential(int[] ranks)
    {
        var step = ranks[1] - ranks[0];
        return step is 1 or -1 && ranks.Skip(1).Zip(ranks, (next, rank) => next - rank).All(between => between == step);
    }

    /// <summary>One card of the wild rank may stand for another.</summary>
    public static bool IsSequentialWithWildCard(int[] ranks, int wildCard) =>
        !ranks.Contains(wildCard) ? IsSequential(ranks) : ranks.Length == 2 || IsSequential(ReplaceWildCard(ranks, wildCard));

    /// <summary>Puts the rank that its neighbours ask for in place of the first wild card, if there is such a rank. Takes three ranks at least.</summary>
    public static int[] ReplaceWildCard(int[] ranks, int wildCard)
    {
        var place = Array.IndexOf(ranks, wildCard);
        int[] replaced = [.. ranks];
        if (place == 0)
            replaced[place] = 2 * ranks[1] - ranks[2];
        else if (place == ranks.Length - 1)
            replaced[place] = 2 * ranks[^2] - ranks[^3];
        else
            replaced[place] = ranks[place - 1] + (ranks[place - 1] < ranks[place + 1] ? 1 : -1);
        return AreRanksInCorrectRange(replaced) ? replaced : ranks;
    }

    public static bool HasNoDuplicates(int[] values) => values.Distinct().Count() == values.Length;

    public static bool AreAllSame(int[] values) => values.Distinct().Count() == 1;

    /// <summary>Not too many wild cards among others; on their own there may be any number.</summary>
    public static bool HasCorrectWildCardCount(int[] values, int wildCard, int max)
    {
        var count = values.Count(value => value == wildCard);
        return count <= max || count == values.Length;
    }

    public static bool AreRanksInCorrectRange(int[] ranks) => Array.TrueForAll(ranks, rank => rank is >= 0 and <= Ace);
}
