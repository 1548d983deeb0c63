using Quorzel.Interface;
using Quorzel.Shared.SearchEngine;

namespace Quorzel;

/// <summary>A game of the catalogue, or one that was searched for.</summary>
public sealed class NormalGameBar : StarredGame
{
    GameStoreSearch? _gameStoreSearch;

    public required Image gameCard { get; init; }
    public required LocalizedText gameTxt { get; init; }

    /// <summary>The name by which it was found.</summary>
    public required Label aliasTxt { get; init; }

    /// <summary>How many play, where nothing was searched for.</summary>
    public required LocalizedText players { get; init; }

    public void UpdateBar(string gameName, string alias)
    {
        game = gameName;
        gameTxt.Term = "games." + gameName;
        gameCard.Sprite = FavGameBar.GetGameSprite(gameName);
        aliasTxt.Object.SetActive(alias != "" && ShouldShowAlias(alias, I18n.TFixer(gameTxt.Term)));
        RunTimeTextFixer.Fix(aliasTxt, alias);
        players.Term = $"games.{gameName}.players";
        players.Object.SetActive(alias == "" && I18n.TermExists(players.Term));
        UpdateFavoriteDisplay();
    }

    public static bool ShouldShowAlias(string alias, string actualDisplayedText) =>
        !Equivalences
            .RemoveDiacritics(alias)
            .Equals(Equivalences.RemoveDiacritics(actualDisplayedText), StringComparison.OrdinalIgnoreCase);

    public void SetGameStoreSearch(GameStoreSearch search) => _gameStoreSearch = search;

    public void GameSelection()
    {
        _gameStoreSearch.OrNull()?.GameWasSelected(game);
        OurSceneManager.GoToGameIndex(game, directToHome: true);
    }

    internal static SceneObject Build(Surface surface)
    {
        var row = new GameRow("Game", surface);
        var alias = row.Details;
        var players = Theme.Body2.Label(Theme.Mist, alignment: alias.Alignment);
        players.Wraps = false;
        var text = new LocalizedText();
        row.Texts.Add(new Words("Players", players) { Component = text });
        // Only one of the two is seen.
        row.Height = GameRow.RowHeight;
        var star = row.AddStar();
        var bar = new NormalGameBar
        {
            gameCard = row.Icon,
            gameTxt = row.Name,
            aliasTxt = alias,
            players = text,
            switchFavoriteButton = star.Button,
            emptyStar = star.Empty,
            filledStar = star.Filled,
        };
        row.Clicked.Add(bar.GameSelection);
        row.Components.Add(bar);
        return row;
    }
}
