/*
 * Matches a query word by word against a name, so that order does not matter and some words may be
 * missing or misspelt.
 */
namespace Quorzel.Shared.SearchEngine;

public sealed partial class SearchEngine
{
    /// <summary>
    /// Shorter words never hit but still count as typed, so they make the score of a query worse.
    /// </summary>
    const int ShortestWord = 2;

    /// <summary>Words in any order, and some of them only nearly right.</summary>
    static void AddMultiWordCandidates(
        (string Light, string Full) query,
        (string Name, string Light, string Full) candidate,
        SearchResult itemMatch
    )
    {
        if (string.IsNullOrWhiteSpace(query.Light) || string.IsNullOrWhiteSpace(query.Full))
            return;
        var (words, fullWords, names) = (query.Light.Split(' '), query.Full.Split(' '), candidate.Full.Split(' '));
        // An exact word may lie anywhere inside the name, while a similar one must fit a whole
        // word of it. Except compares positions, which relies on both forms of the query having
        // the same words in the same places.
        var exact = Where(words, word => candidate.Light.Contains(word));
        var like = Where(fullWords, word => names.Any(name => Equivalences.FuzzyEquals(name, word))).Except(exact);
        List<int> hits = [.. exact, .. like];
        if (hits.Count == 0)
            return;
        var score = hits.Count == exact.Count ? 0.012 : 0.05;
        // Missing words cost most, and hits late in the query a little more than early ones. With
        // the first and third of three words found exactly: 0.012 + 0.5 / 3 + 0.05 * 1 / 2, about
        // 0.204.
        if (hits.Count != words.Length)
            score += 0.5 * (1 - (double)hits.Count / words.Length) + 0.05 * hits.Average() / Math.Max(1, words.Length - 1);
        itemMatch.TryUpdate(score, candidate.Name);
    }

    static List<int> Where(string[] words, Func<string, bool> fits) =>
        [.. Enumerable.Range(0, words.Length).Where(i => words[i].Length >= ShortestWord && fits(words[i]))];
}
