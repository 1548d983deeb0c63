/*
 * Plays whole games of three modules on the bare game object, a random player at seat 1 against
 * the built-in choices at seat 0. Play returns the last state, from which the test reads the
 * winner.
 */
using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Tables;

namespace Quorzel.LocalServer.Tests.Tables;

public sealed class TawlaTests
{
    [Theory]
    [InlineData("Tawla31")]
    [InlineData("TawlaMahboseh")]
    [InlineData("Sheeshbeesh")]
    public void Opponents_do_clearly_better_than_chance(string module)
    {
        var random = new Random(3);
        var winners = Enumerable
            .Range(0, Soak.Times(16, 40))
            .Select(_ => (int)Play(module, random, chance: 1)["final_result"]!["winners"]![0]![0]!);
        // The average is the share won by seat 0: of 16 games 0.8 would be 12.8, so 13 are needed.
        Assert.InRange(winners.Average(winner => winner == 0 ? 1.0 : 0), 0.8, 1);
    }

    static JObject Play(string module, Random random, int chance)
    {
        var game = TableGames.Make(new GameSetup(module, random))!;
        game.Deal();
        while (game.State != TableState.Over)
        {
            // A turn without valid moves goes to GoOn as well, since there would be nothing to
            // draw from.
            if (game.Pause is null && game.ToAct[0] == chance && game.Show()["valid_moves"] is JArray { Count: > 0 } moves)
            {
                // First a cell is drawn, then one of its own destinations, so the two fit
                // together.
                var from = moves[random.Next(moves.Count)];
                var to = from["cell_valid_moves"]![random.Next(from["cell_valid_moves"]!.Count())]!;
                Assert.Equal(
                    Outcome.Done,
                    game.Act(
                        chance,
                        new()
                        {
                            ["action"] = "move_pawn",
                            ["cell_index"] = from["cell_index"],
                            ["destination"] = to["destination"],
                        }
                    )
                );
            }
            else
            {
                game.GoOn();
            }
        }
        return game.Show();
    }
}
