/*
 * Models the tables of a round, their seats and their game results as plain mutable data. Clone
 * runs down from the game through its history and seats, so a copy can be changed without touching
 * the source's collections or their entries. The JArray fields are the exception, as copies share
 * them.
 */
using Newtonsoft.Json.Linq;

namespace Quorzel.Models;

/// <summary>One table of one round.</summary>
public class CompetitionGame
{
    public long id;
    public int round;
    public int index;
    public long? game_id;
    public JArray? result;
    public Dictionary<string, CompetitionHistory>? history;
    public string? state;
    public List<CompetitionGameSeat>? competition_game_seats;

    public CompetitionGame Clone()
    {
        var copy = (CompetitionGame)MemberwiseClone();
        // A null entry stays null under its key, although the value type does not say so.
        copy.history = history?.ToDictionary(game => game.Key, game => game.Value?.Clone()!);
        copy.competition_game_seats = competition_game_seats?.ConvertAll(seat => seat.Clone());
        return copy;
    }
}

public class CompetitionGameSeat
{
    public long id;
    public int index;
    public CompetitionUser? competition_user;

    public CompetitionGameSeat Clone()
    {
        var copy = (CompetitionGameSeat)MemberwiseClone();
        copy.competition_user = competition_user?.Clone();
        return copy;
    }
}

/// <summary>The result of one game at a table.</summary>
public class CompetitionHistory
{
    public JArray? winners;
    public JArray? losers;
    public bool draw;
    public Dictionary<string, string>? ips;

    public CompetitionHistory Clone()
    {
        var copy = (CompetitionHistory)MemberwiseClone();
        // Strings cannot change, so a new dictionary over the same entries is enough.
        copy.ips = ips == null ? null : new(ips);
        return copy;
    }
}
