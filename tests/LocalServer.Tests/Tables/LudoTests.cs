using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Tables;

namespace Quorzel.LocalServer.Tests.Tables;

public sealed class LudoTests
{
    [Fact]
    public void Opponents_do_clearly_better_than_chance()
    {
        var random = new Random(3);
        var winners = Enumerable.Range(0, Soak.Times(20, 60)).Select(_ => Play(random, chance: 1, (_, _) => { }));
        Assert.InRange(winners.Average(winner => winner == 0 ? 1.0 : 0), 0.7, 1);
    }

    [Fact]
    public void Dice_are_thrown_and_played_one_after_the_other()
    {
        var (extra, lost, passed) = (0, 0, 0);
        for (var seed = 0; seed < 20; seed++)
        {
            Play(new Random(seed), chance: 1, (before, after) =>
            {
                Assert.InRange(after["dices"]!.Count(), 0, 3);
                // A throw is to be seen before anything else comes of it.
                if ((int)before["rolls_count"]! != (int)after["rolls_count"]!)
                    Assert.Equal((Turn(before), false, 0), (Turn(after), (bool)after["valid_roll"]!, after["valid_moves"]!.Count()));
                if ((bool)after["valid_roll"]!)
                    Assert.False((bool)before["valid_roll"]!);
                if ((int)after["pass_player"]! >= 0)
                    passed++;
                if (Turn(before) != Turn(after) && (int)before["six_roll_count"]! == 3)
                {
                    Assert.Equal(Turn(before), (int)before["pass_player"]!);
                    lost++;
                }
                if (Turn(before) == Turn(after) && (bool)after["valid_roll"]! && !after["dices"]!.Any())
                    extra++;
            });
        }
        Assert.All(new[] { extra, lost, passed }, count => Assert.True(count > 0));
    }

    static int Turn(JObject state) => (int)state["hs"]!["player_turn"]!;

    /// <summary>Gives the winner.</summary>
    static int Play(Random random, int chance, Action<JObject, JObject> watch)
    {
        var game = TableGames.Make(new GameSetup("Ludo", random, new() { ["num_players"] = 2 }))!;
        game.Deal();
        while (game.State != TableState.Over)
        {
            var before = game.Show();
            if (game.Pause is null && game.ToAct[0] == chance && before["valid_moves"] is JArray { Count: > 0 } moves)
            {
                var pawn = moves[random.Next(moves.Count)];
                var dice = (JArray)pawn["pawn_valid_dices"]!;
                Assert.Equal(
                    Outcome.Done,
                    game.Act(
                        chance,
                        new()
                        {
                            ["action"] = "move_pawn",
                            ["id"] = pawn["pawn_id"],
                            ["dice_value"] = dice[random.Next(dice.Count)],
                        }
                    )
                );
            }
            else
            {
                game.GoOn();
            }
            watch(before, game.Show());
        }
        return (int)game.Show()["final_result"]!["winners"]![0]![0]!;
    }
}
