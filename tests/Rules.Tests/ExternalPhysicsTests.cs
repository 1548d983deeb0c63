/*
 * Runs the pool and puck simulations from complete requests and checks that results repeat, that
 * faulty requests are refused and that the message bytes keep their layout. PoolRequest and
 * PuckRequest build valid requests, and each test changes only what it is about. Errors come back
 * through a callback into a list, while a failed simulation itself returns null.
 */
using MessagePack;
using Quorzel.Rules.Physics;
using Quorzel.Rules.Physics.Pool;

namespace Quorzel.Rules.Tests;

public class ExternalPhysicsTests
{
    /// <summary>
    /// The two are chained: the props are encrypted with the signature and carry the key in
    /// e_shot_angle, and the shot is encrypted with that key.
    /// </summary>
    const string Key = "41.5",
        Signature = "turn 3";

    /// <summary>
    /// xUnit makes a new instance for each test, so the list starts empty and the counts below hold
    /// in any order.
    /// </summary>
    readonly List<string> errors = [];

    [Fact]
    public void The_same_shot_at_pool_gives_the_same_bytes_and_ends_where_its_last_frame_is()
    {
        var bytes = MessagePackSerializer.Serialize(PoolRequest());
        var first = ExternalPhysics.NativeBridge.SimulatePool(bytes, errors.Add);
        // The shot asks for random offsets, yet the same request must give the same bytes, so
        // whatever varies has to come from the request.
        Assert.Equal(first, ExternalPhysics.NativeBridge.SimulatePool(bytes, errors.Add));
        Assert.Empty(errors);

        var response = MessagePackSerializer.Deserialize<ExternalPhysics.Pool.SimulationResponse>(first);
        Assert.Equal(3, response.turn);
        var ball = response.scene_info!.balls!.Single(one => one.number == 1);
        // The last frame of ball 1 must agree with the final scene. Only the first two values of
        // the frame are compared, its x and y.
        Assert.Equal(response.playback_objects![1][^1].Take(2), [ball.center.x, ball.center.y]);
        // The ball started at x = 0.2, so this proves that it was hit; otherwise a shot that moves
        // nothing would pass.
        Assert.NotEqual(0.2f, ball.center.x);
    }

    [Fact]
    public void Props_of_another_turn_or_a_broken_shot_give_no_result()
    {
        var mixedUp = PoolRequest();
        // The props were encrypted for turn 3, so the changed signature no longer belongs to them.
        mixedUp.signature = "turn 2";
        Assert.Null(ExternalPhysics.Pool.Simulate(mixedUp, errors.Add));
        Assert.Null(ExternalPhysics.Pool.Simulate(PoolRequest(force: float.NaN), errors.Add));
        Assert.Null(ExternalPhysics.Pool.Simulate(new(), errors.Add));
        // Three refused requests leave exactly three errors, one for each.
        Assert.Equal(3, errors.Count);
    }

    [Fact]
    public void Messages_are_written_as_other_programs_read_them()
    {
        byte[] bytes = MessagePackSerializer.Serialize(
            new ExternalPhysics.Pool.SimulationRequest
            {
                turn = -1,
                gid = 4294967296,
                shot_info = [200, 5],
            }
        );
        // 0x96 opens an array of six fields: -1, then 2 to the power of 32 as eight bytes after
        // 0xcf, then two numbers, then three unset fields as nil. The order of the fields is part
        // of the format, so moving one breaks other readers.
        Assert.Equal([0x96, 0xff, 0xcf, 0, 0, 0, 1, 0, 0, 0, 0, 0x92, 0xcc, 0xc8, 0x05, 0xc0, 0xc0, 0xc0], bytes);

        // A reply with only three fields must still be readable, and the missing iterations stay
        // 0.
        byte[] shorter = [0x93, 0xc0, 0xc0, 0xc0];
        Assert.Equal(0, MessagePackSerializer.Deserialize<ExternalPhysics.Pool.SimulationResponse>(shorter).iterations);
    }

    [Fact]
    public void A_puck_drives_the_ball_into_the_goal()
    {
        var response = ExternalPhysics.ShootIt.Simulate(PuckRequest(force: 0.8f), errors.Add)!;
        Assert.Equal(1u, response.goal!.conceded_player_index);
        // The ball is body 0, as the comparison of its last frame with the scene shows.
        Assert.Contains(response.collisions!, one => one.CollisionHasBody(0) && one.CollisionHasBody(102));
        Assert.Equal(
            response.playback_objects!.Single(one => one.id == 0).simulation_frames![^1].position,
            response.scene_state!.ball!.position
        );
    }

    [Fact]
    public void Nothing_passes_through_a_wall_however_fast()
    {
        var request = PuckRequest(force: 1);
        // This is 400 times the usual multiplier, enough to cross the pitch within one step.
        request.physical_properties!.force_multiplier = 100_000;
        request.shot_info!.direction = new(0.31f, 1);
        var response = ExternalPhysics.ShootIt.Simulate(request, errors.Add)!;
        // All frames of all objects are checked, since a body could leave and come back before the
        // end.
        Assert.All(response.playback_objects!.SelectMany(one => one.simulation_frames!), frame =>
        {
            // Half the pitch is 9 wide, and 2 more are allowed beyond it; 4.4 is half its height.
            Assert.InRange(frame.position.x, -11, 11);
            Assert.InRange(frame.position.y, -4.4f, 4.4f);
        });
    }

    static ExternalPhysics.Pool.SimulationRequest PoolRequest(float force = 0.5f)
    {
        var shot = new ExternalPhysics.Pool.ShotInfo
        {
            direction = [1, 0.01f],
            force = force,
            distance_from_center = [0.2f, -0.3f],
            modifiers = new() { power = 1, spin = 1 },
            randomly_offset_positions = true,
        };
        var props = new ExternalPhysics.Pool.Props
        {
            balls = [new() { number = 1, center = new(0.2f, 0) }],
            break_forces = [.. PoolTable.UsualMeasures],
            dt = 0.016f,
            e_shot_angle = Key,
        };
        return new()
        {
            turn = 3,
            gid = 7,
            cue_ball = new() { center = new(-0.5f, 0) },
            signature = Signature,
            encrypted_props = props.Encrypt(Signature),
            shot_info = ExternalPhysics.Pool.Encrypt(shot, Key),
        };
    }

    /// <summary>
    /// Puck 1 is shot along y = 0. Puck 6 stands 3 away from that line, out of reach of the ball
    /// and the shot puck.
    /// </summary>
    static ExternalPhysics.ShootIt.SimulationRequest PuckRequest(float force) =>
        new()
        {
            physical_properties = new()
            {
                puck_mass = 10,
                puck_restitution = 0.8f,
                puck_linear_damping = 1,
                ball_mass = 5,
                ball_restitution = 0.8f,
                ball_linear_damping = 0.6f,
                ball_after_goal_linear_damping = 8,
                wall_restitution = 0.7f,
                force_multiplier = 250,
                minimum_simulation_frames = 30,
                maximum_simulation_frames = 900,
                simulation_stop_threshold = 0.05f,
            },
            scene_settings = new()
            {
                pitch_width = 18,
                pitch_height = 8.8f,
                goal_width = 1.5f,
                goal_height = 3,
                puck_radius = 0.6f,
                ball_radius = 0.4f,
                step_size = 0.016f,
            },
            scene_state = new() { pucks = [new() { id = 1, position = new(-3, 0) }, new() { id = 6, position = new(4, 3) }], ball = new() },
            shot_info = new()
            {
                puck_id = 1,
                direction = new(1, 0),
                force = force,
            },
        };
}
