namespace Quorzel.Engine;

/// <summary>Brings sound of any rate and number of channels to the mixer's.</summary>
static class Resampler
{
    public static float[] ToMixer(ReadOnlySpan<float> samples, int channels, int rate)
    {
        var frames = samples.Length / channels;
        var length = (int)((long)frames * SoundMixer.Rate / rate);
        var result = new float[length * SoundMixer.Channels];
        var right = Math.Min(1, channels - 1);
        for (var i = 0; i < length; i++)
        {
            var place = (double)i * rate / SoundMixer.Rate;
            var first = (int)place;
            var second = Math.Min(first + 1, frames - 1);
            var share = (float)(place - first);
            result[2 * i] = Blend(samples[first * channels], samples[second * channels], share);
            result[2 * i + 1] = Blend(samples[first * channels + right], samples[second * channels + right], share);
        }
        return result;
    }

    static float Blend(float a, float b, float share) => a + (b - a) * share;
}
