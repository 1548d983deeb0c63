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

    /// <summary>Seconds from when the server has sent it.</summary>
    public int until_ends;

    /// <summary>The same in Unix time, which still holds when it is shown; filled by the client.</summary>
    public double ends_at;
    public Competition? competition;

    public ImageAnnouncement() { }

    public ImageAnnouncement(
        int ID,
        string? img_lnk,
        string? background_link,
        string? title_txt,
        string? body_txt,
        string? main_url,
        string? second_url,
        string? btn1txt,
        string? btn2txt,
        int until_ends,
        Competition? model
    )
    {
        id = ID;
        image_link = img_lnk;
        this.background_link = background_link;
        title_text = title_txt;
        body_text = body_txt;
        this.main_url = main_url;
        this.second_url = second_url;
        button1_text = btn1txt;
        button2_text = btn2txt;
        this.until_ends = until_ends;
        competition = model;
    }

    public ImageAnnouncement Clone() => (ImageAnnouncement)MemberwiseClone();
}
