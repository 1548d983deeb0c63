namespace Quorzel.LocalServer.Tests.Tables;

/// <summary>
/// Time that passes many times faster than it does. Only who was given minutes to think has them, since the frames of
/// a busy machine don't go faster.
/// </summary>
/// <param name="begins">The date that the server takes this moment for.</param>
class FastTime(int speed, DateTimeOffset? begins = null) : TimeProvider
{
    static readonly TimeSpan patience = TimeSpan.FromMinutes(2);

    readonly TimeSpan shift = begins - System.GetUtcNow() ?? TimeSpan.Zero;

    /// <summary>It is about noon wherever and whenever tests run: at night ranked games rest for an hour.</summary>
    public override TimeZoneInfo LocalTimeZone { get; } =
        TimeZoneInfo.CreateCustomTimeZone("Noon", TimeSpan.FromHours(12 - (begins ?? System.GetUtcNow()).UtcDateTime.Hour), null, null);

    public override DateTimeOffset GetUtcNow() => System.GetUtcNow() + shift;

    public override long TimestampFrequency => System.TimestampFrequency / speed;

    public override long GetTimestamp() => System.GetTimestamp();

    public override ITimer CreateTimer(TimerCallback callback, object? state, TimeSpan dueTime, TimeSpan period) =>
        System.CreateTimer(callback, state, Faster(dueTime), Faster(period));

    TimeSpan Faster(TimeSpan time) => time == Timeout.InfiniteTimeSpan || time > patience ? time : time / speed;
}
