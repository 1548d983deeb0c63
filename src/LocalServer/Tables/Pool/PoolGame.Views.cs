/*
 * Turns the game into the state that clients see. Describe takes the balls from the viewer's
 * practice or from the common scene, the turn from the rules and the cues from the racks. The
 * other two overrides pick out parts of that state by their path, so their names must match the
 * keys written here.
 */
using Newtonsoft.Json.Linq;
using Quorzel.Rules.Physics;

namespace Quorzel.LocalServer.Tables.Pool;

sealed partial class PoolGame
{
    public override bool IsSentInPieces(string path) => path == "scene_state";

    /// <summary>The turn goes on with a shot; whatever comes in between must not seem to begin one.</summary>
    public override bool BringsTurn(string path) => path is "total_turns" or "state";

    public override void Describe(JObject state, Viewer viewer)
    {
        var isPractising = State == Practising;
        // Viewers with a negative seat are shown the practice of seat 0.
        if (isPractising)
            practice[Math.Max(0, viewer.Seat)].Describe(state);
        else
            scene.Describe(state);
        // Null outside of play, so that what hangs on a turn falls back: no break, no called
        // pocket, no status, and nobody's turn.
        var me = State == TableState.Playing ? rules : null;
        state["state_tm_constant"] = me is null ? TimeToAim : TimeFor(me.Turn);
        state["physics_version"] = ExternalPhysics.NativeBridge.GetVersion();
        // Whoever needs 3 racks plays a best of 5.
        state["best_of"] = RacksNeeded * 2 - 1;
        state["round_winner"] = new JArray(winners);
        state["is_break"] = me is { IsBreak: true };
        state["client_status"] = new JArray(StatusOf(me));
        state["called_pocket"] = me?.CalledPocket;
        // Read from the rules and not from me, so a foul still shows when play has stopped.
        state["foul"] = rules.Foul;
        // Between hands the list is sent empty, though the rules still hold the balls of the last
        // rack.
        state["potted_ball_ids"] = new JArray(State == TableState.BetweenHands ? [] : rules.Potted);
        state["players_ball_type"] = new JArray(
            Enumerable
                .Range(0, Seats)
                .Select(seat =>
                    rules.Solids == EightBall.Nobody ? null
                    : rules.Solids == seat ? "solid"
                    : "stripe"
                )
        );
        state["masse_shot_enabled"] = true;
        state["visual_sync_rates"] = new JObject
        {
            ["force"] = 10,
            ["direction"] = 10,
            ["cue_movement"] = 5,
            ["incline_angle"] = 5,
        };
        state["chosen_cues"] = ForEachSeat(seat => Racks[seat].Chosen);
        state["available_cues"] = ForEachSeat(seat => Racks[seat].Describe());
        state["player_states"] = new JArray(practice.Select(shot => shot.IsDone ? "done" : "playing"));
        state["player_distances"] = new JArray(practice.Select(shot => shot.Distance));
        // Everybody's practice table is shown side by side once play has paused. Without any
        // practice the object stays empty.
        state["player_scene_state"] =
            State == TableState.BetweenHands && practice.Length > 0
                ? ForEachSeat(seat => practice[seat].Scene.DescribeBalls())
                : new JObject();
        state["final_result"] = FinalResult(won, State == TableState.Over ? [rules.Winner] : null);
        // In practice several may shoot at once, so this is a list of the seats not yet done;
        // otherwise it is one number, −1 for nobody.
        state["hs"] = new JObject
        {
            ["player_turn"] = isPractising
                ? new JArray(Enumerable.Range(0, Seats).Where(seat => !practice[seat].IsDone))
                : me?.Turn ?? EightBall.Nobody,
        };
    }

    /// <summary>
    /// The parameter hides the field of the same name: null gives no status at all. The two places
    /// for the cue ball exclude each other, but a pocket to call can come on top.
    /// </summary>
    static IEnumerable<string> StatusOf(EightBall? rules)
    {
        if (rules is { InHand: InHand.Anywhere })
            yield return "ball_in_hand";
        if (rules is { InHand: InHand.Kitchen })
            yield return "ball_in_hand_kitchen";
        if (rules is { MustCall: true })
            yield return "should_call_pocket";
    }

    /// <summary>
    /// Keys are seat numbers as text, so two seats give "0" and "1".
    /// </summary>
    JObject ForEachSeat(Func<int, JToken> value) => new(Enumerable.Range(0, Seats).Select(seat => new JProperty($"{seat}", value(seat))));
}
