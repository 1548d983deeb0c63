namespace Quorzel.LocalServer.Tests.Tables;

/// <summary>
/// Time that passes many times faster than it does. Only who was given minutes to think has them, since the frames of
/// a busy machine don't go faster.
/// </summary>
sealed class FastTime(int speed) : TimeProvider
{
    static readonly TimeSpan patience = TimeSpan.FromMinutes(2);

    public override long TimestampFrequency => System.TimestampFrequency / speed;

    public override long GetTimestamp() => System.GetTimestamp();

    public override ITimer CreateTimer(TimerCallback callback, object? state, TimeSpan dueTime, TimeSpan period) =>
        System.CreateTimer(callback, state, Faster(dueTime), Faster(period));

    TimeSpan Faster(TimeSpan time) => time == Timeout.InfiniteTimeSpan || time > patience ? time : time / speed;
}
