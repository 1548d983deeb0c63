/*
 * Describes a puck shot and its outcome as MessagePack arrays, in which the key number gives a
 * member's place. ShootIt.Play reads the request: properties and settings shape the table, the
 * scene state places pucks and ball, and the shot says which puck is struck. ShootIt.Run fills the
 * response with contacts, a possible goal, the final scene and the track of each body. Bodies are
 * told apart by id throughout, with 0 for the ball and 1 to 10 counted as pucks by CollisionInfo.
 * Changing a key breaks the reading of bytes written with the old one.
 */
using MessagePack;

namespace Quorzel.Rules.Physics;

public static partial class ExternalPhysics
{
    public static partial class ShootIt
    {
        [MessagePackObject]
        public sealed class SimulationRequest
        {
            [Key(0)]
            public PhysicalProperties? physical_properties;

            [Key(1)]
            public SceneSettings? scene_settings;

            [Key(2)]
            public SceneState? scene_state;

            [Key(3)]
            public ShotInfo? shot_info;

            [Key(4)]
            public long turn;
        }

        [MessagePackObject]
        public sealed class PhysicalProperties
        {
            [Key(0)]
            public float puck_friction;

            /// <summary>
            /// Also divides the force of the shot, so a heavier puck starts more slowly.
            /// </summary>
            [Key(1)]
            public float puck_mass;

            [Key(2)]
            public float puck_restitution;

            [Key(3)]
            public float puck_angular_damping;

            [Key(4)]
            public float puck_linear_damping;

            [Key(5)]
            public float puck_length;

            [Key(6)]
            public float ball_friction;

            [Key(7)]
            public float ball_mass;

            [Key(8)]
            public float ball_restitution;

            [Key(9)]
            public float ball_angular_damping;

            [Key(10)]
            public float ball_linear_damping;

            /// <summary>
            /// Handed to PuckShot as NetDamping, apart from the ball's ordinary damping.
            /// </summary>
            [Key(11)]
            public float ball_after_goal_linear_damping;

            [Key(12)]
            public float wall_friction;

            [Key(13)]
            public float wall_density;

            [Key(14)]
            public float wall_restitution;

            [Key(15)]
            public float wall_thickness;

            [Key(16)]
            public float wall_length;

            /// <summary>
            /// The struck puck starts at force * force_multiplier / puck_mass: 0.5 * 20 / 2 gives a
            /// speed of 5.
            /// </summary>
            [Key(17)]
            public float force_multiplier;

            [Key(18)]
            public bool y_translation_enabled;

            [Key(19)]
            public uint minimum_simulation_frames;

            /// <summary>
            /// Play caps this and the minimum at 3600 frames, whatever is asked for.
            /// </summary>
            [Key(20)]
            public uint maximum_simulation_frames;

            [Key(21)]
            public float ground_thickness;

            [Key(22)]
            public float simulation_stop_threshold;
        }

        [MessagePackObject]
        public sealed class SceneSettings
        {
            [Key(0)]
            public float pitch_height;

            [Key(1)]
            public float pitch_width;

            [Key(2)]
            public float goal_width;

            [Key(3)]
            public float goal_height;

            [Key(4)]
            public float puck_radius;

            [Key(5)]
            public float ball_radius;

            /// <summary>
            /// Seconds per frame. Play refuses values that are not strictly between 0.001 and 0.1.
            /// </summary>
            [Key(6)]
            public float step_size;
        }

        [MessagePackObject]
        public sealed class SceneState
        {
            [Key(0)]
            public Body[]? pucks;

            /// <summary>
            /// Required by Play, like pucks, though its id is not read: the ball is given id 0.
            /// </summary>
            [Key(1)]
            public Body? ball;

            /// <summary>
            /// Copies the array and each body in it, so moving a body in the clone leaves this
            /// scene alone. Missing pucks or a missing ball stay null.
            /// </summary>
            public SceneState Clone() => new() { pucks = pucks?.Select(puck => puck.Clone()).ToArray(), ball = ball?.Clone() };
        }

        [MessagePackObject]
        public sealed class Body
        {
            [Key(0)]
            public uint id;

            [Key(1)]
            public Point position;

            /// <summary>
            /// Point is a struct, so assigning it already copies the place.
            /// </summary>
            public Body Clone() => new() { id = id, position = position };
        }

        [MessagePackObject]
        public sealed class ShotInfo
        {
            /// <summary>
            /// Its length adds no speed, because Play uses only the unit vector.
            /// </summary>
            [Key(0)]
            public Point direction;

            /// <summary>
            /// Must be the id of a puck in the scene; the ball can't be struck.
            /// </summary>
            [Key(1)]
            public uint puck_id;

            /// <summary>
            /// Clamped to 0 to 1, so 1.7 shoots no harder than 1.
            /// </summary>
            [Key(2)]
            public float force;
        }

        [MessagePackObject]
        public sealed class SimulationResponse
        {
            [Key(0)]
            public CollisionInfo[]? collisions;

            /// <summary>
            /// Null if no goal fell.
            /// </summary>
            [Key(1)]
            public Goal? goal;

            [Key(2)]
            public SceneState? scene_state;

            [Key(3)]
            public PlayBackObject[]? playback_objects;

            /// <summary>
            /// Seconds as a fraction, unlike the whole milliseconds of the pool response.
            /// </summary>
            [Key(4)]
            public float time;

            [Key(5)]
            public long turn;
        }

        [MessagePackObject]
        public sealed class CollisionInfo
        {
            [Key(0)]
            public int body_a;

            [Key(1)]
            public int body_b;

            [Key(2)]
            public uint iteration;

            [Key(3)]
            public float total_force_magnitude;

            /// <summary>
            /// Either place counts, so callers needn't know which body comes first.
            /// </summary>
            public bool CollisionHasBody(int id) => body_a == id || body_b == id;

            public bool CollisionHasPuck() => IsPuck(body_a) || IsPuck(body_b);

            public bool BothCollisionBodiesArePuck() => IsPuck(body_a) && IsPuck(body_b);

            public bool BothCollisionBodiesAreEqual() => body_a == body_b;

            /// <summary>
            /// Looks at body_a first: 3 and 7 give 3, 0 and 7 give 7. Without a puck the answer is
            /// -1, which is no puck's id.
            /// </summary>
            public int GetPuckIdIfExists() =>
                IsPuck(body_a) ? body_a
                : IsPuck(body_b) ? body_b
                : -1;

            /// <summary>
            /// The ball's 0 and everything above 10 are not pucks, so a scene with more pucks needs
            /// a wider range here.
            /// </summary>
            static bool IsPuck(int id) => id is >= 1 and <= 10;
        }

        [MessagePackObject]
        public sealed class Goal
        {
            [Key(0)]
            public uint iteration;

            [Key(1)]
            public uint conceded_player_index;
        }

        [MessagePackObject]
        public sealed class PlayBackObject
        {
            [Key(0)]
            public uint id;

            /// <summary>
            /// One entry per frame from 0 on, so the index equals the entry's frame number.
            /// </summary>
            [Key(1)]
            public SimulationFrame[]? simulation_frames;
        }

        [MessagePackObject]
        public sealed class SimulationFrame
        {
            [Key(0)]
            public uint frame;

            [Key(1)]
            public Point position;
        }
    }
}
