/*
 * Checks calls that a component schedules on its own methods, and framework timers driven by game
 * time. A small component counts how often its methods run, while the host moves time on by frames
 * or seconds. Calls are identified by the method: pending checks and cancelling go by it.
 */
namespace Quorzel.Engine.Tests;

public class DelayedCallTests : IDisposable
{
    sealed class Ticker : Component
    {
        public int Ticks,
            Chimes;
        public bool Again;

        public void Tick() => Ticks++;

        public void Chime()
        {
            Chimes++;
            // If the running call still counted as pending, this guard would block the next one
            // and the chimes would stop at 1.
            if (Again && !IsCallPending(Chime))
                CallLater(Chime, 0);
        }
    }

    readonly TestHost host = new(200, 200);
    readonly Ticker ticker = new();

    public DelayedCallTests() => Scenes.Place(new SceneObject("clock") { Components = { ticker } });

    public void Dispose() => host.Dispose();

    [Fact]
    public void A_repeated_call_keeps_its_beat_on_a_hidden_object_until_the_component_ends()
    {
        ticker.CallLater(ticker.Tick, 0, every: 1);
        // Even a delay of 0 waits for a frame and does not run inside CallLater.
        Assert.Equal(0, ticker.Ticks);
        ticker.Object.SetActive(false);
        host.Frames();
        Assert.Equal(1, ticker.Ticks);
        host.Seconds(10);
        // One tick at the start and one for each of the ten seconds make 11, although the object
        // is hidden.
        Assert.Equal(11, ticker.Ticks);
        ticker.Object.DestroyNow();
        host.Seconds(2);
        Assert.Equal(11, ticker.Ticks);
    }

    [Fact]
    public void Cancelling_takes_back_all_calls_of_the_method_and_no_other()
    {
        ticker.CallLater(ticker.Tick, 0.5);
        // Tick is now scheduled twice, once singly and once repeating; cancelling must remove both
        // and leave Chime.
        ticker.CallLater(ticker.Tick, 0, every: 0.1);
        ticker.CallLater(ticker.Chime, 0.5);
        Assert.True(ticker.IsCallPending(ticker.Tick));
        ticker.CancelCalls(ticker.Tick);
        Assert.False(ticker.IsCallPending(ticker.Tick));
        host.Seconds(1);
        Assert.Equal((0, 1), (ticker.Ticks, ticker.Chimes));
    }

    [Fact]
    public void A_call_is_no_longer_pending_while_it_runs()
    {
        ticker.Again = true;
        ticker.CallLater(ticker.Chime, 0);
        host.Frames(3);
        // Each chime schedules the next with delay 0, which runs a frame later: three frames,
        // three chimes.
        Assert.Equal(3, ticker.Chimes);
    }

    [Fact]
    public void Timers_of_the_framework_run_on_game_time()
    {
        var rings = 0;
        using var timer = GameTimeProvider.Instance.CreateTimer(_ => rings++, null, TimeSpan.FromSeconds(0.5), TimeSpan.Zero);
        // With game time standing still, a second of host time does not bring the timer closer.
        Time.Scale = 0;
        host.Seconds(1);
        Assert.Equal(0, rings);
        Time.Scale = 1;
        host.Seconds(1);
        Assert.Equal(1, rings);
        // Being due at once does not mean ringing inside Change: the ring comes with a frame. A
        // period of zero means no repeat, so three frames add only one.
        timer.Change(TimeSpan.Zero, TimeSpan.Zero);
        Assert.Equal(1, rings);
        host.Frames(3);
        Assert.Equal(2, rings);
    }
}
