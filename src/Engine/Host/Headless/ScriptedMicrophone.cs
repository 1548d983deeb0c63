namespace Quorzel.Engine;

/// <summary>A microphone that hears what a function gives, as time goes by.</summary>
public sealed class ScriptedMicrophone : IMicrophone
{
    int open;

    public bool IsPresent { get; set; } = true;

    public bool IsOpen => open > 0;

    /// <summary>The sound at a time in seconds since it was opened; at first a tone.</summary>
    public Func<double, double> Sound { get; set; } = static time => 0.5 * Math.Sin(time * 440 * Math.Tau);

    public IHearing? Open() => IsPresent ? new Hearing(this) : null;

    sealed class Hearing : IHearing
    {
        readonly ScriptedMicrophone microphone;
        readonly double start = Time.Unscaled;
        long heard;
        bool isClosed;

        public Hearing(ScriptedMicrophone microphone)
        {
            this.microphone = microphone;
            microphone.open++;
        }

        public int Read(Span<float> samples)
        {
            var count = (int)Math.Min(samples.Length, (long)((Time.Unscaled - start) * IMicrophone.Rate) - heard);
            for (var i = 0; i < count; i++)
                samples[i] = (float)microphone.Sound(heard++ / (double)IMicrophone.Rate);
            return count;
        }

        public void Dispose()
        {
            if (!isClosed)
                microphone.open--;
            isClosed = true;
        }
    }
}
