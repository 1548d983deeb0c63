namespace Quorzel;

/// <summary>Where the program has stood still, as on a computer that slept, what has waited is told as if it were new: the table is fetched again.</summary>
sealed class AfterStandstill : Component
{
    static readonly TimeSpan noticed = TimeSpan.FromSeconds(3);

    DateTime last;

    protected override void WhenEnabled() => last = Time.UtcNow;

    protected override void Step()
    {
        // The wall clock goes on in a computer's sleep, others may not.
        var now = Time.UtcNow;
        if (now - last > noticed)
            GameStore.ReloadGame(fromRecording: false);
        last = now;
    }
}
