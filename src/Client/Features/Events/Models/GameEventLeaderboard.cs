namespace Quorzel.Models;

public class GameEventLeaderboardItem
{
    public int id;
    public MinUser? min_user;
    public int wins;
    public float win_ratio;
    public int? rank;

    public bool IsMyUser() => SignedIn.Is(min_user);

    public GameEventLeaderboardItem Clone()
    {
        var copy = (GameEventLeaderboardItem)MemberwiseClone();
        copy.min_user = min_user?.Clone();
        return copy;
    }
}

/// <summary>The prize of a band of ranks, both ends included.</summary>
public class GameEventLeaderboardPrizes
{
    public int minimum_rank;
    public int maximum_rank;
    public RewardBundle? reward_bundle;
}
