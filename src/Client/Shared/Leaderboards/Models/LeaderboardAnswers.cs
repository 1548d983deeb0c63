/*
 * Holds the answers about leaderboards, leagues and prizes as plain data. Fields that may be
 * missing are nullable, so readers have to check them; only `GamesLeaderboards` adds behaviour, a
 * copy of itself.
 */
using Quorzel.Divisions;
using Quorzel.QuorzelLeague;

namespace Quorzel.Models;

public class DivisionsLeaderboardsApi
{
    public LeaderboardItemData[]? current_division_leaderboard;
    public LeaderboardItemData[]? previous_division_leaderboard;
    public int leaderboard_limit;
    public Divisions.User? division_user;
    public Divisions.User? previous_division_user;
    public List<DivisionsLeaderboardPrizes>? division_leaderboard_prizes;
    public LeaderboardSettings? leaderboard_settings;
}

public class LeagueApi
{
    public League? zozura;
    public ZozuraUser? zozura_user;
}

public class ClaimPrizeResp
{
    public int? tokens;
    public int claimed_until;
}

/// <summary>A game's weekly leaderboard, or the organizers'.</summary>
public class GamesLeaderboards
{
    public LeaderboardUser[]? current_week;
    public LeaderboardUser[]? last_week;
    public LeaderboardUser? me_current;
    public LeaderboardUser? me_previous;
    public UserRank? user_rank;

    /// <summary>
    /// The rows of both weeks are copied one by one, so a score changed in the copy stays out of
    /// this object. `me_current`, `me_previous` and `user_rank` remain shared by both. A missing
    /// week stays null.
    /// </summary>
    public GamesLeaderboards Clone()
    {
        var copy = (GamesLeaderboards)MemberwiseClone();
        copy.current_week = current_week?.Select(row => row.Clone()).ToArray();
        copy.last_week = last_week?.Select(row => row.Clone()).ToArray();
        return copy;
    }
}
