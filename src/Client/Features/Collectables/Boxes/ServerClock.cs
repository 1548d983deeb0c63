namespace Quorzel.Collectables;

/// <summary>The server's clock, as far as it is known: boxes unlock by it, whatever the device's says.</summary>
static class ServerClock
{
    static readonly PerRun<double?> ahead = new(() => null);

    public static bool IsKnown => ahead.Value is not null;

    /// <summary>In Unix seconds. By the device's clock until the server has told its own.</summary>
    public static long Now => (long)((ahead.Value ?? DeviceTime - Time.SinceStart) + Time.SinceStart);

    static double DeviceTime => TimeAgo.ConvertToUnixTimestamp(Time.UtcNow);

    public static void Hear(long unixTime) => ahead.Value = unixTime - Time.SinceStart;
}
