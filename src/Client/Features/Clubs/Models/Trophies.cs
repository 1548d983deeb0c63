/*
 * Trophies appear here as won, as still to be won, as a club's progress and as a row in the hall
 * of fame. ClubTrophiesApi brings the first three together for one club, and ClubInfo shows the
 * won ones.
 */
namespace Quorzel.Models;

/// <summary>A trophy that the club won.</summary>
public class AcquiredTrophy
{
    /// <summary>
    /// Only a won trophy has this id; group_trophy_id is the one it has in common with Trophy.
    /// </summary>
    public int acquired_group_trophy_id;
    public int group_trophy_id;
    public int required_trophy_points;
    public string? name;
    public string? trophy_type;
    public string? trophy_category;
    public string? avatar;
    public string? avatar_thumb;
    public bool is_highlighted;
    public DateTime acquired_at;
}

/// <summary>A trophy that can be won.</summary>
public class Trophy
{
    public string? name;
    public string? trophy_type;
    public string? trophy_category;
    public int required_trophy_points;
    public string? avatar;
    public string? avatar_thumb;
    public int group_trophy_id;
}

public class TrophyProgress
{
    public AcquiredTrophy? current_max_trophy;
    /// <summary>
    /// The trophy still ahead uses the type of a won one too, so the type alone does not prove a
    /// win.
    /// </summary>
    public AcquiredTrophy? next_trophy;
    public int total_trophy_points;
}

/// <summary>The trophies of one category.</summary>
public class GroupTrophies
{
    public string? category;
    public List<Trophy> trophies = [];

    /// <summary>
    /// The copy shares the trophies list: adding to one adds to both.
    /// </summary>
    public GroupTrophies Clone() => (GroupTrophies)MemberwiseClone();
}

/// <summary>A club's row in the hall of fame.</summary>
public class GroupTrophiesHallOfFame
{
    public MiniGroupTrophy? group;
    public AcquiredTrophy? current_max_trophy;
    public int total_trophy_points;
}

public class MiniGroupTrophy
{
    public int id;
    public string? name;
    public string? avatar;
}
