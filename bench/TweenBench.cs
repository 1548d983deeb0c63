using System.Diagnostics;
using System.Numerics;

namespace Quorzel.Bench;

/// <summary>Two hundred objects on the move, with nothing drawn.</summary>
static class TweenBench
{
    const int Tweens = 200, Frames = 2000;

    public static string Run()
    {
        var platform = Platform.InMemory();
        var (clock, window) = ((ManualClock)platform.Clock, (MemoryWindow)platform.Window);
        using var host = new GameHost(platform);
        for (var i = 0; i < Tweens; i++)
            Scenes.Place(new SceneObject()).Transform.MoveTo(new Vector3(i, 1, 0), 1000).Ease(Ease.OutBack);
        window.Raise(new WindowEvent.Hidden());

        var times = new double[Frames];
        var allocated = 0L;
        for (var i = 0; i < Frames; i++)
        {
            if (i == Frames / 2)
                allocated = GC.GetAllocatedBytesForCurrentThread();
            clock.Advance(1 / 60.0);
            var start = Stopwatch.GetTimestamp();
            host.Frame();
            times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }
        allocated = GC.GetAllocatedBytesForCurrentThread() - allocated;
        Array.Sort(times);
        return $"{Tweens} tweens: {times[Frames / 2]:0.000} ms a frame (median), {allocated * 2 / Frames} bytes allocated";
    }
}
