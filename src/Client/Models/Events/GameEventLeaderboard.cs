namespace Quorzel.Models;

public class GameEventLeaderboardItem
{
    public int id;
    public MinUser? min_user;
    public int wins;
    public float win_ratio;
    public int? rank;
}

/// <summary>The prize of a band of ranks, both ends included.</summary>
public class GameEventLeaderboardPrizes
{
    public int minimum_rank;
    public int maximum_rank;
    public RewardBundle? reward_bundle;
}
