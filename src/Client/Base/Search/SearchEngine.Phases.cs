/*
 * Scores how well one name fits what was typed, on a scale where lower is better and 0 is equal
 * text. ExecuteSearchPhases hands the same query, candidate and result to each phase, and a phase
 * that finds a fit offers a score through TryUpdate, which keeps it only if it beats the one
 * already held. The phases share nothing but that result, so their order does not change the
 * outcome. A result that no phase touches keeps its starting score and counts as no match.
 */
namespace Quorzel.Shared.SearchEngine;

public sealed partial class SearchEngine
{
    /// <summary>Each phase knows one way in which a name may fit what was typed; the best of them counts.</summary>
    public static void ExecuteSearchPhases(
        (string Light, string Full) query,
        (string Name, string Light, string Full) candidate,
        SearchResult itemMatch
    )
    {
        AddExactCandidates(query, candidate, itemMatch);
        AddPrefixCandidates(query, candidate, itemMatch);
        AddMultiWordCandidates(query, candidate, itemMatch);
        AddSpacelessCandidates(query, candidate, itemMatch);
        AddFuzzyPrefixCandidates(query, candidate, itemMatch);
        AddFuzzyCandidates(query, candidate, itemMatch);
        AddContainsCandidates(query, candidate, itemMatch);
        AddDigitsOnlyCandidates(query, candidate, itemMatch);
    }

    static void AddExactCandidates(
        (string Light, string Full) query,
        (string Name, string Light, string Full) candidate,
        SearchResult itemMatch
    )
    {
        if (candidate.Light == query.Light)
            itemMatch.TryUpdate(0, candidate.Name);
        else if (candidate.Full == query.Full)
            itemMatch.TryUpdate(0.001, candidate.Name);
    }

    /// <summary>
    /// A beginning in the light form costs a flat 0.001, however much is still to be typed. In the
    /// full form the rest of the name counts: "cat" for "catan" lacks 2 of 5 letters and gives
    /// 0.012 + 0.008 * 0.4 = 0.0152.
    /// </summary>
    static void AddPrefixCandidates(
        (string Light, string Full) query,
        (string Name, string Light, string Full) candidate,
        SearchResult itemMatch
    )
    {
        if (BeginsWith(candidate.Light, query.Light))
            itemMatch.TryUpdate(0.001, candidate.Name);
        else if (BeginsWith(candidate.Full, query.Full))
            itemMatch.TryUpdate(0.012 + 0.008 * Missing(query.Full, candidate.Full), candidate.Name);
    }

    static void AddSpacelessCandidates(
        (string Light, string Full) query,
        (string Name, string Light, string Full) candidate,
        SearchResult itemMatch
    )
    {
        // Spaces go from both sides, so a name matches whether its parts were typed together or
        // apart.
        var (typed, name) = (query.Full.Replace(" ", ""), candidate.Full.Replace(" ", ""));
        if (name == typed)
            itemMatch.TryUpdate(0.008, candidate.Name);
        else if (BeginsWith(name, typed))
            itemMatch.TryUpdate(0.01 + 0.005 * Missing(typed, name), candidate.Name);
    }

    /// <summary>
    /// Compares the query with beginnings of the name that are one letter shorter, equally long and
    /// one longer, and accepts at most one difference. For "ctan" and "catan" the whole name is
    /// nearest, at distance 1; it is longer than the query, so the score is 0.03 + 0.008 * 0.2 -
    /// 0.005 = 0.0266.
    /// </summary>
    static void AddFuzzyPrefixCandidates(
        (string Light, string Full) query,
        (string Name, string Light, string Full) candidate,
        SearchResult itemMatch
    )
    {
        var typed = query.Light.Length;
        // Starting at 2 means that only distances 0 and 1 are taken. If the name is too short for
        // any of the lengths, the loop does not run and the 2 ends the phase.
        var (distance, length) = (2, 0);
        for (var prefix = Math.Max(1, typed - 1); prefix <= Math.Min(candidate.Light.Length, typed + 1); prefix++)
            if (Levenshtein.Distance(candidate.Light[..prefix], query.Light, 1, Equivalences.Same) is var d && d < distance)
                (distance, length) = (d, prefix);
        if (distance > 1)
            return;
        // Missing is negative here when the name is one letter shorter than the query, which
        // lowers the score slightly.
        var score = 0.03 + 0.008 * Missing(query.Light, candidate.Light);
        itemMatch.TryUpdate(
            length > typed ? score - 0.005
                : distance == 1 ? score + 0.002
                : score,
            candidate.Name
        );
    }

    static void AddFuzzyCandidates(
        (string Light, string Full) query,
        (string Name, string Light, string Full) candidate,
        SearchResult itemMatch
    )
    {
        if (Equivalences.FuzzyEquals(candidate.Light, query.Light))
            itemMatch.TryUpdate(0.018, candidate.Name);
        else if (candidate.Full == query.Full)
            itemMatch.TryUpdate(0.022, candidate.Name);
    }

    static void AddContainsCandidates(
        (string Light, string Full) query,
        (string Name, string Light, string Full) candidate,
        SearchResult itemMatch
    )
    {
        var name = candidate.Light;
        // An exact find lies between 0.01 and 0.023, while a fuzzy one starts at 0.1 and so ranks
        // behind it. "tan" in "catan" is found at 2: 0.01 + 0.008 * 2 / 5 + 0.005 * 0.4 = 0.0152.
        if (name.IndexOf(query.Light, StringComparison.Ordinal) is >= 0 and var exact)
            itemMatch.TryUpdate(0.01 + Place(exact), candidate.Name);
        else if (Equivalences.FuzzyContains(name, query.Light) is (true, var like))
            itemMatch.TryUpdate(0.1 + Place(like), candidate.Name);

        // The multiplication by 0.008 comes first, which makes the division one of doubles; index
        // / name.Length alone would be cut to 0.
        double Place(int index) => 0.008 * index / name.Length + 0.005 * Missing(query.Light, name);
    }

    /// <summary>A game may be known by its number, such as 41.</summary>
    static void AddDigitsOnlyCandidates(
        (string Light, string Full) query,
        (string Name, string Light, string Full) candidate,
        SearchResult itemMatch
    )
    {
        if (!query.Light.All(char.IsDigit))
            return;
        // IsDigit also accepts the digits of other scripts, so both sides are standardized before
        // they are compared.
        var (typed, digits) = (StandarizeDigits(query.Light), StandarizeDigits(candidate.Light));
        // The first case that fits decides, and the cases are not sorted by score. "41" inside a
        // text of four characters that begins otherwise gives 0.005 + 0.02 * 0.5 = 0.015; null
        // offers nothing.
        double? score =
            digits == typed ? 0
            : BeginsWith(digits, typed) ? 0.001
            : Equivalences.FuzzyEquals(digits, typed) ? 0.025
            : digits.Contains(typed) ? 0.005 + 0.02 * Missing(typed, digits)
            : Equivalences.FuzzyContains(digits, typed).Found ? 0.02 + 0.02 * Missing(typed, digits)
            : null;
        if (score is { } found)
            itemMatch.TryUpdate(found, candidate.Name);
    }

    /// <summary>
    /// Ordinal compares character by character, whereas the default would follow the culture of the
    /// device. An empty beginning fits any text.
    /// </summary>
    static bool BeginsWith(string text, string beginning) => text.StartsWith(beginning, StringComparison.Ordinal);

    /// <summary>The share of the name that has not been typed.</summary>
    static double Missing(string typed, string name) => 1 - (double)typed.Length / name.Length;
}
