/*
 * Measures a pool break twice over: as frames on a large stage, and as bare simulation without
 * drawing. The stage is opened with the sample table and cut off from its socket before the balls
 * are struck.
 */
using Quorzel.Look;

namespace Quorzel.Bench;

/// <summary>A hard break at pool, from the cue to the last ball at rest.</summary>
static class RollingBalls
{
    const int Frames = 420,
        Times = 200;

    public static IEnumerable<string> Run()
    {
        using var stage = new Stage(2340, 1080);
        yield return "A table of pool at 2340 × 1080";
        Shell.ClientStart.Load(stage.Host);
        PoolSamples.All["pool"]();
        OurWebSocket.Instance!.Object.DestroyNow();
        var rolling = stage.Measure(Frames, frame =>
        {
            // True only at frame 0 of the 420, so the figures describe a single break.
            if (frame % Frames == 0)
                PoolSamples.Break();
        });
        yield return Costs.Line("All balls roll: half of the frames", rolling.Longest(0.5), "ms", 8);
        yield return Costs.Line("All balls roll: 95 of 100 frames", rolling.Longest(0.95), "ms", 16);
        // The fastest of 200 runs is kept, since other work on the machine can only make a run
        // slower. The first run replaces the starting value.
        var fastest = double.MaxValue;
        for (var i = 0; i < Times; i++)
        {
            var began = ThreadTime.Milliseconds;
            PoolSamples.SimulateBreak();
            fastest = Math.Min(fastest, ThreadTime.Milliseconds - began);
        }
        yield return Costs.Line("A break is simulated", fastest, "ms", 8);
    }
}
