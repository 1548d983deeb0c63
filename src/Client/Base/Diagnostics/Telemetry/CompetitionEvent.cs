/*
 * Copies a few values of a competition into an object of its own while the event is built. Only
 * these reach the JSON, and a later change to the competition does not alter an event already
 * made.
 */
using Quorzel.Models;

namespace Quorzel;

/// <summary>Something has happened to a competition.</summary>
public sealed class CompetitionEvent(string name, Competition competition) : AbstractEvent(name)
{
    public CompetitionLogs competition = new()
    {
        id = competition.id,
        entry_fee = competition.entry_fee,
        prize = competition.prize,
        rapid_competition_id = competition.rapid_competition_id,
        game_module = competition.game_module,
    };

    public sealed class CompetitionLogs
    {
        public long id;
        public int? entry_fee;
        public int? prize;
        public int rapid_competition_id;
        public string? game_module;
    }
}
