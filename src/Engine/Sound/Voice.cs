namespace Quorzel.Engine;

/// <summary>Gives samples to the mixer, on the sound device's thread.</summary>
interface ISampleStream
{
    /// <summary>Fills the buffer as far as it can; less than that much is the end, unless the stream only waits for more.</summary>
    int Read(Span<float> buffer);

    bool HasEnded { get; }
}

/// <summary>One sound being played. Its fields are changed under the mixer's lock.</summary>
sealed class Voice(ISampleStream stream)
{
    public ISampleStream Stream => stream;
    public float Volume = 1;
    public volatile bool IsDone;
}

sealed class ClipStream(SoundClip clip) : ISampleStream
{
    int place;

    public bool Loop;

    public bool HasEnded => !Loop && place >= clip.Samples.Length;

    public double Time
    {
        get => place / (double)(SoundMixer.Channels * SoundMixer.Rate);
        set => place = Math.Clamp((int)(value * SoundMixer.Rate), 0, clip.Samples.Length / SoundMixer.Channels) * SoundMixer.Channels;
    }

    public int Read(Span<float> buffer)
    {
        var filled = 0;
        while (filled < buffer.Length)
        {
            if (place >= clip.Samples.Length)
            {
                if (!Loop || clip.Samples.Length == 0)
                    break;
                place = 0;
            }
            var count = Math.Min(buffer.Length - filled, clip.Samples.Length - place);
            clip.Samples.AsSpan(place, count).CopyTo(buffer[filled..]);
            place += count;
            filled += count;
        }
        return filled;
    }
}
