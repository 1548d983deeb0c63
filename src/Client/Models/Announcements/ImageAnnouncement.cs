namespace Quorzel.Models;

/// <summary>A picture with a title, a text and two buttons.</summary>
public class ImageAnnouncement
{
    public int id;
    public string? image_link;
    public string? background_link;
    public string? title_text;
    public string? body_text;
    public string? button1_text;
    public string? button2_text;
    public string? main_url;
    public string? second_url;
    public int until_ends;
    public Competition? competition;
}
