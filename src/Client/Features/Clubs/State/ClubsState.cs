using Quorzel.Models;

[assembly: BeforeFirstScene<Quorzel.ClubsState>]

namespace Quorzel;

public sealed class ClubsState : Slice<ClubsState>
{
    /// <summary>The player's own club; -1 without one.</summary>
    public long myClubID = -1;
    public List<Group>? clubsList;
    public GroupsLeaderboardItem[]? lastWeekLeaders;
    public GroupsLeaderboardItem[]? currentWeekLeaders;

    /// <summary>Of one game, as the next.</summary>
    public GroupsLeaderboardItem[]? lastWeekGameLeaders;
    public GroupsLeaderboardItem[]? currentWeekGameLeaders;
    public AllGamesLeaderboardItem[]? currentWeekAllGamesLeaders;
    public AllGamesLeaderboardItem[]? lastWeekAllGamesLeaders;

    /// <summary>Which week the leaderboards show: 0 or 1.</summary>
    public int showLeaderboard;

    /// <summary>The open club, with all that was loaded into it.</summary>
    public Group? currentGroup;
    public long currentPost;
    public List<Competition>? clubSystemCompetitions;
    public List<Competition>? clubNormalCompetitions;

    /// <summary>The game chosen among the club's activities.</summary>
    public string? gameModule;
}
