/*
 * Maps the framework's time interface onto the game clock. A timer made here holds at most one
 * pending DelayedCall, which runs the callback when the host's calls advance.
 */
namespace Quorzel.Engine;

/// <summary>Lets timers of the framework and of stream libraries run on game time, within the frame.</summary>
public sealed class GameTimeProvider : TimeProvider
{
    public static readonly GameTimeProvider Instance = new();

    GameTimeProvider() { }

    public override long TimestampFrequency => TimeSpan.TicksPerSecond;

    public override TimeZoneInfo LocalTimeZone => GameHost.Current.Clock.Zone;

    /// <summary>
    /// Counted in the unit that TimestampFrequency states: 1.5 seconds of game time give
    /// 15,000,000.
    /// </summary>
    public override long GetTimestamp() => (long)(Time.Game * TimeSpan.TicksPerSecond);

    public override DateTimeOffset GetUtcNow() => new(Time.UtcNow);

    public override ITimer CreateTimer(TimerCallback callback, object? state, TimeSpan dueTime, TimeSpan period)
    {
        var timer = new Timer(() => callback(state));
        timer.Change(dueTime, period);
        return timer;
    }

    sealed class Timer(Action callback) : ITimer
    {
        DelayedCall? call;

        public bool Change(TimeSpan dueTime, TimeSpan period)
        {
            // The earlier call is cancelled first, so a changed timer never fires on its old
            // schedule as well.
            Dispose();
            // A negative due time, such as Timeout.InfiniteTimeSpan, leaves the timer stopped; a
            // period of zero or less makes it fire once. Without an owner, no component's end
            // cancels the call.
            if (dueTime >= TimeSpan.Zero)
                call = GameHost.Current.Calls.Add(
                    callback,
                    dueTime.TotalSeconds,
                    period > TimeSpan.Zero ? period.TotalSeconds : null,
                    null
                );
            return true;
        }

        public void Dispose() => call?.Cancel();

        public ValueTask DisposeAsync()
        {
            Dispose();
            return default;
        }
    }
}
