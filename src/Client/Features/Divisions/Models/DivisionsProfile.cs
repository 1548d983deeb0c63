namespace Quorzel.Divisions;

/// <summary>The titles of a player, in the order in which they are shown.</summary>
public class DivisionsProfile
{
    /// <summary>By game.</summary>
    public Dictionary<string, GameMdouleDivisionTitle>? divisions_titles;

    /// <summary>The game whose title stands on the player's profile.</summary>
    public string? selected_game_module;
    public bool hide_achievements;
}

public class GameMdouleDivisionTitle
{
    public DivisionTitle? best_division;
    public DivisionTitle? active_division;
    public DivisionTitle? previous_division;
}
