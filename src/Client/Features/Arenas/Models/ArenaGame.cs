namespace Quorzel.Models;

/// <summary>An arena that is being played.</summary>
public class ArenaGame : Arena
{
    public List<ArenaUser> players = [];

    /// <summary>Of the present round, by user.</summary>
    public Dictionary<long, float> scores = [];

    /// <summary>Of the last round that is over, by user.</summary>
    public Dictionary<long, float> previous_round_scores = [];

    /// <summary>Whoever stays below it is out.</summary>
    public int target_score;

    /// <summary>The player's own deal; none between rounds.</summary>
    public long? game_id;

    /// <summary>From 0.</summary>
    public int round;
}

public class ArenaUser : User
{
    public PlayerState state;

    /// <summary>Of the last round that he has played, which need not be the last of all.</summary>
    public float last_score;
}

public class ArenaMinUser : MinUser
{
    public PlayerState state;
}

public enum PlayerState
{
    @new,
    playing,
    left,
    canceled,
    finished,
}
