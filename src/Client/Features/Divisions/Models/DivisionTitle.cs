namespace Quorzel.Divisions;

/// <summary>A title earned in a division.</summary>
public class DivisionTitle
{
    public long? id;
    public string? title;
    public string? icon;
    public int? rank;
    public string? game_module;
    public int? division_id;
    public int? points;
    public DateTime? division_ends_at;
}
