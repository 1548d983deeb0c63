namespace Quorzel.Models;

/// <summary>A full-screen picture with one button.</summary>
public class BasicImageAnnouncement
{
    public int id;
    public string? background_link_ar;
    public string? background_link_en;
    public string? button_text_ar;
    public string? button_text_en;
    public string? url;
    public bool has_tokens_icon;

    /// <summary>Seconds from when the server has sent it.</summary>
    public int until_ends;

    /// <summary>The same in Unix time, which still holds when it is shown; filled by the client.</summary>
    public double ends_at;
    public Competition? competition;

    public BasicImageAnnouncement Clone() => (BasicImageAnnouncement)MemberwiseClone();
}
