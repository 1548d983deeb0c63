/*
 * Checks two parts of the ShootIt game that work without a table: the choice of sounds for
 * collisions, and the replay of recorded positions. The first test hands over a list of collisions
 * and compares the sounds with their iterations. The second places a controller with two objects
 * in a scene, adds tracks and callbacks before the start, then lets the host's time run.
 */
using System.Numerics;
using Quorzel.Games.ShootIt;
using Quorzel.TransformManipulation;
using static Quorzel.Rules.Physics.ExternalPhysics.ShootIt;

namespace Quorzel.Client.Tests.Games;

public sealed class ShootItTests
{
    [Fact]
    public void Only_what_is_hit_hard_enough_is_heard_and_the_net_once()
    {
        static CollisionInfo Hit(int one, int other, float force, uint at) =>
            new()
            {
                body_a = one,
                body_b = other,
                total_force_magnitude = force,
                iteration = at,
            };
        // Force 25 between 3 and 0 is silent while 25.1 sounds, so the limit itself is excluded.
        // Either body may come first: 100 with 3 and 3 with 102 both give the border sound. The
        // second hit of 0 on 102 is dropped.
        var heard = ShootItAudioController.GetAudioEventsFromCollisions([
            Hit(3, 0, 25, 1),
            Hit(3, 0, 25.1f, 2),
            Hit(3, 7, 90, 3),
            Hit(100, 3, 90, 4),
            Hit(3, 102, 90, 5),
            Hit(0, 100, 1, 6),
            Hit(0, 102, 60, 7),
            Hit(0, 102, 60, 8),
            Hit(4, 4, 99, 9),
        ]);
        Assert.Equal(
            [
                (OneShotAudio.PuckHitBall, 2),
                (OneShotAudio.PuckHitPuck, 3),
                (OneShotAudio.PuckHitBorder, 4),
                (OneShotAudio.PuckHitBorder, 5),
                (OneShotAudio.BallHitBorder, 6),
                (OneShotAudio.BallHitGoalNet, 7),
            ],
            heard
        );
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_replay_lands_everything_where_it_ends_even_if_it_is_cut_short(bool isCut)
    {
        using var host = new TestHost();
        var (controller, longer, shorter) = (new TransformPlaybackController(), new SceneObject("Longer"), new SceneObject("Shorter"));
        Scenes.Place(new SceneObject("Field") { Components = { controller }, Children = { longer, shorter } });
        var called = new List<string>();
        controller.AddTransformToPlayback(longer.Transform, [.. Enumerable.Range(0, 60).Select(x => new Vector2(x, 0))]);
        controller.AddTransformToPlayback(shorter.Transform, [Vector2.Zero, Vector2.One]);
        foreach (var frame in (int[])[0, 3, 40])
            controller.AddCallbackAtFrame(frame, () => called.Add($"{frame}"));
        controller.StartPlayback(1 / 30f, () => called.Add("end"));
        Assert.Equal(["0"], called);

        host.Seconds(0.5);
        // At 30 frames a second, half a second reaches about frame 15, so x is near 15. A cut here
        // skips the callback of frame 40 but still calls the end.
        Assert.InRange(longer.Transform.LocalPosition.X, 13, 17);
        if (isCut)
            controller.EndPlayback();
        host.Until(() => !controller.IsPlaying, "the end");
        Assert.Equal((new Vector3(59, 0, 0), new Vector3(1, 1, 0)), (longer.Transform.LocalPosition, shorter.Transform.LocalPosition));
        Assert.Equal(isCut ? ["0", "3", "end"] : ["0", "3", "40", "end"], called);
    }
}
