using Quorzel.Interface;

namespace Quorzel;

/// <summary>Lists the games that fit what is being typed, over the catalogue.</summary>
public sealed partial class GameStoreSearch : Component
{
    readonly GamesSearchEngine _searchEngine = new();
    List<GamesSearchEngine.GameHit> _games = [];

    public required TextField gamesSearchField { get; init; }

    /// <summary>Shown while something is typed.</summary>
    public required SceneObject searchForGame { get; init; }
    public required SceneObject gamesListContentPanel { get; init; }

    /// <summary>Takes the height of the rows, as far as there is room.</summary>
    public required LayoutElement resultsRoom { get; init; }
    public required SceneObject nothingFound { get; init; }
    public required Button eraseImage { get; init; }

    public void OnSearchChanged()
    {
        FindGames();
        _currentSearchTerm = gamesSearchField.Text.Trim();
        GamesStoreRenderer.SearchPerformed = _searchPerformed = _currentSearchTerm != "";
        RenderSearchResults();
    }

    public void FindGames() => _games = _searchEngine.SearchGames(gamesSearchField.Text);

    public void RenderSearchResults()
    {
        AddUserSearchedGames();
        var isSearching = gamesSearchField.Text != "";
        searchForGame.SetActive(isSearching);
        if (isSearching)
            UpdateGameBars();
        else
            DestroyAllBars();
    }

    public void UpdateGameBars()
    {
        var rows = gamesListContentPanel.Children;
        while (rows.Count > _games.Count)
            rows[^1].DestroyNow();
        for (var i = 0; i < _games.Count; i++)
        {
            if (i == rows.Count)
                rows.Add(NormalGameBar.Build(Theme.Row));
            var row = rows[i].Get<NormalGameBar>()!;
            row.SetGameStoreSearch(this);
            row.UpdateBar(_games[i].ID, _games[i].BestMatch);
        }
        nothingFound.SetActive(_games.Count == 0);
        resultsRoom.PreferredHeight =
            Math.Max(1, _games.Count) * (GameRow.RowHeight + Theme.Space.BetweenTargets) - Theme.Space.BetweenTargets;
    }

    public void DestroyAllBars() => gamesListContentPanel.DestroyChildrenNow();

    public void EraseText()
    {
        if (_searchPerformed)
            LogSearchJourney(Abandoned, "");
        gamesSearchField.Text = "";
    }

    /// <summary>A row of the results was pressed.</summary>
    public void GameWasSelected(string selectedGameName)
    {
        if (_searchPerformed)
            LogSearchJourney("search_journey_completed", selectedGameName);
    }

    // Before the field's own look, which empties it at the same press.
    protected override void WhenCreated()
    {
        _searchEngine.Initialize();
        gamesSearchField.ValueChanged.AddListener(_ => OnSearchChanged());
        gamesSearchField.Submitted.AddListener(_ => OpenFirst());
        eraseImage.Clicked.AddListener(EraseText);
    }

    void OpenFirst()
    {
        if (gamesListContentPanel.Children.FirstOrDefault() is { } best)
            best.Get<NormalGameBar>()!.GameSelection();
    }

    protected override void WhenDisabled()
    {
        AddSearchGame();
        EraseText();
        LogUserSearchedGames();
    }
}
