using Quorzel.Models;

namespace Quorzel.Divisions;

public class LeaderboardItemData
{
    public MinUser? user;
    public int score;
    public int? rank;

    public bool IsMyUser => SignedIn.Is(user);

    public LeaderboardItemData Clone()
    {
        var copy = (LeaderboardItemData)MemberwiseClone();
        copy.user = user?.Clone();
        return copy;
    }
}

/// <summary>The prize of a band of ranks, both ends included.</summary>
public class DivisionsLeaderboardPrizes
{
    public int id;
    public RewardBundle? reward_bundle;
    public int min_rank;
    public int max_rank;
}

public class LeaderboardSettings
{
    public bool show_in_friends_leaderboard;
}
