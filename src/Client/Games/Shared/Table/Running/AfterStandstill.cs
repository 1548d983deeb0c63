namespace Quorzel;

/// <summary>Where the program has stood still, as on a computer that slept, what has waited is told as if it were new: the table is fetched again.</summary>
sealed class AfterStandstill : Component
{
    static readonly TimeSpan noticed = TimeSpan.FromSeconds(3);

    DateTime last;

    /// <summary>The device's own clock: when the time is corrected, nothing has stood still.</summary>
    static DateTime Now => GameHost.Current.Clock.UtcNow;

    protected override void WhenEnabled() => last = Now;

    protected override void Step()
    {
        // The wall clock goes on in a computer's sleep, others may not.
        var now = Now;
        if (now - last > noticed)
            GameStore.ReloadGame(fromRecording: false);
        last = now;
    }
}
