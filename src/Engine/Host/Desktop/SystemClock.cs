using System.Diagnostics;

namespace Quorzel.Engine;

#pragma warning disable RS0030 // The one place that reads the system's clocks.
public sealed class SystemClock : IClock
{
    public double Elapsed => Stopwatch.GetTimestamp() / (double)Stopwatch.Frequency;

    public DateTime UtcNow => DateTime.UtcNow;

    public TimeZoneInfo Zone => TimeZoneInfo.Local;
}
#pragma warning restore RS0030
