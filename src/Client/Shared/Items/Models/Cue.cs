namespace Quorzel.Models;

/// <summary>What a pool cue does for its player. The perks run from 0 to 1.</summary>
public class Cue
{
    public double id;
    public float aim;
    public float power;
    public float spin;
    public float time;
    public float max_masse_angle;

    /// <summary>Shots before the cue needs repair.</summary>
    public int max_shots;
    public int repair_cost;
    public bool exceeded_limit;

    /// <summary>Segments of a full perk bar.</summary>
    public int GetPerksFactor() => exceeded_limit ? 12 : 10;
}
