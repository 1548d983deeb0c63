using Quorzel.Models;

namespace Quorzel.Divisions;

/// <summary>What a game has changed in its division.</summary>
public class LevelingUp
{
    public string? game_module;

    /// <summary>Before and after.</summary>
    public List<int> points = [];
    public int max_level_points;
    public string? current_level_icon;
    public string? multiplier_image;

    /// <summary>Only when the player has reached another level.</summary>
    public LevelProgressionInfo? level_progression_info;
}

public class LevelProgressionInfo
{
    public string? old_level_icon;
    public string? old_level_name;
    public string? new_level_icon;
    public string? new_level_name;
    public QuorzelBundle? last_claimed_reward_bundle;
}
