using Quorzel.Models;

[assembly: BeforeFirstScene<Quorzel.LeagueState>]

namespace Quorzel;

/// <summary>The season of ranked play of the chosen game.</summary>
public sealed class LeagueState : Slice<LeagueState>
{
    public LeagueLeaderboard? leaderboard;
    public League? league;

    /// <summary>The leaderboard shows the player's country, not the world.</summary>
    public bool Country;
    public bool found = true;
    public ZozuraCountdown? zozuraCountdown;
}
