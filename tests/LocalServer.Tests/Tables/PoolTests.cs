using MessagePack;
using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Tables;
using Quorzel.LocalServer.Tables.Pool;
using Quorzel.Rules.Physics;
using Quorzel.Rules.Physics.Pool;

namespace Quorzel.LocalServer.Tests.Tables;

public sealed class PoolTests
{
    const int Pocket = 203;

    // Seat 0 owns the solids and has potted all but the last of them, or all.
    [Theory]
    [InlineData(7, "7", null, 0, -1)]
    [InlineData(7, "7 0", "cue_ball_potted", 1, -1)]
    [InlineData(7, "9", null, 1, -1)]
    [InlineData(9, "7", "wrong_ball_hit", 1, -1)]
    [InlineData(8, "", "wrong_ball_hit", 1, -1)]
    [InlineData(0, "", "no_ball_hit", 1, -1)]
    [InlineData(7, "7 8", "eight_too_early", 1, 1)]
    [InlineData(8, "8", null, 1, 0, true)]
    [InlineData(8, "8", "eight_elsewhere", 1, 1, true, Pocket + 1)]
    [InlineData(8, "8 0", "cue_ball_potted", 1, 1, true)]
    [InlineData(9, "8", "wrong_ball_hit", 1, 1, true)]
    public void A_shot_is_judged_by_the_rules(
        int first,
        string potted,
        string? foul,
        int turn,
        int winner,
        bool isCleared = false,
        int called = Pocket
    )
    {
        var rules = new EightBall(0);
        rules.Take(Shot(1, "1"));
        rules.Take(Shot(2, "2 3 4 5 6" + (isCleared ? " 7" : "")));
        Assert.Equal((0, 0, isCleared), (rules.Solids, rules.Turn, rules.MustCall));
        rules.Call(called);
        rules.Take(Shot(first, potted));
        Assert.Equal((foul, turn, winner), (rules.Foul, rules.Turn, rules.Winner));
        Assert.Equal(foul is null ? InHand.No : InHand.Anywhere, rules.InHand);
    }

    [Theory]
    [InlineData("", 4, null, false, 1)]
    [InlineData("", 3, "weak_break", true, 1)]
    [InlineData("3 10", 0, null, false, 0)]
    [InlineData("8", 6, "eight_on_break", true, 0)]
    [InlineData("0 3", 6, "cue_ball_potted", false, 1)]
    public void A_break_has_rules_of_its_own(string potted, int spread, string? foul, bool isRackedAgain, int turn)
    {
        var rules = new EightBall(0);
        rules.Take(Shot(1, potted, spread));
        Assert.Equal((foul, isRackedAgain, turn, EightBall.Nobody), (rules.Foul, rules.MustRack, rules.Turn, rules.Solids));
        Assert.Equal(foul is null ? InHand.No : InHand.Kitchen, rules.InHand);
    }

    [Fact]
    public void Whoever_simulates_a_shot_by_the_state_sees_what_the_server_saw()
    {
        var game = Begin(out var seat, out var state);
        var shot = new JObject
        {
            ["force"] = 0.91f,
            ["direction"] = new JArray(1f, 0.013f),
            ["distance_from_center"] = new JArray(0.1f, -0.3f),
            ["incline_angle"] = 0f,
            ["cue_ball_position"] = new JArray(-0.61f, 0.07f),
        };
        Assert.Equal(Outcome.Done, game.Act(seat, Message(state, shot)));

        var key = (string)state["e_shot_angle"]!;
        var simulated = ExternalPhysics.Pool.Simulate(
            new()
            {
                turn = (int)state["total_turns"]!,
                shot_info = ExternalPhysics.Pool.Encrypt(
                    new()
                    {
                        force = 0.91f,
                        direction = [1, 0.013f],
                        distance_from_center = [0.1f, -0.3f],
                        modifiers = PoolCue.Default.Modifiers,
                    },
                    key
                ),
                encrypted_props = (string)state["encrypted_props"]!,
                signature = (string)state["signature"]!,
                cue_ball = PoolScene.At(0, new(-0.61f, 0.07f)),
            },
            Assert.Fail
        )!;
        var response = game.Show()["physics_response"]!;
        Assert.Equal(
            Convert.ToBase64String(MessagePackSerializer.Serialize(simulated.playback_objects)),
            (string?)response["playback_objects"]
        );
        game.Continue();
        var place = simulated.scene_info!.balls!.Find(ball => ball.number == 5);
        Assert.Equal(
            place?.center.x,
            (float?)game.Show()["scene_state"]!["balls"]!.FirstOrDefault(ball => (int)ball["number"]! == 5)?["center"]![0]
        );
    }

    [Fact]
    public void A_shot_counts_once_and_only_as_the_rules_allow()
    {
        var game = Begin(out var seat, out var state);
        JObject From(float x, float y) =>
            Message(
                state,
                new()
                {
                    ["force"] = 0.9f,
                    ["direction"] = new JArray(1f, 0f),
                    ["distance_from_center"] = new JArray(0f, 0f),
                    ["incline_angle"] = 0f,
                    ["cue_ball_position"] = new JArray(x, y),
                }
            );
        Assert.Equal(Outcome.Refused, game.Act(seat, From(0.2f, 0)));
        Assert.Equal(Outcome.Refused, game.Act(seat, From(-1.2f, 0)));
        Assert.Equal(Outcome.Refused, game.Act(seat, new() { ["action"] = "shoot", ["shot_info"] = "AAAA" }));
        var shot = From(-0.6f, 0);
        Assert.Equal(Outcome.Done, game.Act(seat, shot));
        game.Continue();
        Assert.Equal(Outcome.Ignored, game.Act(seat, shot));
        Assert.Equal((int)state["total_turns"]! + 1, (int)game.Show()["total_turns"]!);
    }

    [Fact]
    public void A_cue_ball_comes_back_where_it_touches_no_other()
    {
        const double Apart = 2 * PoolBall.BallRadius;
        ExternalPhysics.Pool.Ball[] wall =
        [
            .. Enumerable.Range(0, 9).Select(n => PoolScene.At(n + 1, PoolScene.HeadSpot - new Vec(n * Apart, 0))),
        ];
        var place = PoolScene.FreePlace(wall);
        Assert.All(wall, ball => Assert.True((new Vec(ball.center.x, ball.center.y) - place).Length > Apart));
        Assert.True(PoolScene.IsFree(wall, place, InHand.Kitchen));
    }

    [Fact]
    public void A_hard_break_spreads_the_rack_and_often_pots_a_ball()
    {
        const int Racks = 60;
        var (potted, spread) = (0, 0);
        for (var seed = 0; seed < Racks; seed++)
        {
            var racked = Begin(out _, out _, seed).Show()["scene_state"]!["balls"]!.Where(ball => (int)ball["number"]! != 0);
            var from = new Vec(-0.5, (seed - Racks / 2) * 0.005);
            PoolBall[] balls =
            [
                new(0, from),
                .. racked.Select(ball => new PoolBall((int)ball["number"]!, new((double)ball["center"]![0]!, (double)ball["center"]![1]!))),
            ];
            var replay = PoolSimulation.Run(PoolTable.Usual, balls, new(new Vec(0.5, 0) - from, 1), PoolScene.Frame);
            if (replay.Pottings.Any(potting => potting.Ball > 0))
                potted++;
            spread += replay
                .Contacts.Where(contact => contact is { Ball: > 0, Other: > 100 })
                .Select(contact => contact.Ball)
                .Distinct()
                .Count();
            Assert.All(replay.Frames, frames =>
                Assert.All(frames, frame => Assert.True(Math.Abs(frame.Position.X) < 1.1 && Math.Abs(frame.Position.Y) < 0.6))
            );
        }
        Assert.InRange(potted, Racks / 2, Racks - 1);
        Assert.InRange(spread / (double)Racks, 7, 11);
    }

    static TableGame Begin(out int seat, out JObject state, int seed = 5)
    {
        var game = TableGames.Make(new GameSetup("Pool", new Random(seed)) { Quick = true })!;
        game.Deal();
        (seat, state) = (game.ToAct[0], game.Show());
        return game;
    }

    static JObject Message(JObject state, JObject shot) =>
        new()
        {
            ["action"] = "shoot",
            ["shot_info"] = Convert.ToBase64String(
                ShotCipher.For((string)state["e_shot_angle"]!).Encrypt(System.Text.Encoding.UTF8.GetBytes(shot.ToString()))
            ),
        };

    static ShotStory Shot(int first, string potted, int spread = 5) =>
        new(
            first,
            [
                .. potted
                    .Split(' ', StringSplitOptions.RemoveEmptyEntries)
                    .Select(ball => (int.Parse(ball, System.Globalization.CultureInfo.InvariantCulture), Pocket)),
            ],
            ReachedCushion: true,
            spread
        );
}

/// <summary>What players see of each other before a shot.</summary>
public sealed class PoolGesturesTests : TwoPlayers
{
    [Fact]
    public async Task Whoever_watches_sees_the_player_aim_and_can_only_ask()
    {
        await Player.Enter(module: "Pool");
        await Player.Do("start");
        await Player.Until(() => (string?)Player.State["state"] == "trick_shots");
        await Other.Open(Player.GameId);

        var aim = new JObject { ["direction"] = new JArray(0.5, 1), ["type"] = "cue" };
        await Connection.Call("engine", "visual_sync", Player.GameId, aim);
        Assert.Equal(aim.ToString(), (await OtherConnection.Receive("visual_sync"))[1]![0]!["params"]!.ToString());

        await OtherConnection.Call("engine", "visual_sync", Player.GameId, aim);
        await OtherConnection.Call("engine", "visual_sync", Player.GameId, new JObject { ["type"] = "request" });
        Assert.Equal("request", (string?)(await Connection.Receive("visual_sync"))[1]![0]!["params"]!["type"]);
    }
}
