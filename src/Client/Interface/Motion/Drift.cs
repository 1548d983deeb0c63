namespace Quorzel.Interface;

/// <summary>
/// The pace of what sways or glimmers behind other things for as long as a screen is seen. All of it goes on in the same
/// frames, so that those between cost nothing.
/// </summary>
static class Drift
{
    /// <summary>From one step to the next.</summary>
    public const float Seconds = 0.05f;

    static readonly PerRun<Pace> pace = new(() => new());

    /// <summary>Whether this frame brings a step.</summary>
    public static bool IsDue => pace.Value.IsDueIn(Time.Frame);

    sealed class Pace
    {
        /// <summary>A frame may come a little early.</summary>
        const double Slack = 0.004;

        long frame = -1;
        double next;
        bool isDue;

        public bool IsDueIn(long now)
        {
            if (frame == now)
                return isDue;
            frame = now;
            isDue = Time.Unscaled >= next - Slack;
            if (isDue)
                next = Math.Max(next, Time.Unscaled - Seconds) + Seconds;
            return isDue;
        }
    }
}
