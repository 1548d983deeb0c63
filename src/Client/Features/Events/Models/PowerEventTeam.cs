namespace Quorzel.Models;

public class PowerEventTeam
{
    public int id;
    public int power_event_id;
    public int score;
    public string? name;
    public string? logo;
    public string? background_color_1;
    public string? background_color_2;
    public bool is_full;

    public bool ContainsColor() => background_color_1?.Contains('#') == true && background_color_2?.Contains('#') == true;
}
