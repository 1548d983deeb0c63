using System.Diagnostics;

namespace Quorzel.Engine;

/// <summary>Milliseconds that each stage of a frame took; layout and drawing take none when nothing has changed.</summary>
public readonly record struct FrameCost(double Update, double Layout, double Drawing)
{
    internal static double Since(long start) => Stopwatch.GetElapsedTime(start).TotalMilliseconds;
}
