/*
 * Opens pool tables in chosen situations and can play a break on one. Open sets the racked balls
 * and a common scene, lays the sample's own JSON over it and hands the result to a TableSample.
 * SimulateBreak runs the physics from the same rack and cue ball position, so Break can give its
 * outcome to a table already on screen.
 */
using Newtonsoft.Json.Linq;
using Quorzel.Look;
using Quorzel.Rules.Physics;

[assembly: Samples<PoolSamples>]

namespace Quorzel.Look;

sealed class PoolSamples : ISamples
{
    /// <summary>
    /// Ball numbers in the order Rack fills its places, row by row. It needs fifteen entries, for 1
    /// + 2 + 3 + 4 + 5 places; index 4, the 8, falls in the middle of the third row.
    /// </summary>
    static readonly int[] racked = [1, 9, 2, 10, 8, 3, 11, 4, 12, 5, 13, 6, 14, 7, 15];

    public static Dictionary<string, Action> All =>
        new()
        {
            ["pool"] = () => Open("""{"is_break":true,"client_status":["ball_in_hand_kitchen"]}"""),
            ["pool_pocket"] = () =>
                Open(
                    """{"client_status":["should_call_pocket"],"players_ball_type":["solid","stripe"],"potted_ball_ids":[1,2,3,4,5,6,7,9]}"""
                ),
            ["pool_target"] = () => Open("""{"state":"trick_shots","scene_state":{"target":{"center":[0.7,0.2]}}}"""),
            ["pool_competition"] = () =>
                Open(
                    """{"timer_enabled":true,"timers":[75.2,28],"theme":{"background_color":"#3A1A26","table_address":"nil","highlights_color":"#FF8040"},"round_winner":[0,1]}"""
                ),
            ["pool_third_hint"] = () =>
            {
                // Stored before the table opens, so that the value is there when the table starts.
                StorageHelper.ES3_Save(StorageHelper.PoolCurrentTutorial, 2);
                Open("{}");
            },
            ["pool_settings"] = () =>
            {
                Open("{}");
                // The button's handler is called directly on a new instance, once the table is
                // open.
                new GameSettingsButton().ButtonClicked();
            },
        };

    /// <summary>Plays a hard break at the table of a sample. Unlike a real one it can be had again at once.</summary>
    public static void Break() => Games.Pool.PoolGameController.Instance!.ballsSpawner.PrepareSimulation(SimulateBreak());

    /// <summary>
    /// An error from the simulation is thrown as an exception, so a caller gets a result or a
    /// failure.
    /// </summary>
    public static ExternalPhysics.Pool.SimulationResponse SimulateBreak()
    {
        // Each is used twice, once on the way in and once for reading back, and both uses must
        // agree.
        const string Key = "key",
            Signature = "signature";
        var props = new ExternalPhysics.Pool.Props
        {
            balls = [.. Rack()],
            break_forces = [.. Rules.Physics.Pool.PoolTable.UsualMeasures],
            dt = 1 / 60f,
            e_shot_angle = Key,
        };
        // Full force with no offset from the ball's centre. The slight sideways part, 0.01, keeps
        // the shot from being perfectly symmetrical.
        var shot = new ExternalPhysics.Pool.ShotInfo
        {
            direction = [1, 0.01f],
            force = 1,
            distance_from_center = [0, 0],
            modifiers = new() { power = 1, spin = 1 },
        };
        return ExternalPhysics.Pool.Simulate(
            new()
            {
                shot_info = ExternalPhysics.Pool.Encrypt(shot, Key),
                encrypted_props = props.Encrypt(Signature),
                signature = Signature,
                cue_ball = new() { center = new(-0.5f, 0), rotation = [0, 0, 0, 1] },
            },
            static error => throw new InvalidOperationException(error)
        )!;
    }

    static void Open(string state)
    {
        // The cue ball goes first, at the same place as in SimulateBreak, and its number is left
        // at the default.
        var scene = new JObject
        {
            ["state"] = "in_hand",
            ["best_of"] = 3,
            ["players_ball_type"] = new JArray(JValue.CreateNull(), JValue.CreateNull()),
            ["scene_state"] = new JObject
            {
                ["balls"] = new JArray(Rack().Prepend(new() { center = new(-0.5f, 0), rotation = [0, 0, 0, 1] }).Select(Describe)),
            },
        };
        // Objects are merged member by member, so "pool_target" replaces the state and adds a
        // target while the balls remain.
        scene.Merge(Json.Parse(state));
        new TableSample
        {
            Module = "Pool",
            IsWide = true,
            Players = 2,
            State = Json.Write(scene),
        }.Open();
    }

    /// <summary>
    /// A ball without a rotation gets an empty array and not null.
    /// </summary>
    static JObject Describe(ExternalPhysics.Pool.Ball ball) =>
        new()
        {
            ["number"] = ball.number,
            ["center"] = new JArray(ball.center.x, ball.center.y),
            ["rotation"] = new JArray(ball.rotation ?? []),
        };

    static IEnumerable<ExternalPhysics.Pool.Ball> Rack()
    {
        // The spacing between neighbouring centres. Rows lie 0.866 of it apart, the height of an
        // equilateral triangle, so neighbours in adjoining rows are equally far from each other.
        const float Apart = 0.0574f;
        var next = 0;
        for (var row = 0; row < 5; row++)
        {
            // Subtracting row / 2f centres the row; whole-number division would shift the odd
            // ones. Row 1 gives -0.0287 and 0.0287, and row 4 runs from -0.1148 to 0.1148.
            for (var place = 0; place <= row; place++)
                yield return new()
                {
                    number = racked[next++],
                    center = new(0.5f + row * Apart * 0.866f, (place - row / 2f) * Apart),
                    rotation = [0, 0, 0, 1],
                };
        }
    }
}
