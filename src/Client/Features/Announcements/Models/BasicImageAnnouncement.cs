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
    public int until_ends;
    public Competition? competition;

    public BasicImageAnnouncement Clone() => (BasicImageAnnouncement)MemberwiseClone();
}
