namespace Quorzel.Models;

/// <summary>An arena that is being played.</summary>
public class ArenaGame
{
    public int id;
    public bool joined;

    /// <summary>By user.</summary>
    public Dictionary<long, float> previous_round_scores = [];
}
