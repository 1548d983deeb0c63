using Quorzel.Home;

namespace Quorzel;

/// <summary>Lists the games that a new player may begin with: a few that may please most, then all of them.</summary>
public sealed class FTUEGamesStoreRenderer : Component
{
    const int MostRecommended = 4;

    /// <summary>Hidden when nothing is recommended.</summary>
    public required SceneObject recommendedGamesTrans { get; init; }
    public required SceneObject recommendedGamesPanel { get; init; }
    public required SceneObject allGamesPanel { get; init; }

    /// <summary>Dormant; each game gets a copy.</summary>
    public required SceneObject recommendedBar { get; init; }
    public required SceneObject bar { get; init; }

    protected override void WhenStarted()
    {
        var localGames = GamesStoreRenderer.OfferedGames().Where(HomeHub.CanBePlayed).ToArray();
        var recommended = (UniduxWrapper.State.GetState<SettingsState>().FavoriteGames ?? [])
            .Where(localGames.Contains)
            .Take(MostRecommended)
            .ToArray();
        recommendedGamesTrans.SetActive(recommended.Length > 0);
        Fill(recommendedGamesPanel, recommendedBar, recommended);
        Fill(allGamesPanel, bar, localGames);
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
