namespace Quorzel;

/// <summary>How loud something sounds to a listener, from 0 for silence to 1.</summary>
static class Loudness
{
    /// <summary>Below so many decibels nothing is heard.</summary>
    const float Quietest = -50;

    public static float Of(ReadOnlySpan<float> samples)
    {
        var sum = 0f;
        foreach (var sample in samples)
            sum += sample * sample;
        var decibels = 10 * MathF.Log10(sum / Math.Max(1, samples.Length) + 1e-10f);
        return Math.Clamp(1 - decibels / Quietest, 0, 1);
    }
}
