namespace Quorzel.Engine;

/// <summary>Brings sound of any rate and number of channels to the mixer's, piece by piece.</summary>
sealed class Resampler(int channels, int rate)
{
    readonly double step = (double)rate / SoundMixer.Rate;
    readonly int rightChannel = Math.Min(1, channels - 1);

    /// <summary>Where the next frame is read, counted from the piece's first; just below 0 lies the last piece's end.</summary>
    double place;

    float lastLeft,
        lastRight;

    public void Add(ReadOnlySpan<float> samples, List<float> into)
    {
        var frames = samples.Length / channels;
        if (frames == 0)
            return;
        for (; place <= frames - 1; place += step)
        {
            var first = (int)Math.Floor(place);
            var second = Math.Min(first + 1, frames - 1);
            var share = (float)(place - first);
            into.Add(Blend(first < 0 ? lastLeft : samples[first * channels], samples[second * channels], share));
            into.Add(
                Blend(first < 0 ? lastRight : samples[first * channels + rightChannel], samples[second * channels + rightChannel], share)
            );
        }
        place -= frames;
        lastLeft = samples[(frames - 1) * channels];
        lastRight = samples[(frames - 1) * channels + rightChannel];
    }

    static float Blend(float a, float b, float share) => a + (b - a) * share;
}
