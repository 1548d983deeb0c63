namespace Quorzel.Models;

/// <summary>A contest between teams, as the list shows it.</summary>
public class MiniPowerEvent
{
    public int id;

    /// <summary>0 until it is decided.</summary>
    public int winning_team;

    /// <summary>What a player needs to win prizes.</summary>
    public int min_power_points;
    public DateTime starts_at;
    public DateTime ends_at;
    public string? index_image;
    public string? state;
    public string? tutorial_link;
    public bool user_joined;
    public string? blog_link;

    /// <summary>In seconds.</summary>
    public float time_left;
    public PowerEventUser? power_event_user;

    public bool IsActive() => starts_at < Time.UtcNow && ends_at > Time.UtcNow;

    public MiniPowerEvent Clone() =>
        new()
        {
            id = id,
            winning_team = winning_team,
            min_power_points = min_power_points,
            starts_at = starts_at,
            ends_at = ends_at,
            index_image = index_image,
            state = state,
            tutorial_link = tutorial_link,
            user_joined = user_joined,
            blog_link = blog_link,
            time_left = time_left,
            power_event_user = power_event_user,
        };
}
