using Quorzel.Home;
using Quorzel.Models;

namespace Quorzel;

/// <summary>Lists the games that a new player may begin with: a few that may please most, then all of them.</summary>
public sealed class FTUEGamesStoreRenderer : Component
{
    const int MostRecommended = 4, LeastDrag = 4;

    /// <summary>Hidden when nothing is recommended.</summary>
    public required SceneObject recommendedGamesTrans { get; init; }
    public required SceneObject recommendedGamesPanel { get; init; }
    public required SceneObject allGamesPanel { get; init; }

    /// <summary>Dormant; each game gets a copy.</summary>
    public required SceneObject recommendedBar { get; init; }
    public required SceneObject bar { get; init; }

    int currentDragThreshold;

    protected override void WhenStarted()
    {
        // A small movement is to scroll already; less than this, and a hand on a mouse could not click.
        currentDragThreshold = Pointer.DragThreshold;
        Pointer.DragThreshold = Math.Max(LeastDrag, currentDragThreshold / 10);

        var user = SignedIn.User;
        var localGames = LocalConsts.localGames.Where(HomeHub.CanBePlayed).Except(user?.home_hidden_games ?? []).ToArray();
        var recommended = (UniduxWrapper.State.GetState<SettingsState>().FavoriteGames ?? []).Where(localGames.Contains).Take(MostRecommended).ToArray();
        recommendedGamesTrans.SetActive(recommended.Length > 0);
        Fill(recommendedGamesPanel, recommendedBar, recommended);

        var popular = (user?.popular_games ?? []).ToList();
        Fill(allGamesPanel, bar, localGames.OrderBy(game => popular.IndexOf(game) is >= 0 and var place ? place : popular.Count + 1));
    }

    protected override void WhenDestroyed()
    {
        if (currentDragThreshold > 0)
            Pointer.DragThreshold = currentDragThreshold;
    }

    static void Fill(SceneObject panel, SceneObject template, IEnumerable<string> games)
    {
        foreach (var game in games)
        {
            var made = template.Copy(panel);
            made.SetActive(true);
            made.Get<FTUEGameBar>()!.UpdateBar(game);
        }
    }
}
