using System.Diagnostics;

namespace Quorzel.Engine;

/// <summary>Runs 60 frames a second until the application quits.</summary>
public static class FrameLoop
{
    const double FrameTime = 1 / 60.0;

    public static void Run(GameHost host)
    {
        var due = Now();
        while (!host.IsQuitting)
        {
            host.Frame();
            // After a long frame the next one comes at once, but missed ones are not made up for.
            due = Math.Max(due + FrameTime, Now() - FrameTime);
            Rest(due - Now());
        }
    }

    static double Now() => Stopwatch.GetTimestamp() / (double)Stopwatch.Frequency;

    static void Rest(double seconds)
    {
        if (seconds <= 0)
            return;
#pragma warning disable RS0030 // The loop owns the thread; nothing waits on it.
        Thread.Sleep(TimeSpan.FromSeconds(seconds));
#pragma warning restore RS0030
    }
}
