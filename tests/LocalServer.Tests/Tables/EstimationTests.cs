using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Tables;

namespace Quorzel.LocalServer.Tests.Tables;

public sealed class EstimationTests
{
    [Fact]
    public void The_highest_bidder_confirms_and_the_others_estimate_after_him()
    {
        var game = Begin(rounds: 18);
        for (var seat = 0; seat < 4; seat++)
            Do(game, seat, new() { ["action"] = "blind_dash" });
        Do(
            game,
            1,
            new()
            {
                ["action"] = "bid",
                ["bid"] = "5",
                ["suit"] = "1",
            }
        );
        Do(game, 2, new() { ["action"] = "pass" });
        Assert.Equal(
            Outcome.Refused,
            game.Act(
                3,
                new()
                {
                    ["action"] = "bid",
                    ["bid"] = "5",
                    ["suit"] = "0",
                }
            )
        );
        Do(game, 3, new() { ["action"] = "pass" });
        Do(game, 0, new() { ["action"] = "pass" });
        Assert.True((bool)game.Show()["confirmation"]!);
        Do(
            game,
            1,
            new()
            {
                ["action"] = "bid",
                ["bid"] = "6",
                ["suit"] = "1",
            }
        );

        Do(game, 2, new() { ["action"] = "estimate", ["estimate"] = "6" });
        Do(game, 3, new() { ["action"] = "estimate", ["estimate"] = "0" });
        Assert.Equal(Outcome.Refused, game.Act(0, new() { ["action"] = "estimate", ["estimate"] = "1" }));
        Do(game, 0, new() { ["action"] = "estimate", ["estimate"] = "3" });
        Assert.Equal((TableState.Playing, 1), (game.State, game.ToAct[0]));
        Assert.Equal(["r", "b", "w", ""], game.Show()["hs"]!["states"]!.Select(letters => (string?)letters));
    }

    [Fact]
    public void The_last_rounds_have_their_trump_given_which_only_a_great_call_changes()
    {
        var game = Begin(rounds: 6);
        while ((int)game.Show()["round"]! == 1)
            game.GoOn();
        while (game.State != "estimation")
            game.GoOn();
        Assert.Equal(-1, (int)game.Show()["suit_to_follow"]!);
        var first = game.ToAct[0];
        Assert.Equal(
            Outcome.Refused,
            game.Act(
                first,
                new()
                {
                    ["action"] = "estimate",
                    ["estimate"] = "7",
                    ["suit"] = "1",
                }
            )
        );
        Do(
            game,
            first,
            new()
            {
                ["action"] = "estimate",
                ["estimate"] = "8",
                ["suit"] = "1",
            }
        );
        Assert.Equal(
            (8, 1, first),
            ((int)game.Show()["hs"]!["bid"]!, (int)game.Show()["hs"]!["bid_suit"]!, (int)game.Show()["hs"]!["bidder"]!)
        );
    }

    /// <summary>A hand in which nobody lacks a suit, so that the dashes come first.</summary>
    static TableGame Begin(int rounds)
    {
        for (var seed = 1; ; seed++)
        {
            var game = BareGame.Make("Estimation", seed, new() { ["num_rounds"] = rounds });
            game.Deal();
            game.Continue();
            if (game.State == "blind_dashing")
                return game;
        }
    }

    static void Do(TableGame game, int seat, JObject action) => Assert.Equal(Outcome.Done, game.Act(seat, action));
}
