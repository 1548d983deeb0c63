using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel;

/// <summary>Stands for a game that the player can star. All follow the one list of favourites.</summary>
public abstract class StarredGame : Component
{
    public const int MostFavourites = 5;

    public required SceneObject emptyStar { get; init; }
    public required SceneObject filledStar { get; init; }
    public required Button switchFavoriteButton { get; init; }

    public string game { get; protected set; } = "";

    /// <summary>Some lists have no stars.</summary>
    protected virtual bool CanBeStarred => true;

    protected static string[] Favourites => UniduxWrapper.State.GetState<SettingsState>().FavoriteGames ?? [];

    public void UpdateFavorites(string gameName)
    {
        var favourites = Favourites;
        if (favourites.Contains(gameName))
            Store(favourites.Where(favourite => favourite != gameName));
        // Stars that nobody sees cannot be taken off either.
        else if (favourites.Intersect(GamesStoreRenderer.OfferedGames()).Count() == MostFavourites)
            PopupsScheduler.Show(new BasePopup("fave_games_limit") { Message = I18n.T("fave_games_limit") });
        else
            Store(favourites.Append(gameName));
    }

    public void UpdateFavoriteDisplay()
    {
        var isFavourite = Favourites.Contains(game);
        filledStar.SetActive(CanBeStarred && isFavourite);
        emptyStar.SetActive(CanBeStarred && !isFavourite);
        switchFavoriteButton.Object.SetActive(CanBeStarred);
    }

    protected static void Store(IEnumerable<string> favourites) =>
        UniduxWrapper.Dispatch(SettingsReducer.ActionCreator.UpdateFavoriteGames([.. favourites]));

    protected override void WhenCreated()
    {
        switchFavoriteButton.Clicked.AddListener(() => UpdateFavorites(game));
        SettingsReducer.On(this, _ => UpdateFavoriteDisplay());
    }

    // Changes that came while it was hidden were not told.
    protected override void WhenEnabled() => UpdateFavoriteDisplay();
}
