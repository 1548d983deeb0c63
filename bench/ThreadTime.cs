using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Quorzel.Bench;

/// <summary>What this thread itself has computed: other programs on the machine hardly disturb it.</summary>
static partial class ThreadTime
{
    const int OfThisThread = 3;

    public static double Milliseconds
    {
        get
        {
            if (!OperatingSystem.IsLinux())
                return Stopwatch.GetTimestamp() * 1000.0 / Stopwatch.Frequency;
            Span<long> time = stackalloc long[2];
            GetTime(OfThisThread, time);
            return time[0] * 1000.0 + time[1] / 1e6;
        }
    }

    [LibraryImport("libc", EntryPoint = "clock_gettime")]
    private static partial int GetTime(int clock, Span<long> secondsAndNanoseconds);
}
