/*
 * Gives a server a clock that moves only when the client's frames move it. RunWith places a
 * Pacemaker in the scene, whose every step calls AdvanceTo; that sets the time and runs the timers
 * that have fallen due. The Pacemaker also sleeps for short spells, so that real work keeps up
 * with game time.
 */
using System.Diagnostics;

namespace Quorzel.Client.Tests;

/// <summary>Lets a server's time pass with the frames of the client that plays on it.</summary>
sealed class SteppedTime : TimeProvider
{
    /// <summary>
    /// Guards the list and the timers' due times, as server code may create or change timers on
    /// other threads.
    /// </summary>
    readonly Lock gate = new();
    readonly List<Timer> timers = [];
    long now;

    public override long TimestampFrequency => TimeSpan.TicksPerSecond;

    public override long GetTimestamp() => Volatile.Read(ref now);

    public override ITimer CreateTimer(TimerCallback callback, object? state, TimeSpan dueTime, TimeSpan period)
    {
        var timer = new Timer(this, () => callback(state));
        timer.Change(dueTime, period);
        return timer;
    }

    /// <summary>It stands still until <see cref="RunWith"/>.</summary>
    public bool IsHeld { get; init; }

    /// <summary>From now on. A <see cref="PlayingHost"/> sees to it by itself.</summary>
    public void RunWith(TestHost host)
    {
        // Sets the start so that time goes on from where it stood: with the host at 10 s and this
        // clock at 4 s it is 6, and at 12 s the clock reads 6 s.
        var began = host.Clock.Elapsed - TimeSpan.FromTicks(now).TotalSeconds;
        var pacemaker = new Pacemaker { Beat = () => AdvanceTo(TimeSpan.FromSeconds(host.Clock.Elapsed - began).Ticks) };
        Scenes.Keep(Scenes.Place(new SceneObject("ServerTime") { Components = { pacemaker } }));
    }

    void AdvanceTo(long time)
    {
        Volatile.Write(ref now, time);
        // Callbacks run one at a time and outside the lock, so they may change timers. They
        // already see the new time, not the moment they were due.
        while (TakeDue() is { } due)
            due();
    }

    Action? TakeDue()
    {
        lock (gate)
        {
            // The earliest comes first. A timer with a period of 1 s is taken three times in a
            // leap of 3 s, because its due time moves on by one period each time.
            if (timers.Where(timer => timer.Due <= now).MinBy(timer => timer.Due) is not { } next)
                return null;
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
                time.timers.Remove(this);
                // An infinite wait leaves the timer out of the list, which stops it; an infinite
                // period is negative and becomes 0, which means once.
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

    sealed class Pacemaker : Component
    {
        /// <summary>Game time in which tests expect the answer to a click.</summary>
        const double Answer = 0.5;

        /// <summary>How many seconds may pass in one: a server that a busy machine holds up must not miss the rest of a game.</summary>
        const double Fastest = 200;

        readonly Stopwatch sinceLast = Stopwatch.StartNew();
        double clicked = double.MinValue,
            ahead;

        public required Action Beat { get; init; }

        protected override void Step()
        {
            Beat();
            if (Pointer.WentUp)
                clicked = Engine.Time.Unscaled;
            // Real time still owed: a frame of 0.02 s may take 0.0001 s at this rate. Slow frames
            // use up the surplus but never run into debt.
            ahead = Math.Max(0, ahead + Engine.Time.UnscaledDelta / Fastest - sinceLast.Elapsed.TotalSeconds);
            sinceLast.Restart();
#pragma warning disable RS0030 // The network takes real time to answer, and a turn must not be over by then.
            if (OurWebSocket.Instance is null)
                Thread.Sleep(TimeSpan.FromMilliseconds(4));
            else if (Engine.Time.Unscaled - clicked < Answer)
                Thread.Sleep(TimeSpan.FromMilliseconds(2));
            else if (ahead > 0.001)
                Thread.Sleep(TimeSpan.FromMilliseconds(1));
#pragma warning restore RS0030
        }
    }
}
