namespace Quorzel.Bench;

/// <summary>What the measured frames took.</summary>
sealed class Costs(int frames)
{
    /// <summary>The runtime may allocate as much in a frame, until it has compiled the code for good.</summary>
    public const double StrayBytes = 100;

    readonly List<FrameCost> times = new(frames);
    readonly List<double> computed = new(frames);
    readonly List<long> bytes = new(frames);

    /// <summary>Some figure is beyond its limit.</summary>
    public static bool HasMissed { get; private set; }

    public double Update => Median(cost => cost.Update);
    public double Layout => Median(cost => cost.Layout);
    public double Drawing => Median(cost => cost.Drawing);
    public double UpdateAndLayout => Median(cost => cost.Update + cost.Layout);

    /// <summary>Allocated in a frame, on average, but for the few in which the runtime itself was at work.</summary>
    public double Bytes => bytes.Order().Take(bytes.Count - bytes.Count / 20).Average();

    /// <summary>The longest frame of all but the worst, by what it computed.</summary>
    public double Longest(double share) => computed.Order().ElementAt((int)(share * (computed.Count - 1)));

    public void Add(FrameCost cost, double milliseconds, long allocated)
    {
        times.Add(cost);
        computed.Add(milliseconds);
        bytes.Add(allocated);
    }

    /// <summary>A line that tells how much of the limit is used.</summary>
    public static string Line(string what, double value, string unit, double limit)
    {
        HasMissed |= value > limit;
        return $"{what, -44}{value, 9:0.000} {unit, -10} {(limit > 0 ? value / limit : value > 0 ? double.PositiveInfinity : 0), 5:0.00} of the limit of {limit}";
    }

    double Median(Func<FrameCost, double> part) => times.Select(part).Order().ElementAt(times.Count / 2);
}
