/*
 * Shoots at the ball over slow and broken connections and checks that shots are neither repeated
 * nor lost. The first test compares the number of playbacks started with the number of turns
 * counted, with and without simulation on the client. The second cuts the connection or reloads
 * the state at varying moments after a shot and then requires that play goes on. In both,
 * AssertPlaces at the head of each round checks what the round before has left.
 */
using Quorzel.LocalServer;
using static Quorzel.Client.Tests.Games.PuckPlayer;

namespace Quorzel.Client.Tests.Games;

/// <summary>Each shot is seen once and counts once, however slow the network, and whether or not it is simulated here.</summary>
public sealed class DisturbedPucksTests
{
    [Theory]
    [InlineData(0, false)]
    [InlineData(1500, true)]
    [InlineData(1500, false)]
    public async Task Each_shot_is_seen_once(int delay, bool isPredicted)
    {
        await using var server = await LocalServerHost.StartAsync(
            FastServer.Options() with
            {
                AnswerDelay = TimeSpan.FromMilliseconds(delay),
                Settings = isPredicted ? [] : new() { ["shoot_it_client_side_prediction_enabled"] = false },
            }
        );
        using var host = Start(server, call: "play_now", goals: 9);
        var playback = Scenes.FindFirst<TransformManipulation.TransformPlaybackController>()!;
        // A playback that is still running belongs to a turn not yet counted. With Started at 1
        // and that one running, seenBefore is 0, and the two differences agree once total_turns
        // has risen by one.
        var seenBefore = playback.Started - (playback.IsPlaying ? 1 : 0);
        var firstTurn = (int)GameStore.Read("total_turns")!;
        for (var shot = 0; shot < 3; shot++)
        {
            host.Until(() => MayShoot, "the player's turn", 120);
            AssertPlaces();
            // Covers the shots of both sides. A shot shown twice would make the playbacks
            // outnumber the turns.
            Assert.Equal((int)GameStore.Read("total_turns")! - firstTurn, playback.Started - seenBefore);
            ShootAtBall(host);
        }
        Assert.Equal(0, Current.CSPDesyncCount);
        // Without prediction the log mentions the setting once for all three shots, not once for
        // each.
        Assert.Equal(
            isPredicted ? 0 : 1,
            server.Log.Entries.Count(entry => entry.Content.ToText().Contains("use_backend_physics", StringComparison.Ordinal))
        );
    }

    [Theory]
    [InlineData("the socket drops")]
    [InlineData("the state is reloaded")]
    public async Task Nothing_is_left_of_a_disturbance(string what)
    {
        await using var server = await LocalServerHost.StartAsync(FastServer.Options());
        using var host = Start(server, call: "play_now", goals: 9);
        for (var shot = 0; shot < 4; shot++)
        {
            host.Until(() => MayShoot, "the player's turn", 120);
            AssertPlaces();
            var turns = (int)GameStore.Read("total_turns")!;
            ShootAtBall(host);
            // Waits 0, 0.4, 0.8 and 1.2 seconds, so that each shot is disturbed at a later moment.
            host.Seconds(shot * 0.4);
            if (what == "the socket drops")
                server.Control.Drop();
            else
                GameStore.ReloadGame(false);
            // A shot that was lost on the way can be made again.
            host.Until(() => (int)GameStore.Read("total_turns", 0) > turns || MayShoot, "the next turn", 60);
        }
    }
}
