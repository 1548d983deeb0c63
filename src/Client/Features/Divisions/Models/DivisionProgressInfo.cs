namespace Quorzel.Divisions;

public class DivisionProgressInfo
{
    public string? icon;
    public int points;
    public int max_points;
    public long ends_at;
    public float progress_percentage;
}
