namespace Quorzel.Shared.SearchEngine;

public static class Levenshtein
{
    /// <summary>How many letters must be added, dropped, changed or swapped with their neighbour; maxDist + 1 for all that is further apart.</summary>
    public static int Distance(string s1, string s2, int maxDist = 3, Func<char, char, bool>? equivalent = null)
    {
        var (shorter, longer) = s1.Length <= s2.Length ? (s1, s2) : (s2, s1);
        if (shorter.Length == 0)
            return longer.Length;
        if (longer.Length - shorter.Length > maxDist)
            return maxDist + 1;
        equivalent ??= static (a, b) => a == b;

        var beforePrevious = new int[shorter.Length + 1];
        var previous = Enumerable.Range(0, shorter.Length + 1).ToArray();
        var current = new int[shorter.Length + 1];
        for (var i = 1; i <= longer.Length; i++)
        {
            var least = current[0] = i;
            for (var j = 1; j <= shorter.Length; j++)
            {
                current[j] = equivalent(shorter[j - 1], longer[i - 1])
                    ? previous[j - 1]
                    : 1 + Math.Min(previous[j - 1], Math.Min(previous[j], current[j - 1]));
                if (i > 1 && j > 1 && equivalent(shorter[j - 1], longer[i - 2]) && equivalent(shorter[j - 2], longer[i - 1]))
                    current[j] = Math.Min(current[j], beforePrevious[j - 2] + 1);
                least = Math.Min(least, current[j]);
            }
            if (least > maxDist)
                return maxDist + 1;
            (beforePrevious, previous, current) = (previous, current, beforePrevious);
        }
        return previous[^1];
    }
}
