namespace Quorzel.Games.Core;

/// <summary>
/// Something that a game lets its players choose for a new table, by its key among the table's options:
/// `new("final_score", 31, 41, 61)`. The form offers the values in this order. A key that it has no row for gets one
/// with the term "game_option." and the key.
/// </summary>
public sealed record TableChoice(string Key, params int[] Values)
{
    /// <summary>What is chosen at first.</summary>
    public int Usual { get; init; } = Values[0];

    /// <summary>What a table gets that nobody has set up. None leaves it to the server.</summary>
    public int? Otherwise { get; init; }

    /// <summary>How many of what players read make one, such as seconds in a minute.</summary>
    public int Unit { get; init; } = 1;

    /// <summary>The server has a usual value of its own, so only what players choose is sent.</summary>
    public bool IsSentOnceChosen { get; init; }
}
