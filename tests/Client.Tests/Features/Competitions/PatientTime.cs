using Quorzel.LocalServer.Tests.Tables;

namespace Quorzel.Client.Tests.Competitions;

/// <summary>
/// Time that passes fast, but stands still while a player is on his way: to his place in a competition, and again
/// to each of his tables. However slow the machine is, nobody takes his place and no game begins without him.
/// </summary>
sealed class PatientTime() : FastTime(10)
{
    static readonly TimeSpan shortest = TimeSpan.FromSeconds(1),
        untilGame = TimeSpan.FromMinutes(1);

    readonly Lock gate = new();
    TaskCompletionSource arrival = new();

    /// <summary>The player is where he is expected.</summary>
    public void GoOn()
    {
        lock (gate)
            arrival.TrySetResult();
    }

    public override ITimer CreateTimer(TimerCallback callback, object? state, TimeSpan dueTime, TimeSpan period)
    {
        if (dueTime < shortest)
            return base.CreateTimer(callback, state, dueTime, period);
        lock (gate)
        {
            if (dueTime == untilGame && arrival.Task.IsCompleted)
                arrival = new();
        }
        return base.CreateTimer(
            async _ =>
            {
                Task arrived;
                lock (gate)
                    arrived = arrival.Task;
                await arrived.ConfigureAwait(false);
                callback(state);
            },
            null,
            dueTime,
            period
        );
    }
}
