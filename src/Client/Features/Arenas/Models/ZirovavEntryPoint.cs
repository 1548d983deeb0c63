namespace Quorzel.Models;

/// <summary>A banner that leads to the arenas.</summary>
public class ZirovavEntryPoint
{
    public string? entry_page;
    public string? deep_link;
    public string? image_url;
    public bool disable_anim;

    /// <summary>Only the first banner of a run moves.</summary>
    public bool animate_once;
}
