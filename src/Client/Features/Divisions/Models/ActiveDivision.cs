namespace Quorzel.Divisions;

/// <summary>A game's division that runs now.</summary>
public class ActiveDivision
{
    public long id;
    public string? game_module;

    /// <summary>Seconds left when the user settings came.</summary>
    public long ends_at;
    public bool running;
}
