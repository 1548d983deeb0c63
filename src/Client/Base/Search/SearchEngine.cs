/*
 * Ranks items by the alias that fits the query best. Search runs PerformSearch on the text as
 * typed and, if it has spaces, once more without them, then merges both lists by item.
 * PerformSearch asks Match for each item's best alias, and Match leaves the scoring to
 * ExecuteSearchPhases. How far a result may trail the best one depends on the best score itself
 * and on how many others are near.
 */
namespace Quorzel.Shared.SearchEngine;

/// <summary>
/// Finds things by a name typed in Arabic, in Latin letters, or in Arabic as people type it with Latin letters and digits.
/// </summary>
public sealed partial class SearchEngine(IReadOnlyList<SearchIndexItem> searchItems)
{
    const int DEFAULT_MAX_RESULTS = 5;

    /// <summary>The best matches first; all items, unmatched, if nothing is typed.</summary>
    public IEnumerable<SearchResult> Search(string? rawQuery, int maxResults = DEFAULT_MAX_RESULTS)
    {
        if (string.IsNullOrWhiteSpace(rawQuery))
            return searchItems.Select(static item => new SearchResult(item.Id));
        var first = PerformSearch(rawQuery, maxResults);
        if (!rawQuery.Contains(' '))
            return first;
        // A match found only by leaving out the spaces costs 0.01 more, so an equal match of the
        // plain text wins.
        var joined = PerformSearch(rawQuery.Replace(" ", ""), maxResults)
            .Select(static result => new SearchResult(result.Match, result.Score + 0.01, result.ItemId));
        return first
            .Concat(joined)
            .GroupBy(static result => result.ItemId)
            .Select(static found => found.MinBy(static result => result.Score)!)
            .Take(maxResults);
    }

    public IEnumerable<SearchResult> PerformSearch(string query, int max = DEFAULT_MAX_RESULTS)
    {
        const double tolerance = 0.13;
        const int minResults = 5;

        var light = LightNormalizeStringsForSearch(query);
        var found = new OrderedDictionary<string, SearchResult>();
        foreach (var item in searchItems)
            if (Match((light, NormalizeStringsForSearch(light)), item) is { HasMatch: true } match)
                found[item.Id] = match;
        // Min would throw on an empty collection.
        if (found.Count == 0)
            return [];

        var best = found.Values.Min(static result => result.Score);
        // The switch binds before the plus, so it picks the margin that is added to the best
        // score: 0 reaches to 0.18, 0.01 to 0.11 and 0.2 to 0.35.
        var near =
            best
            + best switch
            {
                0 => 0.18,
                > 0.15 => 0.15,
                _ => 0.1,
            };
        // With fewer than five results in reach the limit moves out by 0.13, for example from 0.18
        // to 0.31. That may still leave fewer than five.
        var furthest = found.Values.Count(result => result.Score <= near) < minResults ? near + tolerance : near;
        return found
            .Values.Where(result => result.Score <= furthest)
            .OrderBy(static result => result.Score)
            .ThenBy(static result => result.Match, StringComparer.InvariantCulture)
            .Take(max);
    }

    static SearchResult Match((string Light, string Full) query, SearchIndexItem item)
    {
        var best = new SearchResult(item.Id);
        for (var i = 0; i < item.Aliases.Count; i++)
        {
            var alias = item.Aliases[i];
            // Each alias gets a result of its own, because the cost of its place must be added
            // before it is compared with the others.
            var match = new SearchResult(item.Id);
            ExecuteSearchPhases(query, (alias, LightNormalizeStringsForSearch(alias), NormalizeStringsForSearch(alias)), match);
            if (match.HasMatch)
                best.TryUpdate(match.Score + 0.001 * i, alias);
        }
        return best;
    }
}
