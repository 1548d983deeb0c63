namespace Quorzel.Engine;

/// <summary>Plays sound while it is still arriving, such as a voice, until it is disposed of.</summary>
public sealed class LiveSound : IDisposable
{
    const int SamplesPerSecond = SoundMixer.Rate * SoundMixer.Channels;

    /// <summary>Smooths out what arrives unevenly, yet nobody hears it as a delay.</summary>
    const double Head = 0.08;

    /// <summary>Whoever is heard later than that is caught up with.</summary>
    const double Longest = 0.4;

    readonly SampleQueue queue = new((int)(Longest * SamplesPerSecond), (int)(Head * SamplesPerSecond));
    readonly List<float> ready = [];
    readonly Resampler resampler;
    readonly Voice voice;

    /// <param name="rate">Of the samples, which come on one channel.</param>
    public LiveSound(int rate)
    {
        resampler = new(1, rate);
        voice = new(queue);
        GameHost.Current.Sound.Add(voice);
    }

    /// <summary>1 is as loud as it came.</summary>
    public float Volume
    {
        get => voice.Volume;
        set => voice.Volume = value;
    }

    public void Add(ReadOnlySpan<float> samples)
    {
        ready.Clear();
        resampler.Add(samples, ready);
        if (queue.Written - queue.Heard + ready.Count <= Longest * SamplesPerSecond)
            queue.Write(System.Runtime.InteropServices.CollectionsMarshal.AsSpan(ready));
    }

    public void Dispose() => GameHost.Current.Sound.Remove(voice);
}
