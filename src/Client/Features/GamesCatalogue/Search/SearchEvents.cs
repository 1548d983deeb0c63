namespace Quorzel;

/// <summary>Whether a search ended with a game.</summary>
public sealed class SearchJourneyEvent(
    string name,
    string[] results,
    string searchTerm,
    int searchResultsCount,
    string deviceLanguage,
    string selectedGame
) : AbstractEvent(name)
{
    public string searchTerm = searchTerm;
    public int searchResultsCount = searchResultsCount;
    public string[] results = results;
    public string selectedGame = selectedGame;
    public string deviceLanguage = deviceLanguage;
}

/// <summary>What the player looked for.</summary>
public sealed class GameStoreSearchedGamesEvent(string name, string[] keywords) : AbstractEvent(name)
{
    public string[] keywords = keywords;
}
