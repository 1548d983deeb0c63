/*
 * Measures puck shots in three ways: the frames that show them, the simulation alone, and the
 * reading of a response in JSON form. Shoot works out each shot locally from the match's present
 * state, and raising the client-side event hands the result to the game. Run repeats this at two
 * window sizes.
 */
using Quorzel.Games.ShootIt;
using Quorzel.Look;
using Quorzel.Rules.Physics;
using static Quorzel.Rules.Physics.ExternalPhysics.ShootIt;

namespace Quorzel.Bench;

/// <summary>The hardest shots with pucks, one after the other, and how long it takes to work one out or to read the server's.</summary>
static class PucksInPlay
{
    const int Frames = 600,
        BetweenShots = 150,
        Times = 50;

    public static IEnumerable<string> Run() => [.. Run(1170, 540), .. Run(2340, 1080)];

    static IEnumerable<string> Run(int width, int height)
    {
        using var stage = new Stage(width, height);
        yield return $"Pucks at {width} × {height}";
        Shell.ClientStart.Load(stage.Host);
        PuckSamples.All["pucks"]();
        OurWebSocket.Instance!.Object.DestroyNow();
        // These frames are not reported; they let the opened match come up before ShootIt.Match is
        // read.
        stage.Measure(60);
        var match = ShootIt.Match;
        var turn = 0;
        // Walks through five pucks and five directions. The initialisers run from top to bottom,
        // so the shot uses the old turn and the number is raised after it: the first call shoots
        // puck 1 towards (1, -0.4) as turn 1, the fifth puck 5 towards (1, 0.4).
        SimulationResponse Shoot() =>
            ExternalPhysics.ShootIt.Simulate(
                new()
                {
                    scene_settings = match.SceneSettings,
                    scene_state = match.TrueSceneState,
                    physical_properties = match.ScenePhysicalProperties,
                    shot_info = new()
                    {
                        puck_id = (uint)(1 + turn % 5),
                        direction = new(1, 0.2f * (turn % 5) - 0.4f),
                        force = 1,
                    },
                    turn = ++turn,
                },
                static error => throw new InvalidOperationException(error)
            )!;

        var play = stage.Measure(Frames, frame =>
        {
            if (frame % BetweenShots == 0)
                match.OnClientSidePhysicsResponseReceived.Raise(Shoot());
        });
        yield return Costs.Line("All that moves after a shot: 95 of 100 frames", play.Longest(0.95), "ms", 16);

        var began = System.Diagnostics.Stopwatch.StartNew();
        for (var i = 0; i < Times; i++)
            Shoot();
        yield return Costs.Line("A shot is worked out", began.Elapsed.TotalMilliseconds / Times, "ms", 8);
        // One response is turned into a tree before the clock restarts, so neither the simulation
        // nor the conversion counts as reading.
        var told = (Newtonsoft.Json.Linq.JObject)Json.ToTree(Shoot());
        began.Restart();
        for (var i = 0; i < Times; i++)
            ShootItEventsHandler.ToResponse(told);
        yield return Costs.Line("The server's shot is read", began.Elapsed.TotalMilliseconds / Times, "ms", 8);
    }
}
