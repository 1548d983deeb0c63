/*
 * Describes a competition's table with its seats, and the results of its games by string key.
 */
using Newtonsoft.Json.Linq;

namespace Quorzel.Models;

/// <summary>One table of one round.</summary>
public class CompetitionGame
{
    public long id;
    public int round;
    public int index;
    /// <summary>
    /// Null means that no game is given, which 0 would not tell.
    /// </summary>
    public long? game_id;
    public JArray? result;
    public Dictionary<string, CompetitionHistory>? history;
    public string? state;
    public List<CompetitionGameSeat>? competition_game_seats;
}

/// <summary>
/// A place at the table; competition_user may be null, so check it before use.
/// </summary>
public class CompetitionGameSeat
{
    public long id;
    public int index;
    public CompetitionUser? competition_user;
}

/// <summary>The result of one game at a table.</summary>
public class CompetitionHistory
{
    public JArray? winners;
    public JArray? losers;
    public bool draw;
    public Dictionary<string, string>? ips;
}
