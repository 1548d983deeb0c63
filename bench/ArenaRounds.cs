/*
 * Measures how long frames take while an arena round ends and the next deal arrives, and then what
 * drawing costs once the table is still. For each of three screen sizes, a fresh stage loads the
 * client and a sample table, and the next game is prepared as an altered copy of the stored one.
 * During the measured run the arena's new state is announced first and the new game is put in the
 * store later, so the transition has time to play in between. A check then makes sure that the new
 * game did arrive, as the figures would mean nothing otherwise.
 */
using Newtonsoft.Json.Linq;
using Quorzel.Look;
using Quorzel.Models;

namespace Quorzel.Bench;

/// <summary>A round of an arena ends: players go out, the table is swept, and the next deal comes.</summary>
static class ArenaRounds
{
    /// <summary>
    /// Both steps of the script, at WarmUp and 300 frames after it, must fall within the measured
    /// run, or the check after it throws.
    /// </summary>
    const int Frames = 720,
        NextDealAfter = 300,
        Columns = 7;

    public static IEnumerable<string> Run() => [.. Run(540, 810), .. Run(1080, 1620), .. Run(1080, 2340)];

    static IEnumerable<string> Run(int width, int height)
    {
        using var stage = new Stage(width, height);
        yield return $"An arena at {width} × {height}";
        Shell.ClientStart.Load(stage.Host);
        ArenaSamples.All["arena_table"]();
        OurWebSocket.Instance!.Object.DestroyNow();
        stage.Measure(300);

        // A deep copy, so that the edits below leave the game on the table alone. The raised id is
        // what later tells the new deal from the old.
        var next = (JObject)GameStore.gs.DeepClone();
        next["id"] = GameStore.GameID + 1;
        // Counts on through all columns: column 0 gets card 0, column 1 gets 1 and 2, and so on to
        // 27. Only the last card of a column has a value, 5 × column; the others have -1.
        var card = 0;
        next["hs"]!["stacks"] = new JObject(
            Enumerable
                .Range(0, Columns)
                .Select(column => new JProperty(
                    $"p_0_tableau_{column}",
                    new JObject
                    {
                        ["contains_new"] = new JArray(
                            Enumerable
                                .Range(0, column + 1)
                                .Select(place => new JObject { ["id"] = card++, ["val"] = place == column ? 5 * column : -1 })
                        ),
                    }
                ))
        );
        // The first four players go on and the rest are finished. This changes the list that is
        // read here, not the JSON in next.
        var users = Json.Read<List<ArenaUser>>(next["arena_users_hashes"])!;
        foreach (var gone in users.Skip(4))
            gone.state = PlayerState.finished;
        var change = stage.Measure(Frames, frame =>
        {
            // From here the arena names the next game's id while the store still holds the old
            // game, for 300 frames.
            if (frame == Stage.WarmUp)
                ZirovavArena.UpdateActiveArenaGame(
                    new()
                    {
                        id = 600,
                        state = "running",
                        players = users,
                        game_id = (long)next["id"]!,
                    }
                );
            else if (frame == Stage.WarmUp + NextDealAfter)
                GameStore.SetGS(next, silent: true);
        });
        // With 720 recorded frames the index is (int)(0.99 × 719) = 711, so the eight slowest are
        // left out.
        yield return Costs.Line("The next deal comes: 99 of 100 frames", change.Longest(0.99), "ms", 16);
        if (SolitaireArena.RoundTransitionInProgress || GameStore.GameID != (long)next["id"]!)
            throw new InvalidOperationException("The next deal has not come");
        stage.Measure(300);
        var rest = stage.Measure(Frames);
        // A limit of 0 means that any median above zero counts as missed.
        yield return Costs.Line("A round at rest: drawing", rest.Drawing, "ms", 0);
    }
}
