namespace Quorzel.Models;

/// <summary>One leaderboard for each team.</summary>
public class PowerEventLeaderBoardData
{
    public List<PowerEventLeaderBoardTeams>? leaderboard_data;

    public PowerEventLeaderBoardData Clone() => new() { leaderboard_data = leaderboard_data };

    public List<PowerEventLeaderBoardPlayer>? GetLeaderBoardByTeamId(int teamId) =>
        leaderboard_data?.Find(team => team.power_event_team_id == teamId)?.leaderboard;

    public List<PowerEventLeaderBoardPlayer>? GetLeaderBoardExceptTeam(int teamId) =>
        leaderboard_data?.Find(team => team.power_event_team_id != teamId)?.leaderboard;

    public PowerEventLeaderBoardPlayer? GetMyRank() => leaderboard_data?.Find(team => team.current_user_data != null)?.current_user_data;
}

public class PowerEventLeaderBoardTeams
{
    public int power_event_team_id;
    public List<PowerEventLeaderBoardPlayer>? leaderboard;

    /// <summary>The user's own row, in the user's team only.</summary>
    public PowerEventLeaderBoardPlayer? current_user_data;
}

public class PowerEventLeaderBoardPlayer
{
    public int id;
    public int user_id;
    public string? avatar;
    public int? rank;
    public int total_power_points;
    public string? login;
}
