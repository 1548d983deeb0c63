/*
 * A TimeProvider whose clock moves only through Pass, which adds the time and then runs the timers
 * that have come due, on the caller's thread. Timers enter and leave the shared list through
 * Change and Dispose, under the gate; TakeDue picks the next one under the same lock, and Pass
 * calls it after the lock is released.
 */
namespace Quorzel.Testing;

/// <summary>A server's time, which stands still until somebody lets it pass.</summary>
public sealed class SteppedTime : TimeProvider
{
    readonly Lock gate = new();
    readonly List<Timer> timers = [];
    /// <summary>
    /// Ticks passed since Begins.
    /// </summary>
    long now;

    /// <summary>The same morning as on the clock of a client.</summary>
    public DateTimeOffset Begins { get; init; } = new(2026, 1, 15, 9, 0, 0, TimeSpan.Zero);

    /// <summary>It passes only once a test says so.</summary>
    public bool IsHeld { get; init; }

    /// <summary>How many times faster it passes than for whoever lets it: where nobody has to keep up.</summary>
    public double Speed { get; init; } = 1;

    public TimeSpan Passed => new(Volatile.Read(ref now));

    /// <summary>
    /// One timestamp unit is one tick, which lets GetTimestamp return Passed.Ticks unconverted.
    /// </summary>
    public override long TimestampFrequency => TimeSpan.TicksPerSecond;

    public override TimeZoneInfo LocalTimeZone => TimeZoneInfo.Utc;

    public override long GetTimestamp() => Passed.Ticks;

    public override DateTimeOffset GetUtcNow() => Begins + Passed;

    public override ITimer CreateTimer(TimerCallback callback, object? state, TimeSpan dueTime, TimeSpan period)
    {
        var timer = new Timer(this, () => callback(state));
        // Change is what puts the timer on the list; until then it cannot fire.
        timer.Change(dueTime, period);
        return timer;
    }

    public void Pass(TimeSpan time)
    {
        // The clock jumps to the end before any callback runs, so a callback sees the final time
        // and not its own due time. A timer that a callback sets within the passed time still
        // fires in this call.
        Interlocked.Add(ref now, time.Ticks);
        while (TakeDue() is { } due)
            due();
    }

    Action? TakeDue()
    {
        lock (gate)
        {
            // The earliest goes first, whatever the order in which the timers were made.
            if (timers.Where(timer => timer.Due <= now).MinBy(timer => timer.Due) is not { } next)
                return null;
            // A periodic timer moves on by one period and may be due again at once: first due at 3
            // s with a period of 3 s, it fires three times when 10 s pass. Others leave the list
            // before their callback, which may therefore set them anew.
            if (next.Period > 0)
                next.Due += next.Period;
            else
                timers.Remove(next);
            return next.Callback;
        }
    }

    sealed class Timer(SteppedTime time, Action callback) : ITimer
    {
        public long Due,
            Period;

        public Action Callback => callback;

        public bool Change(TimeSpan dueTime, TimeSpan period)
        {
            lock (time.gate)
            {
                // Removed first, so that a timer set twice is listed once. An infinite due time
                // leaves it off the list, and an infinite period, being negative, becomes 0, which
                // means it fires once.
                time.timers.Remove(this);
                if (dueTime == Timeout.InfiniteTimeSpan)
                    return true;
                (Due, Period) = (time.now + dueTime.Ticks, Math.Max(0, period.Ticks));
                time.timers.Add(this);
            }
            return true;
        }

        public void Dispose()
        {
            lock (time.gate)
                time.timers.Remove(this);
        }

        public ValueTask DisposeAsync()
        {
            Dispose();
            return default;
        }
    }
}
