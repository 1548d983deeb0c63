/*
 * Carries a pool shot and its outcome between caller and simulation as MessagePack arrays, in
 * which a member is found by its key number and not by its name. A request arrives with its props
 * and its shot closed; Pool.Run opens the props with the signature, then the shot with a key found
 * in the props, and answers with a SimulationResponse. Renumbering a key changes the bytes, so
 * writer and reader must change together.
 */
using MessagePack;

namespace Quorzel.Rules.Physics;

public static partial class ExternalPhysics
{
    public static partial class Pool
    {
        [MessagePackObject]
        public sealed class SimulationRequest
        {
            /// <summary>
            /// Seeds the shaking of the rack together with gid, and Run copies it into the
            /// response.
            /// </summary>
            [Key(0)]
            public int turn;

            [Key(1)]
            public long gid;

            /// <summary>A <see cref="ShotInfo"/>, closed by <see cref="ShotCipher"/>.</summary>
            [Key(2)]
            public List<byte>? shot_info;

            /// <summary>
            /// Base64 text from Props.Encrypt, to be opened with the same signature that closed it.
            /// </summary>
            [Key(3)]
            public string? encrypted_props;

            [Key(4)]
            public Ball? cue_ball;

            [Key(5)]
            public string? signature;
        }

        [MessagePackObject]
        public sealed class ShotInfo
        {
            /// <summary>
            /// Must hold exactly two numbers, as must distance_from_center, or Run refuses the
            /// shot.
            /// </summary>
            [Key(0)]
            public float[]? direction;

            [Key(1)]
            public float force;

            [Key(2)]
            public float[]? distance_from_center;

            [Key(3)]
            public Modifiers? modifiers;

            [Key(4)]
            public bool randomly_offset_positions;

            [Key(5)]
            public bool add_break_power;

            /// <summary>
            /// Run lowers it to max_masse_angle if it is larger: 50 with a limit of 30 is played as
            /// 30.
            /// </summary>
            [Key(6)]
            public float incline_angle;

            /// <summary>Whether both are the same shot, to the last bit.</summary>
            public bool Matches(ShotInfo other) =>
                direction!.SequenceEqual(other.direction!)
                && force == other.force
                && distance_from_center!.SequenceEqual(other.distance_from_center!)
                && modifiers!.power == other.modifiers!.power
                && modifiers.spin == other.modifiers.spin
                && modifiers.max_masse_angle == other.modifiers.max_masse_angle
                && incline_angle == other.incline_angle;
        }

        [MessagePackObject]
        public sealed class Modifiers
        {
            [Key(0)]
            public float power;

            [Key(1)]
            public float spin;

            [Key(2)]
            public float max_masse_angle;
        }

        [MessagePackObject]
        public sealed class Ball
        {
            [Key(0)]
            public Point center;

            /// <summary>
            /// Four numbers; null or any other count is read as the turn (0, 0, 0, 1).
            /// </summary>
            [Key(1)]
            public float[]? rotation;

            /// <summary>
            /// Picks the ball's track in the replay, so it must be a valid index there.
            /// </summary>
            [Key(2)]
            public int number;
        }

        [MessagePackObject]
        public sealed class SceneInfo
        {
            [Key(0)]
            public List<Ball>? balls;
        }

        [MessagePackObject]
        public sealed class SimulationResponse
        {
            /// <summary>By ball and iteration: place, rotation, speed.</summary>
            [Key(0)]
            public float[][][]? playback_objects;

            [Key(1)]
            public CollisionInfo[]? collisions;

            [Key(2)]
            public PottingEventMessage[]? pottings;

            /// <summary>
            /// Milliseconds, with the fraction cut off: 128 iterations at a dt of 0.015625 give
            /// 2000.
            /// </summary>
            [Key(3)]
            public int time;

            [Key(4)]
            public int turn;

            [Key(5)]
            public int iterations;

            /// <summary>
            /// The balls not gone at the end, each placed as in its last frame.
            /// </summary>
            [Key(6)]
            public SceneInfo? scene_info;

            [Key(7)]
            public bool full_simulation;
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
        }

        [MessagePackObject]
        public sealed class PottingEventMessage
        {
            [Key(0)]
            public int body { get; set; }

            [Key(1)]
            public int iteration { get; set; }

            [Key(2)]
            public int pocket { get; set; }

            [Key(3)]
            public float[]? velocity { get; set; }
        }
    }
}
