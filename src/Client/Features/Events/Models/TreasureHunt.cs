using Quorzel.Models;

namespace Quorzel.TreasureHunts;

/// <summary>A hunt as lists show it.</summary>
public class MiniTreasureHunt
{
    public long id;
    public string? index_image;
    public string? name;
    public string? state;
    public string? tutorial_link;
    public bool single_game_module;
    public DateTime starts_at;
    public DateTime ends_at;
    public TreasureHuntUser? competition_road_user;
    public int sort_index;
    public bool running;
    public bool finished;

    public virtual MiniTreasureHunt Clone() => (MiniTreasureHunt)MemberwiseClone();
}

/// <summary>A hunt with its road of levels.</summary>
public class TreasureHunt : MiniTreasureHunt
{
    public List<string>? game_modules;
    public string? banner_image;
    public List<TreasureHuntLevel>? competition_road_levels;

    public override TreasureHunt Clone() => (TreasureHunt)MemberwiseClone();
}

public class TreasureHuntLevel
{
    public int level_number;
    public Competition? system_competition_options;
    public RewardBundle? reward_bundle;

    public bool hasMultiplePrizes => reward_bundle?.CountNumberOfRewardsInBundle() > 1;

    public TreasureHuntLevel Clone() => (TreasureHuntLevel)MemberwiseClone();
}
