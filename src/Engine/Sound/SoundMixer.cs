namespace Quorzel.Engine;

/// <summary>Adds up everything that plays. Asked for samples by the sound device, or by the frame loop when there is none.</summary>
public sealed class SoundMixer
{
    public const int Rate = 48000;
    public const int Channels = 2;

    readonly List<Voice> voices = [];
    readonly float[] part = new float[4096];
    double owed;

    /// <summary>Guards the voices between the main thread and the device's.</summary>
    internal Lock Lock { get; } = new();

    internal bool IsSilent
    {
        get
        {
            lock (Lock)
                return voices.Count == 0;
        }
    }

    internal void Add(Voice voice)
    {
        lock (Lock)
            voices.Add(voice);
    }

    internal void Remove(Voice voice)
    {
        lock (Lock)
        {
            voice.IsDone = true;
            voices.Remove(voice);
        }
    }

    /// <summary>Writes the next samples, left and right in turn.</summary>
    public void Mix(Span<float> into)
    {
        into.Clear();
        lock (Lock)
        {
            for (var start = 0; start < into.Length; start += part.Length)
                MixPart(into.Slice(start, Math.Min(part.Length, into.Length - start)));
        }
    }

    void MixPart(Span<float> into)
    {
        for (var i = voices.Count - 1; i >= 0; i--)
        {
            var voice = voices[i];
            var count = voice.Stream.Read(part.AsSpan(0, into.Length));
            for (var s = 0; s < count; s++)
                into[s] += part[s] * voice.Volume;
            if (!voice.Stream.HasEnded)
                continue;
            voice.IsDone = true;
            voices.RemoveAt(i);
        }
        foreach (ref var sample in into)
            sample = Math.Clamp(sample, -1, 1);
    }

    /// <summary>Plays into nothing, so that sounds end in time without a device.</summary>
    internal void PlayUnheard(double seconds)
    {
        owed += seconds * Rate;
        var frames = (int)owed;
        owed -= frames;
        lock (Lock)
        {
            if (voices.Count == 0)
                return;
        }
        Span<float> nowhere = stackalloc float[1024];
        for (var left = frames * Channels; left > 0; left -= nowhere.Length)
            Mix(nowhere[..Math.Min(left, nowhere.Length)]);
    }
}
