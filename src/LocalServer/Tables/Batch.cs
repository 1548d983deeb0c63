using Newtonsoft.Json.Linq;

namespace Quorzel.LocalServer.Tables;

/// <summary>
/// What differs between two states, as commands for a client's copy. Clients watch exact paths: a change is written
/// whole, below those objects that travel in pieces.
/// </summary>
static class Batch
{
    const string Hand = "hs";
    const string Stacks = "hs.stacks";
    const string Times = "timeouts";

    public const string Turn = "hs.player_turn";

    /// <summary>How long an appointed table still waits. Clients look at it whenever somebody sits down.</summary>
    public const string UntilStart = "seconds_left_to_start";

    const string Players = "players_info";

    /// <summary>What each seat has left by the game's own clock.</summary>
    public const string Clocks = "players_timer";

    // What changes at a table without anything happening in its game.
    static readonly HashSet<string> OfTable =
    [
        Times,
        Clocks,
        "players_away",
        "players_idle",
        Players,
        "watchers_info",
        "next_game_players",
        "leaving_penalty",
        "password",
        "password_protected",
        "by_level",
        "game_options",
    ];

    /// <param name="besides">Further names of what changes without anything happening in the game.</param>
    /// <param name="isSmall">Sends every stack by itself, whether the game asks for it or not.</param>
    public static JArray Between(JObject before, JObject after, TableGame game, IReadOnlySet<string>? besides = null, bool isSmall = false)
    {
        var changes = Changes("", before, after, path => path == Hand || (isSmall && path == Stacks) || game.IsSentInPieces(path)).ToList();
        // What runs on by itself is told anew whenever it may have stopped or begun.
        changes.RemoveAll(change => game.IsRunningClock(change.Path) || change.Path == UntilStart);
        if (after[UntilStart] is { } wait && changes.Exists(change => change.Path == Players))
            changes.Add(new(UntilStart, wait));
        if (changes.Any(change => game.StartsClocks(change.Path)))
            changes.AddRange(
                after.Properties().Where(clock => game.IsRunningClock(clock.Name)).Select(clock => new Change(clock.Name, clock.Value))
            );

        // A client guesses at these when it plays, and draws most games anew when it hears of the turn.
        if (changes.Any(change => !OfTable.Contains(change.Path) && besides?.Contains(change.Path) != true && game.BringsTurn(change.Path)))
            foreach (var path in new[] { Turn, Times })
                if (changes.All(change => change.Path != path) && after.SelectToken(path) is { } value)
                    changes.Add(new(path, value));

        return ToCommands(changes.OrderBy(change => !change.Path.StartsWith(Hand, StringComparison.Ordinal)));
    }

    /// <summary>For clients that wait for the game to begin: when it does has changed.</summary>
    public static JArray OfStart(JObject state) => Of(state, Players, UntilStart);

    /// <summary>What lies at these paths, whether it has changed or not.</summary>
    public static JArray Of(JObject state, params IEnumerable<string> paths) =>
        ToCommands(paths.Select(path => new Change(path, state.SelectToken(path) ?? JValue.CreateNull())));

    static JArray ToCommands(IEnumerable<Change> changes) =>
        new(changes.Select(change => new JArray("change", change.Path.Split('.').ToJson(), change.Value)));

    static IEnumerable<Change> Changes(string path, JObject before, JObject after, Func<string, bool> isInPieces)
    {
        foreach (var name in after.Properties().Concat(before.Properties()).Select(property => property.Name).Distinct())
        {
            var below = path.Length == 0 ? name : $"{path}.{name}";
            var (old, now) = (before[name], after[name]);
            if (JToken.DeepEquals(old, now))
                continue;
            if (old is not JObject oldParts || now is not JObject parts || !isInPieces(below))
                yield return new(below, now ?? JValue.CreateNull());
            else
                foreach (var change in Changes(below, oldParts, parts, isInPieces))
                    yield return change;
        }
    }

    sealed record Change(string Path, JToken Value);
}
