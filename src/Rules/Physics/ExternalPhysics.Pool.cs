/*
 * Plays a pool shot from a closed request and turns the replay into a response. Simulate sends the
 * request as bytes through NativeBridge, which calls Run and turns an exception into a logged
 * message and null. Run opens the props, then the shot, checks it, builds the balls, shakes them
 * if asked, and hands them to PoolSimulation. The same array of balls is read again afterwards to
 * see which are gone. The shaking comes from a hash of game and turn, so equal requests start from
 * equal positions.
 */
using System.Security.Cryptography;
using System.Text;
using MessagePack;
using Quorzel.Rules.Physics.Pool;

namespace Quorzel.Rules.Physics;

public static partial class ExternalPhysics
{
    public static partial class Pool
    {
        /// <summary>What a simulation needs besides the shot; the server closes it, and players pass it on unread.</summary>
        [MessagePackObject]
        public sealed class Props
        {
            /// <summary>
            /// Run drops those whose number is not between 1 and PoolReplay.Balls - 1; the cue ball
            /// comes from the request instead.
            /// </summary>
            [Key(0)]
            public List<Ball>? balls;

            /// <summary>The measures of the table.</summary>
            [Key(1)]
            public float[]? break_forces;

            /// <summary>The seconds between two frames.</summary>
            [Key(2)]
            public float dt;

            /// <summary>The key that closes the shot.</summary>
            [Key(3)]
            public string? e_shot_angle;

            /// <param name="signature">Drawn anew for each turn: nobody can mix up the props of two.</param>
            public string Encrypt(string signature) =>
                Convert.ToBase64String(ShotCipher.For(signature).Encrypt(MessagePackSerializer.Serialize(this)));

            /// <summary>
            /// Undoes Encrypt step by step in reverse: base64, cipher, MessagePack. Text that is
            /// not base64 throws, which ends the simulation with null.
            /// </summary>
            internal static Props Decrypt(string text, string signature) =>
                MessagePackSerializer.Deserialize<Props>(ShotCipher.For(signature).Decrypt(Convert.FromBase64String(text)));
        }

        /// <summary>Makes the messages ready, and names the versions that can be run here.</summary>
        public static int[] Initialize()
        {
            // The values don't matter, only the types: one round trip through MessagePack gets
            // their encoders made before the first real shot.
            WarmUp(
                new SimulationRequest
                {
                    turn = 44,
                    cue_ball = new(),
                    shot_info = [],
                }
            );
            WarmUp(
                new SimulationResponse
                {
                    collisions = new CollisionInfo[50],
                    playback_objects = [],
                    scene_info = new() { balls = [] },
                    pottings = new PottingEventMessage[10],
                    turn = 44,
                }
            );
            return [NativeBridge.GetVersion()];
        }

        /// <returns>Null if it failed.</returns>
        public static SimulationResponse? Simulate(SimulationRequest simulationRequest, Action<string> logError) =>
            Simulate<SimulationRequest, SimulationResponse>(simulationRequest, NativeBridge.EntryPointName.Pool, logError);

        /// <summary>
        /// Run opens the result with e_shot_angle from the props, so the key given here must be
        /// that same string.
        /// </summary>
        public static List<byte> Encrypt(ShotInfo shot, string key) =>
            [.. ShotCipher.For(key).Encrypt(MessagePackSerializer.Serialize(shot))];

        internal static SimulationResponse Run(SimulationRequest request)
        {
            // The props must be opened before the shot, since they hold its key.
            var props = Props.Decrypt(request.encrypted_props ?? "", request.signature ?? "");
            var shot = MessagePackSerializer.Deserialize<ShotInfo>(
                ShotCipher.For(props.e_shot_angle ?? "").Decrypt([.. request.shot_info ?? []])
            );
            // The list patterns demand exactly two numbers each, and a null array or null
            // modifiers fails as well.
            if (shot is not { direction: [var x, var z], distance_from_center: [var right, var up], modifiers: { } modifiers })
                throw new ArgumentException("The shot lacks a part");
            // One test covers all six numbers, because an infinity or NaN in any of them makes the
            // sum infinite or NaN. Finite numbers so large that their sum overflows are refused
            // too.
            if (!float.IsFinite(x + z + right + up + shot.force + shot.incline_angle))
                throw new ArgumentException("The shot makes no sense");
            var cueBall = request.cue_ball ?? throw new ArgumentException("There is no cue ball");

            // Ball numbers serve as indexes into the replay's frames and into the hash in Shake,
            // hence the filter. The cue ball is put in front after it, as the filter would drop a
            // ball numbered 0.
            PoolBall[] balls =
            [
                .. (props.balls ?? []).Where(ball => ball.number is > 0 and < PoolReplay.Balls).Prepend(cueBall).Select(BallOf),
            ];
            // Has to come before the simulation, which starts from these positions.
            if (shot.randomly_offset_positions)
                Shake(balls, request.gid, request.turn);
            // Effect turns a perk into a factor round 1: 0 gives 0.85, 0.3 gives 1 and 1 gives
            // 1.35. A break shot multiplies the power by 1.15 on top, so a full perk then gives
            // about 1.55.
            var replay = PoolSimulation.Run(
                new(props.break_forces ?? []),
                balls,
                new(new(x, z), shot.force, new(right, up), Math.Min(shot.incline_angle, modifiers.max_masse_angle))
                {
                    Power = Effect(modifiers.power) * (shot.add_break_power ? 1.15 : 1),
                    Spin = Effect(modifiers.spin),
                },
                props.dt
            );

            // The balls are filtered by IsGone here, so this must follow the run.
            return new()
            {
                playback_objects = [.. replay.Frames.Select(frames => frames.Select(Numbers).ToArray())],
                collisions =
                [
                    .. replay.Contacts.Select(contact => new CollisionInfo
                    {
                        body_a = contact.Ball,
                        body_b = contact.Other,
                        iteration = (uint)contact.Iteration,
                    }),
                ],
                pottings =
                [
                    .. replay.Pottings.Select(potting => new PottingEventMessage
                    {
                        body = potting.Ball,
                        iteration = potting.Iteration,
                        pocket = potting.Pocket,
                        velocity = [(float)potting.Velocity.X, (float)potting.Velocity.Y],
                    }),
                ],
                time = (int)(replay.Iterations * props.dt * 1000),
                turn = request.turn,
                iterations = replay.Iterations,
                scene_info = new() { balls = [.. balls.Where(ball => !ball.IsGone).Select(ball => LastOf(ball, replay))] },
            };
        }

        /// <summary>Perks run from 0 to 1, and a plain cue has 0.3 of each.</summary>
        static double Effect(float perk) => 1 + (perk - 0.3) / 2;

        /// <summary>
        /// A rotation without exactly four numbers becomes (0, 0, 0, 1). Mirror is applied on the
        /// way in, while Numbers writes a frame's Turn as it stands.
        /// </summary>
        static PoolBall BallOf(Ball ball) =>
            new(ball.number, ball.center.ToVec())
            {
                Turn = ball.rotation is [var x, var y, var z, var w] ? PoolFrame.Mirror((x, y, z, w)) : (0, 0, 0, 1),
            };

        /// <summary>Exactly the last frame, or whoever plays it sees the balls jump.</summary>
        static Ball LastOf(PoolBall ball, PoolReplay replay)
        {
            // Going through Numbers gives the same rounding to float as the playback. Indexes 0
            // and 1 are the place, 2 to 5 the rotation; the speed at 6 is left out.
            var numbers = Numbers(replay.Frames[ball.Id][^1]);
            return new()
            {
                number = ball.Id,
                center = new(numbers[0], numbers[1]),
                rotation = numbers[2..6],
            };
        }

        /// <summary>
        /// The order is part of the message and LastOf relies on it, so a new number belongs at the
        /// end.
        /// </summary>
        static float[] Numbers(PoolFrame frame) =>
            [
                (float)frame.Position.X,
                (float)frame.Position.Y,
                (float)frame.Turn.X,
                (float)frame.Turn.Y,
                (float)frame.Turn.Z,
                (float)frame.Turn.W,
                (float)frame.Speed,
            ];

        /// <summary>No rack is perfect, but it is the same one for everybody.</summary>
        static void Shake(PoolBall[] balls, long game, int turn)
        {
            // The farthest a ball is moved along one axis, either way.
            const double Most = 0.0003;
            // The slash keeps game 1, turn 23 apart from game 12, turn 3. The hash has 32 bytes:
            // one at the ball's number for X and one 16 further on for Y, which suffices for
            // numbers up to 15.
            var chance = SHA256.HashData(Encoding.ASCII.GetBytes($"{game}/{turn}"));
            foreach (var ball in balls.Where(ball => ball.Id > 0))
            {
                // A byte of 0 moves the ball by -0.0003, 255 by 0.0003, and 51 by (0.2 - 0.5) *
                // 0.0006 = -0.00018.
                ball.Position += new Vec(chance[ball.Id] / 255.0 - 0.5, chance[ball.Id + 16] / 255.0 - 0.5) * (2 * Most);
            }
        }
    }
}
