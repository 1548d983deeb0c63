/*
 * Sets up a puck shot from a request, runs it and reports what happened. Play checks the request,
 * builds the pucks with the ball behind them, gives the struck puck its speed and runs a PuckShot,
 * which it returns. Run calls Play and copies the result into a response, tracks included.
 * Simulate reaches Run through NativeBridge, where an exception is logged and becomes null,
 * whereas whoever calls Play directly gets the exception. The ball's last place in the array is
 * relied on in both directions.
 */
using Quorzel.Rules.Physics.Pucks;

namespace Quorzel.Rules.Physics;

public static partial class ExternalPhysics
{
    public static partial class ShootIt
    {
        /// <summary>Makes the messages ready, and names the versions that can be run here.</summary>
        public static int[] Initialize()
        {
            // One round trip through MessagePack makes the encoders for these types, so that the
            // first real shot needn't wait for them.
            WarmUp(
                new SimulationRequest
                {
                    scene_settings = new() { puck_radius = 0.5f },
                    scene_state = new() { pucks = [new() { id = 1 }] },
                    shot_info = new(),
                }
            );
            WarmUp(
                new SimulationResponse
                {
                    collisions = new CollisionInfo[5],
                    playback_objects = [new() { simulation_frames = new SimulationFrame[200] }],
                }
            );
            return [NativeBridge.GetVersion()];
        }

        /// <returns>Null if it failed.</returns>
        public static SimulationResponse? Simulate(SimulationRequest simulationRequest, Action<string> logError) =>
            Simulate<SimulationRequest, SimulationResponse>(simulationRequest, NativeBridge.EntryPointName.ShootIt, logError);

        /// <summary>Plays a shot for whoever needs only its outcome.</summary>
        /// <exception cref="ArgumentException">The request makes no sense.</exception>
        public static PuckShot Play(SimulationRequest request)
        {
            // Checks all the parts at once and names them for use below. Run relies on this when
            // it reads scene_settings without a check of its own.
            if (
                request
                is not {
                    physical_properties: { } properties,
                    scene_settings: { } settings,
                    scene_state: { pucks: not null, ball: not null } state,
                    shot_info: { } shot
                }
            )
            {
                throw new ArgumentException("The request lacks a part");
            }
            // Written as "is not" so that NaN, which fails both comparisons, is refused too. Both
            // limits are themselves excluded.
            if (settings.step_size is not (> 0.001f and < 0.1f))
                throw new ArgumentException("The step makes no sense");
            // The pucks keep the order of the request and the ball comes last with id 0. Run takes
            // Pucks[^1] for the ball, so nothing may be added behind it.
            Puck[] pucks =
            [
                .. state.pucks.Select(body => new Puck((int)body.id, settings.puck_radius, body.position.ToVec())
                {
                    Mass = properties.puck_mass,
                    Bounce = properties.puck_restitution,
                    Damping = properties.puck_linear_damping,
                    Friction = properties.puck_friction,
                }),
                new Puck(0, settings.ball_radius, state.ball.position.ToVec())
                {
                    Mass = properties.ball_mass,
                    Bounce = properties.ball_restitution,
                    Damping = properties.ball_linear_damping,
                    Friction = properties.ball_friction,
                },
            ];
            // If two pucks share the id, the first in the request is struck. The test for IsBall
            // keeps a shot with puck_id 0 from striking the ball.
            var struck = pucks.FirstOrDefault(puck => puck.Id == shot.puck_id && !puck.IsBall)
                ?? throw new ArgumentException("There is no such puck");
            // Only the struck puck gets a speed here. With a force of 0.5, a multiplier of 20 and
            // a mass of 2 it is 5; a force of 3 counts as 1 and gives 10.
            struck.Velocity =
                shot.direction.ToVec().Unit * (Math.Clamp(shot.force, 0, 1) * properties.force_multiplier / properties.puck_mass);

            // The frame limits are capped while still unsigned, so a huge value can't turn
            // negative in the cast to int. At a step of 0.0625 the cap of 3600 frames comes to 225
            // seconds.
            var play = new PuckShot(new(settings.pitch_width, settings.pitch_height, settings.goal_width, settings.goal_height), pucks)
            {
                Frame = settings.step_size,
                WallBounce = properties.wall_restitution,
                NetDamping = properties.ball_after_goal_linear_damping,
                Slowest = properties.simulation_stop_threshold,
                FewestFrames = (int)Math.Min(properties.minimum_simulation_frames, 3600),
                MostFrames = (int)Math.Min(properties.maximum_simulation_frames, 3600),
            };
            // Contacts, goal and frames are read from the play after this call, so it must come
            // before the return.
            play.Run();
            return play;
        }

        /// <summary>
        /// Called by NativeBridge.SimulatePhysics with the request it has unpacked.
        /// </summary>
        internal static SimulationResponse Run(SimulationRequest request)
        {
            var play = Play(request);
            // Frames[i] is the track of Pucks[i], so the two lists must keep the same order. The
            // time counts the frames of the first track: 160 frames at a step of 0.0625 make 10
            // seconds.
            return new()
            {
                collisions =
                [
                    .. play.Contacts.Select(contact => new CollisionInfo
                    {
                        body_a = contact.First,
                        body_b = contact.Second,
                        iteration = (uint)contact.Frame,
                        total_force_magnitude = (float)contact.Force,
                    }),
                ],
                goal = play.Goal is { } goal ? new() { iteration = (uint)goal.Frame, conceded_player_index = (uint)goal.Conceded } : null,
                scene_state = new() { pucks = [.. play.Pucks.Where(puck => !puck.IsBall).Select(BodyOf)], ball = BodyOf(play.Pucks[^1]) },
                playback_objects =
                [
                    .. play.Pucks.Select(
                        (puck, i) =>
                            new PlayBackObject
                            {
                                id = (uint)puck.Id,
                                simulation_frames =
                                [
                                    .. play.Frames[i]
                                        .Select(
                                            (place, frame) => new SimulationFrame { frame = (uint)frame, position = Point.From(place) }
                                        ),
                                ],
                            }
                    ),
                ],
                time = play.Frames[0].Count * request.scene_settings!.step_size,
                turn = request.turn,
            };
        }

        /// <summary>
        /// Reads the position the puck has now, so after the run it gives the final place, narrowed
        /// from double to float.
        /// </summary>
        static Body BodyOf(Puck puck) => new() { id = (uint)puck.Id, position = Point.From(puck.Position) };
    }
}
