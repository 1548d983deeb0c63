using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Features;
using static Quorzel.Rules.Physics.ExternalPhysics;
using static Quorzel.Rules.Physics.ExternalPhysics.ShootIt;

namespace Quorzel.LocalServer.Tables.Pucks;

sealed partial class ShootItGame
{
    const string Timers = "timers",
        Turns = "total_turns";

    static readonly JObject sceneSettings = JObject.FromObject(PuckField.Settings),
        physicalProperties = JObject.FromObject(PuckField.Properties);

    /// <summary>Each word of the turn cuts a replay short, or hides how somebody aims.</summary>
    public override bool BringsTurn(string path) => path == Turns;

    public override bool IsRunningClock(string path) => path == Timers;

    public override bool StartsClocks(string path) => path is "state" or Turns;

    public override void Describe(JObject state, Viewer viewer)
    {
        state["hs"] = turn == Nobody ? new JObject() : new JObject { ["player_turn"] = turn };
        state["starting_player"] = starts == Nobody ? null : starts;
        state[Turns] = turns;
        state["first_turn"] = isFirstShot;
        state["scene_settings"] = sceneSettings.DeepClone();
        state["physical_properties"] = physicalProperties.DeepClone();
        state["physics_version"] = NativeBridge.GetVersion();
        state["scene_state"] = Describe(scene);
        state["player_pucks"] = new JObject(
            Enumerable.Range(0, Seats).Select(seat => new JProperty($"{seat}", new JArray(PuckField.PucksOf(seat))))
        );
        state["default_formation"] = new JArray(PuckField.Formation(PuckField.UsualFormation)!.Places.Select(Describe));
        state["available_formations"] = new JArray(
            Enumerable.Range(0, Seats).Select(seat => new JArray(PuckFormations.OwnedBy(PlayerAt(seat))))
        );
        state["chosen_formation"] = new JArray(formations);
        state["last_shot"] = shot is null ? null : Describe(shot);
        state["waiting_for_physics"] = shot is not null && replay is null;
        state["in_simulation"] = replay is not null;
        state["physics_response"] = replay?.DeepClone();
        state["foul"] = fouledBy == Nobody ? null : fouledBy;
        state["goals"] = new JArray(goals);
        state["max_goals"] = goalsToWin;
        // The ring around a player shows the time for this shot.
        (state["state_tm_factor"], state["state_tm_constant"]) = (
            0,
            turn == Nobody ? Setup.PlayTimeout : (usedInTurn + Clock(turn)!.Value).TotalSeconds
        );
        state["final_result"] = FinalResult(goals, winner is { } first ? [first] : null);
    }

    public override void DescribeClocks(JObject state, IReadOnlyList<TimeSpan?> left) =>
        state[Timers] = new JArray(
            clocks.Select((clock, seat) => Math.Max(0, (left[seat] is { } now ? clock - (Clock(seat)!.Value - now) : clock).TotalSeconds))
        );

    static JObject Describe(ShotInfo shot) =>
        new()
        {
            ["direction"] = Describe(shot.direction),
            ["puck_id"] = shot.puck_id,
            ["force"] = shot.force,
        };

    static JObject Describe(SimulationResponse played) =>
        new()
        {
            ["turn"] = played.turn,
            ["time"] = played.time,
            ["goal"] = played.goal is { } goal ? JObject.FromObject(goal) : null,
            ["collisions"] = JArray.FromObject(played.collisions!),
            ["scene_state"] = Describe(played.scene_state!),
            ["playback_objects"] = new JArray(played.playback_objects!.Select(Describe)),
        };

    /// <summary>Whatever has come to rest stays there by itself.</summary>
    static JObject Describe(PlayBackObject body)
    {
        var frames = body.simulation_frames!;
        var moves = Array.FindLastIndex(frames, frame => frame.position != frames[^1].position) + 2;
        return new()
        {
            ["id"] = body.id,
            ["simulation_frames"] = new JArray(
                frames.Take(moves).Select(frame => new JObject { ["frame"] = frame.frame, ["position"] = Describe(frame.position) })
            ),
        };
    }

    static JObject Describe(SceneState scene) =>
        new() { ["pucks"] = new JArray(scene.pucks!.Select(Describe)), ["ball"] = Describe(scene.ball!) };

    static JObject Describe(Body body) => new() { ["id"] = body.id, ["position"] = Describe(body.position) };

    static JArray Describe(Point place) => new(place.x, place.y);
}
