/*
 * Plays a dice game on a board with the built-in moves alone and watches the state after each
 * step. The tests gather what happened over many seeds, since one game need not show every kind of
 * step or a tie.
 */
using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Tables;

namespace Quorzel.LocalServer.Tests.Tables;

public sealed class SnakesAndLaddersTests
{
    [Fact]
    public void Every_throw_is_shown_before_the_turn_goes_on_and_power_ups_are_told_once()
    {
        var (seen, random) = (new HashSet<string>(), new Random(1));
        for (var seed = 0; seed < 12; seed++)
        {
            // Seeds 0, 1 and 2 give 2, 3 and 4 players, then it starts over.
            var game = BareGame.Make("SnakesAndLadders", seed, new() { ["num_players"] = 2 + seed % 3 });
            game.Deal();
            JObject before = game.Show();
            while (game.State != TableState.Over)
            {
                game.GoOn();
                var now = game.Show();
                var steps = now["playback"]!.Select(step => (string)step["action"]!).ToArray();
                seen.UnionWith(steps);
                // A state without playback has to come between two playbacks, and while one is
                // shown the turn stays with whoever had it before.
                Assert.True(steps.Length == 0 || !before["playback"]!.HasValues, "a playback follows another");
                if (steps.Length > 0 && before["hs"]!["player_turn"] is { } turn)
                    Assert.Equal(turn, now["hs"]!["player_turn"]);
                Assert.Equal(steps.Contains("dice") || steps.Contains("move"), (bool)now["move_animation"]!);
                before = now;
            }
            Assert.Single(before["final_result"]!["winners"]!);
        }
        // The expected kinds come first: seen may hold more, but none of these may be missing.
        Assert.Superset(
            new HashSet<string> { "dice", "move", "snake", "ladder", "trap", "spike", "bouncer", "power_up", "expire_power_up" },
            seen
        );
    }

    [Fact]
    public void Players_who_throw_the_same_throw_again_for_who_begins()
    {
        var hadTies = false;
        for (var seed = 0; seed < 20; seed++)
        {
            var game = BareGame.Make("SnakesAndLadders", seed, new() { ["num_players"] = 4 });
            game.Deal();
            while (game.State != TableState.Playing)
            {
                game.GoOn();
                // A seat of -1 is not settled yet; together with an animation it is taken as a
                // tie.
                hadTies |= game.Show()["assigned_seats"]!.Any(seat => (int)seat == -1) && (bool)game.Show()["animation"]!;
            }
            var order = game.Show()["assigned_seats"]!.Select(seat => (int)seat).ToArray();
            Assert.Equal([0, 1, 2, 3], order.Order());
            Assert.Equal(order[0], (int)game.Show()["hs"]!["player_turn"]!);
        }
        Assert.True(hadTies);
    }
}
