/*
 * Checks that R3's throttle and debounce run on the game's time once StreamClock.AtLoad has been
 * called. Each test sends taps, moves the host's time on and compares the values that passed.
 */
using Quorzel.Shell;
using R3;

namespace Quorzel.Client.Tests.Shell;

public class StreamClockTests : IDisposable
{
    readonly TestHost host = new(200, 200);
    readonly Subject<int> taps = new();
    readonly List<int> passed = [];

    public StreamClockTests() => StreamClock.AtLoad();

    public void Dispose() => host.Dispose();

    [Fact]
    public void A_throttle_counts_game_time()
    {
        using var throttled = taps.ThrottleFirst(TimeSpan.FromSeconds(0.5)).Subscribe(passed.Add);
        taps.OnNext(1);
        // At scale 0 the second that follows counts for nothing, so tap 2 is still held back. Then
        // 0.4 s lets 3 come too early, and 0.1 s more completes the 0.5 s for 4.
        Time.Scale = 0;
        host.Seconds(1);
        taps.OnNext(2);
        Time.Scale = 1;
        host.Seconds(0.4);
        taps.OnNext(3);
        host.Seconds(0.1);
        taps.OnNext(4);
        Assert.Equal([1, 4], passed);
    }

    [Fact]
    public void A_period_of_0_ends_with_the_next_frame()
    {
        using var throttled = taps.ThrottleFirst(TimeSpan.Zero).Subscribe(passed.Add);
        taps.OnNext(1);
        taps.OnNext(2);
        host.Frames();
        taps.OnNext(3);
        Assert.Equal([1, 3], passed);
    }

    [Fact]
    public void A_debounce_passes_the_last_value_after_a_pause()
    {
        using var debounced = taps.Debounce(TimeSpan.FromSeconds(0.5)).Subscribe(passed.Add);
        for (var i = 0; i < 3; i++)
        {
            taps.OnNext(i);
            host.Seconds(0.1);
        }
        // The last tap is now 0.1 + 0.35 = 0.45 s old, short of 0.5 s; the next 0.1 s makes it
        // 0.55 s.
        host.Seconds(0.35);
        Assert.Empty(passed);
        host.Seconds(0.1);
        Assert.Equal([2], passed);
    }
}
