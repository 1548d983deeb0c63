namespace Quorzel.LocalServer.Tables;

/// <summary>The time that a seat has for what it is asked.</summary>
sealed class Turn(TimeProvider time, TimeSpan length)
{
    TimeSpan before;
    long? runsSince = time.GetTimestamp();

    public TimeSpan Used => runsSince is { } began ? before + time.GetElapsedTime(began) : before;

    public TimeSpan Left => length - Used;

    public void Hold() => (before, runsSince) = (Used, null);

    public void Resume() => runsSince = time.GetTimestamp();
}
