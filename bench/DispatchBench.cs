/*
 * Measures what a dispatch costs when most subscribers listen to another reducer. A first
 * measurement with only the three who care gives the bytes to compare with; then 197 others join
 * and the same action is measured again. The difference in bytes is what the others cost.
 */
using System.Diagnostics;

namespace Quorzel.Bench;

/// <summary>An untyped action with many subscribers of whom few care.</summary>
static class DispatchBench
{
    const int Subscribers = 200,
        WhoCare = 3,
        Rounds = 20_000;

    public static IEnumerable<string> Run()
    {
        using var host = new GameHost(Platform.InMemory());
        host.Load(typeof(State).Assembly);
        var calls = 0;
        for (var i = 0; i < WhoCare; i++)
            GlobalReducer.On(NewWatcher(), _ => calls++);
        // Must come before the others subscribe. It raises calls too, which is why the count is
        // reset below.
        var alone = Measure().Bytes;
        for (var i = WhoCare; i < Subscribers; i++)
            ClubsReducer.On(NewWatcher(), _ => calls++);
        calls = 0;
        var (time, bytes) = Measure();
        // Measure dispatches 20,000 times untimed and 20,000 times timed, so three watchers give
        // 120,000 calls. More would mean that the others were called as well.
        if (calls != WhoCare * Rounds * 2)
            throw new InvalidOperationException($"{calls} calls");
        return
        [
            $"{Subscribers} subscribers, {WhoCare} care: {time:0.00} µs a dispatch (median), {bytes - alone} bytes allocated for the others",
        ];
    }

    static Component NewWatcher() => Scenes.Place(new SceneObject { Components = { new Watcher() } }).Get<Watcher>()!;

    static (double Time, long Bytes) Measure()
    {
        // One action serves all rounds, so making it is not counted.
        var action = GlobalReducer.ActionCreator.SetCurrentTab("Home");
        var times = new double[Rounds];
        // Untimed rounds, so that the code has run often before it is timed.
        for (var i = 0; i < Rounds; i++)
            UniduxWrapper.Dispatch(action);
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < Rounds; i++)
        {
            var start = Stopwatch.GetTimestamp();
            UniduxWrapper.Dispatch(action);
            times[i] = Stopwatch.GetElapsedTime(start).TotalMicroseconds;
        }
        // An integer division: fewer than 20,000 stray bytes over all rounds come out as 0.
        var bytes = (GC.GetAllocatedBytesForCurrentThread() - before) / Rounds;
        Array.Sort(times);
        return (times[Rounds / 2], bytes);
    }

    sealed class Watcher : Component;
}
