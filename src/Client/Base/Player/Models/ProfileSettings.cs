namespace Quorzel.Models;

/// <summary>Which sections the user's profile shows, and in which order.</summary>
public class ProfileSettings
{
    public Setting? badges { get; set; }
    public Setting? gifts { get; set; }
    public Setting? collectables { get; set; }
    public bool show_bio { get; set; }
    public bool allow_enlarge_avatar { get; set; }
}

public class Setting
{
    public int order { get; set; }
    public bool enabled { get; set; }
}
