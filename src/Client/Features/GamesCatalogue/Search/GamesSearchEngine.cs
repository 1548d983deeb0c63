using Quorzel.Shared.SearchEngine;

namespace Quorzel;

/// <summary>Finds games by any of their names, without those that are hidden from the player.</summary>
public sealed class GamesSearchEngine
{
    const int MostResults = 40;

    SearchEngine engine = new([]);

    public void Initialize() => engine = new(GamesDataBuilder.BuildSearchIndex());

    /// <summary>The best first; every game if nothing is typed.</summary>
    public List<GameHit> SearchGames(string query) =>
        FilterOutHiddenGames(
            engine
                .Search(query, MostResults)
                .OrderBy(result => result.Score)
                .ThenBy(result => result.Match.Length)
                .ThenBy(result => result.Match, StringComparer.InvariantCulture)
                .Select(result => new GameHit(result.ItemId, result.Match))
        );

    public static List<GameHit> FilterOutHiddenGames(IEnumerable<GameHit> hits)
    {
        var hidden = SignedIn.User?.home_hidden_games ?? [];
        return [.. hits.Where(hit => !hidden.Contains(hit.ID))];
    }

    /// <param name="ID">The game's module.</param>
    /// <param name="BestMatch">The name that fits best.</param>
    public sealed record GameHit(string ID, string BestMatch);
}
