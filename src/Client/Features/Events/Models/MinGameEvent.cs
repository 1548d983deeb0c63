namespace Quorzel.Models;

/// <summary>An event in lists and on the home screen.</summary>
public class MinGameEvent
{
    public int id;
    public DateTime starts_at;
    public DateTime ends_at;
    public int num_levels;
    public int num_seats;
    public int max_lives;
    public int max_event_lives = 3;
    public bool retake_event;
    public bool has_leaderboard;
    public string? index_image;
    public string? state;
    public string? tutorial_link;
    public GameEventUser? current_event_user;
    public int sort_index;
    public bool running;
    public bool finished;
    public bool home_page_event;
    public string? game_module;

    public MinGameEvent Clone()
    {
        var copy = (MinGameEvent)MemberwiseClone();
        copy.current_event_user = current_event_user?.Clone();
        return copy;
    }
}
