using Quorzel.Home;
using Quorzel.Interface;
using Quorzel.Models;

[assembly: Template<Quorzel.AllGamesList>("Games/AllGamesList")]

namespace Quorzel;

/// <summary>Lists the games that have competitions on their screen, elsewhere all games, the favourites first.</summary>
sealed class AllGamesList : Component, ITemplate
{
    string[]? localGames;

    public required ItemList<string, GameBar> List { get; init; }

    public static bool IsOfCompetitions => OurSceneManager.GetActiveScene() == "AllCompetitions";

    public static SceneObject Build()
    {
        var list = new ItemList<string, GameBar>();
        var view = new ListView("AllGamesList", list) { Components = { new AllGamesList { List = list } } };
        view.Transform.Fill();
        return view;
    }

    protected override void WhenEnabled()
    {
        // Games of old leave the favourites.
        if (StorageHelper.ReadStorage(StorageHelper.FavoriteGames) != "")
            UniduxWrapper.Dispatch(
                SettingsReducer.ActionCreator.UpdateFavoriteGames([.. HomeHub.FindFavourites().Where(LocalConsts.localGames.Contains)])
            );
        if (localGames is not null)
            List.Data.Reset(localGames);
    }

    protected override void WhenStarted()
    {
        var state = UniduxWrapper.State.GetState<SettingsState>();
        var games =
            state.consts?.app_consts?.engine_competition_game_modules is { Count: > 0 } competitions && IsOfCompetitions
                ? competitions.Where(LocalConsts.localGames.Contains)
                : LocalConsts.localGames;
        localGames = [.. games.OrderByDescending(game => state.FavoriteGames?.Contains(game) == true)];
        List.Data.Reset(localGames);
    }
}
