using Quorzel.Home;
using Quorzel.Interface;

[assembly: Template<Quorzel.GamesLeaderboard>(HomeButtons.LeaderboardTemplate)]

namespace Quorzel;

/// <summary>The best players of the chosen game, this week and last. Whoever opens it asks for them.</summary>
public sealed class GamesLeaderboard : Component, ITemplate
{
    public static SceneObject Build()
    {
        var (current, last) = (GameLeaderboard.Build("current_week"), GameLeaderboard.Build("last_week"));
        return new PopupPanel("GamesLeaderBoard", "leaderboard")
        {
            Components = { new GamesLeaderboard() },
            Children =
            {
                LobbyTitle.Of("games.games_leaderboard.title"),
                new TabBar(
                    "Weeks",
                    new Tab("CurrentWeek", current) { Term = "games.games_leaderboard.current" },
                    new Tab("LastWeek", last) { Term = "games.games_leaderboard.last" }
                ),
                current,
                last,
            },
        };
    }
}
