namespace Quorzel.Engine;

/// <summary>The times of the frame under way.</summary>
sealed class FrameClock(IClock clock)
{
    /// <summary>A longer pause, such as a debugger's or a suspended machine's, does not count as play.</summary>
    const double LongestFrame = 1 / 3.0;

    double last = clock.Elapsed;
    double owedToFixedSteps;

    public double StartedAt { get; } = clock.Elapsed;
    public double Game { get; private set; }
    public double Delta { get; private set; }
    public double Unscaled { get; private set; }
    public double UnscaledDelta { get; private set; }
    public double Scale { get; set; } = 1;
    public long Frame { get; private set; }

    public void Advance()
    {
        var now = clock.Elapsed;
        UnscaledDelta = Math.Clamp(now - last, 0, LongestFrame);
        Delta = UnscaledDelta * Scale;
        last = now;
        Unscaled += UnscaledDelta;
        Game += Delta;
        owedToFixedSteps += Delta;
        Frame++;
    }

    public bool TakeFixedStep()
    {
        // Half a microsecond forgives the rounding of many small frames.
        if (owedToFixedSteps < Time.FixedStep - 5e-7)
            return false;
        owedToFixedSteps -= Time.FixedStep;
        return true;
    }
}
