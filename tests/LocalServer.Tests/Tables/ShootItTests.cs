/*
 * Plays a two-seat game of shooting pucks at goals, first on the bare game object and then through
 * a client. A shot goes through three states: asked for, played back, and over with the turn
 * passed on; Act brings the first and each Continue the next. The tests read the JSON of Show
 * between these calls, so it matters when a state is taken. The last class counts the batches a
 * client gets for the same three states.
 */
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Tables;

namespace Quorzel.LocalServer.Tests.Tables;

public sealed class ShootItTests
{
    /// <summary>
    /// xUnit makes a new instance for each test, so no test sees the shots of another.
    /// </summary>
    readonly TableGame game = Begin(1);

    [Fact]
    public void Opponents_do_clearly_better_than_chance()
    {
        var random = new Random(3);
        for (var seed = 0; seed < 3; seed++)
        {
            var match = Begin(seed, goals: 5);
            while (match.State != TableState.Over)
            {
                // The random player sits at 0 for even seeds and at 1 for odd ones, so the result
                // does not hang on one seat.
                if (match.Pause is null && match.ToAct[0] == seed % 2)
                    match.Act(seed % 2, AnyShot(match, random));
                else
                    match.GoOn();
            }
            Assert.InRange((int)match.Show()["goals"]![seed % 2]!, 0, 2);
        }
    }

    [Fact]
    public void A_shot_is_told_in_three_steps_and_counts_once()
    {
        var seat = game.ToAct[0];
        var shot = AnyShot(game, new Random(1));
        Assert.Equal(Outcome.Done, game.Act(seat, shot));
        // The same shot sent again is ignored rather than refused, as the first is still waiting
        // to be played.
        Assert.Equal(Outcome.Ignored, game.Act(seat, shot));
        var asked = game.Show();
        Assert.Equal(
            (true, false, shot["direction"]!.ToString()),
            ((bool)asked["waiting_for_physics"]!, (bool)asked["in_simulation"]!, asked["last_shot"]!["direction"]!.ToString())
        );

        game.Continue();
        var played = game.Show();
        Assert.Equal(
            (false, true, seat),
            ((bool)played["waiting_for_physics"]!, (bool)played["in_simulation"]!, (int)played["hs"]!["player_turn"]!)
        );
        // The playback has to end where the state puts the puck, or pucks would jump once it is
        // over. Single also fails a body without a puck of its id.
        foreach (var body in played["physics_response"]!["playback_objects"]!.Where(body => (int)body["id"]! > 0))
        {
            var place = played["scene_state"]!["pucks"]!.Single(puck => (int)puck["id"]! == (int)body["id"]!)["position"];
            Assert.Equal(place!.ToString(), body["simulation_frames"]!.Last!["position"]!.ToString());
        }

        game.Continue();
        var after = game.Show();
        Assert.Equal((false, 1 - seat, 2), ((bool)after["in_simulation"]!, (int)after["hs"]!["player_turn"]!, (int)after["total_turns"]!));
        // The keys must be there and hold JSON null; a missing key would throw here.
        Assert.All(new[] { "physics_response", "last_shot", "foul" }, key => Assert.Equal(JTokenType.Null, after[key]!.Type));
    }

    [Fact]
    public void After_a_goal_both_line_up_and_whoever_let_it_in_begins()
    {
        var lineUp = game.Show()["scene_state"]!.ToString();
        var (before, seen) = PlayUntilGoal(game);
        // The turn is read after the last Continue, but the goals come from the state seen during
        // playback: if seat 0 begins next, goals[1] must have grown by one.
        var next = Turn(game.Show());
        Assert.Equal((lineUp, true), (seen["scene_state"]!.ToString(), (bool)seen["first_turn"]!));
        Assert.Equal((int)before["goals"]![1 - next]! + 1, (int)seen["goals"]![1 - next]!);
        Assert.Equal((int)seen["physics_response"]!["goal"]!["conceded_player_index"]!, next);
    }

    [Fact]
    public void A_goal_with_the_first_shot_is_a_foul()
    {
        var random = new Random(7);
        for (var seed = 0; ; seed++)
        {
            var match = Begin(seed);
            var seat = match.ToAct[0];
            match.Act(seat, AnyShot(match, random));
            match.Continue();
            var seen = match.Show();
            if (!seen["physics_response"]!["goal"]!.HasValues)
                continue;
            match.Continue();
            // The foul names the seat that shot, the goal does not count, and the other seat gets
            // a first turn again.
            Assert.Equal(
                (seat, "[0,0]", true, 1 - seat),
                ((int)seen["foul"]!, seen["goals"]!.ToString(Formatting.None), (bool)seen["first_turn"]!, match.ToAct[0])
            );
            return;
        }
    }

    [Fact]
    public void Who_waits_too_long_misses_a_shot_and_without_time_for_the_match_loses()
    {
        var seat = game.ToAct[0];
        // Of three minutes for the match 2.9 are used up, which leaves 6 seconds. Running out
        // therefore costs the first seat only its turn, but the second one the match.
        game.Spend(1 - seat, TimeSpan.FromMinutes(2.9));
        game.RunOut(seat);
        Assert.Equal((TableState.Playing, 1 - seat), (game.State, game.ToAct[0]));
        Assert.True(game.Clock(1 - seat) < TimeSpan.FromSeconds(7));
        game.RunOut(1 - seat);
        Assert.Equal($"[[{seat},0]]", game.Show()["final_result"]!["winners"]!.ToString(Formatting.None));
    }

    [Fact]
    public void Opponents_lose_by_time_too()
    {
        var seat = game.ToAct[0];
        game.Act(seat, game.Choose(seat));
        // Spending the last of the time ends the match by itself, without a call of RunOut.
        game.Spend(seat, TimeSpan.FromMinutes(3));
        Assert.Equal(
            (TableState.Over, $"[[{1 - seat},0]]"),
            (game.State, game.Show()["final_result"]!["winners"]!.ToString(Formatting.None))
        );
    }

    /// <summary>
    /// Refused are puck ids outside 1 to 10, a direction with text in it or without length, and a
    /// shot without force.
    /// </summary>
    [Theory]
    [InlineData("""{"direction":[1,0],"force":0.5,"puck_id":11}""")]
    [InlineData("""{"direction":[1,"0"],"force":0.5,"puck_id":1}""")]
    [InlineData("""{"direction":[0,0],"force":0.5,"puck_id":1}""")]
    [InlineData("""{"direction":[1,0],"puck_id":1}""")]
    [InlineData("""{"direction":[1,0],"force":1,"puck_id":-3}""")]
    public void A_shot_that_makes_no_sense_is_refused(string shot) =>
        Assert.Equal(Outcome.Refused, game.Act(game.ToAct[0], new JObject(JObject.Parse(shot)) { ["action"] = "shoot" }));

    static int Turn(JObject state) => (int)state["hs"]!["player_turn"]!;

    /// <summary>Gives the state before the shot, and as it was seen.</summary>
    static (JObject Before, JObject Seen) PlayUntilGoal(TableGame match)
    {
        while (true)
        {
            var before = match.Show();
            match.Act(match.ToAct[0], match.Choose(match.ToAct[0]));
            match.Continue();
            var seen = match.Show();
            // The match moves on before the check, so that a caller finds the next turn begun.
            // Goals that were fouls are passed over.
            match.Continue();
            if (seen["physics_response"]!["goal"]!.HasValues && seen["foul"]!.Type == JTokenType.Null)
                return (before, seen);
        }
    }

    static TableGame Begin(int seed, int goals = 2)
    {
        var match = BareGame.Make("ShootIt", seed, new() { ["max_goals"] = goals });
        match.Deal();
        match.Continue();
        return match;
    }

    /// <summary>
    /// Seat 0 shoots pucks 1 to 5 and seat 1 pucks 6 to 10: for seat 1 a draw of 3 gives 1 + 5 + 3
    /// = 9. Both parts of the direction lie between -0.5 and 0.5.
    /// </summary>
    static JObject AnyShot(TableGame match, Random random) =>
        new()
        {
            ["action"] = "shoot",
            ["puck_id"] = 1 + 5 * match.ToAct[0] + random.Next(5),
            ["force"] = 1,
            ["direction"] = new JArray((float)random.NextDouble() - 0.5f, (float)random.NextDouble() - 0.5f),
        };
}

/// <summary>What travels, and when.</summary>
public sealed class ShootItBatchesTests : TwoPlayers
{
    [Fact]
    public async Task The_turn_and_the_clocks_travel_only_when_a_turn_begins()
    {
        await Player.Enter(options: new JObject { ["game_options"] = new JObject { ["play_timeout"] = 180 } }, module: "ShootIt");
        await Player.Do("start");
        await Player.Until(() => (int?)Player.Hand["player_turn"] == Player.Seat && !(bool)Player.State["in_simulation"]!);
        var turns = (int)Player.State["total_turns"]!;
        await Player.Do(
            new JObject
            {
                ["action"] = "shoot",
                ["puck_id"] = 1,
                ["force"] = 0.2,
                ["direction"] = new JArray(-1, 0),
            }
        );

        var told = new List<string>();
        // Next applies a batch before returning it, so the loop ends with the batch that raises
        // total_turns, and that one is the last in the list.
        while ((int)Player.State["total_turns"]! == turns)
        {
            var frame = await Player.Next();
            // Each batch becomes one line of dotted paths such as hs.player_turn, parted by
            // spaces.
            if ((string?)frame[0] == "runEngineCommands")
                told.Add(string.Join(' ', frame[2]["cmds"]!.Select(command => string.Join('.', command[1]!))));
        }
        Assert.Equal(3, told.Count);
        Assert.All(told[..2], batch => Assert.DoesNotMatch("player_turn|timers", batch));
        Assert.Matches("^hs.player_turn .*timers", told[2]);
    }
}
