namespace Quorzel;

public sealed partial class GameStoreSearch
{
    const string Abandoned = "search_journey_non_completed";
    const int MostKeywords = 40,
        LongestKeyword = 30,
        MostResultsTold = 10;

    readonly HashSet<string> _userSearchedGames = [];
    string _currentSearchTerm = "",
        _lastSearch = "";
    bool _searchPerformed,
        _addingText;

    public static bool ShouldLogSearchedGames() => SignedIn.Settings is { log_the_searched_games: true };

    /// <summary>A keyword is what stood there when the player began to delete.</summary>
    public void AddUserSearchedGames()
    {
        var text = gamesSearchField.Text;
        _addingText |= text.Length >= _lastSearch.Length;
        if (
            ShouldLogSearchedGames()
            && _addingText
            && text.Length is > 0 and <= LongestKeyword
            && text.Length < _lastSearch.Length
            && _userSearchedGames.Count < MostKeywords
        )
        {
            AddSearchGame();
            _addingText = false;
        }
        _lastSearch = text;
    }

    public void AddSearchGame()
    {
        if (_lastSearch != "")
            _userSearchedGames.Add(_lastSearch);
    }

    public void LogSearchJourney(string eventType, string selectedGame)
    {
        if (!ShouldLogSearchedGames())
            return;
        string[] results = [.. _games.Take(MostResultsTold).Select(hit => hit.BestMatch)];
        QuorzelHandlers.VarduneLog(
            new SearchJourneyEvent(
                eventType,
                results,
                _currentSearchTerm,
                _games.Count,
                GameHost.Current.Platform.Device.Language,
                selectedGame
            )
        );
        _searchPerformed = false;
    }

    public void LogUserSearchedGames()
    {
        if (ShouldLogSearchedGames() && _userSearchedGames.Count > 0)
            QuorzelHandlers.VarduneLog(new GameStoreSearchedGamesEvent("game_store_searched_games", [.. _userSearchedGames]));
        _userSearchedGames.Clear();
    }
}
