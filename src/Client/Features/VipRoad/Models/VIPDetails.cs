using Quorzel.Models;

namespace Quorzel.VIPTiering;

/// <summary>A road for players who spend tokens: each milestone gives something.</summary>
public class VIPDetails
{
    public VipRoad? vip_road;

    /// <summary>Spent since the road began anew.</summary>
    public long tokens_balance;

    /// <summary>Players are told points; this is how many tokens make one.</summary>
    public long vip_point_in_tokens;

    /// <summary>The player has had his wish on this road: the present milestone is claimed like any other.</summary>
    public bool skip_vip_request;

    /// <summary>The milestone that the player is on the way to.</summary>
    public long next_milestone_id;
}

public class VipRoad
{
    public int id;
    public List<Milestone> milestones = [];
}

public class Milestone
{
    public long id;
    public long tokens_needed;

    /// <summary>In place of a reward the player may wish for a table in a colour of his own.</summary>
    public bool vip_request;
    public QuorzelBundle? reward;
    public string? image;

    /// <summary>Stands beside the player's points on the way to it.</summary>
    public string? points_icon;
}
