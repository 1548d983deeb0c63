using Quorzel.Models;

namespace Quorzel.Divisions;

/// <summary>A season's ladder of one game.</summary>
public class Division
{
    public long id;
    public string? name;
    public string? game_module;
    public int start_at;

    /// <summary>Seconds left when the answer came.</summary>
    public int ends_at;

    /// <summary>From the lowest to the highest.</summary>
    public List<Level>? division_levels;
}

public class Level
{
    public int id;
    public int level;
    public RewardBundle? reward_bundle;

    /// <summary>A term.</summary>
    public string? name;
    public string? icon;
    public int max_points;
    public int min_points;

    /// <summary>The player's way through this level, from 0 to 100.</summary>
    public float progress_percentage;
}

/// <summary>Sent once, when a season is over.</summary>
public class SeasonSummary
{
    public int points;
    public int? rank;
    public string? icon;

    /// <summary>A term.</summary>
    public string? title;
    public string? game_module;
    public QuorzelBundle? claimed_leaderboard_prize;
    public MultiplierData? division_multiplier;
}
