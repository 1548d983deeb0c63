namespace Quorzel.Models;

/// <summary>A member's row in the club's leaderboard.</summary>
public class GroupLeaderboardUser
{
    public int id;
    public int score;
    public MinUser? min_user;

    public GroupLeaderboardUser Clone()
    {
        var copy = (GroupLeaderboardUser)MemberwiseClone();
        copy.min_user = min_user?.Clone();
        return copy;
    }
}

/// <summary>A club's row in the leaderboard of one game.</summary>
public class GroupsLeaderboardItem
{
    public int score;
    public long group_id;
    public string? name;
    public string? avatar;

    public GroupsLeaderboardItem Clone() => (GroupsLeaderboardItem)MemberwiseClone();
}

/// <summary>A leading club with its game.</summary>
public class AllGamesLeaderboardItem
{
    public int score;
    public long group_id;
    public string? name;
    public string? avatar;
    public string? game_module;

    public AllGamesLeaderboardItem Clone() => (AllGamesLeaderboardItem)MemberwiseClone();
}
