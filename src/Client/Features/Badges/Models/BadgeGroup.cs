namespace Quorzel.Models;

/// <summary>A ladder of badges, from the lowest threshold up.</summary>
public class BadgeGroup
{
    public int badge_group_id;

    /// <summary>A term, like the next two.</summary>
    public string? title;
    public string? description;
    public string? popup_term;
    public bool show_as_new;

    /// <summary>Until the player's progress is known, its first badge is drawn locked.</summary>
    public bool lock_when_empty;
    public bool hide_from_lobby;
    public List<Badge>? badges;
}

public class Badge
{
    /// <summary>Of its own, whatever the group.</summary>
    public int id;
    public int threshold;
    public string? image;
    public string? rank;
}
