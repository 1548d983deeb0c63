using NVorbis;

namespace Quorzel.Engine;

/// <summary>A short sound, held as samples.</summary>
public sealed class SoundClip : EngineObject
{
    SoundClip(string name, float[] samples)
    {
        Name = name;
        Samples = samples;
    }

    /// <summary>Length in seconds.</summary>
    public double Length => Samples.Length / (double)(SoundMixer.Channels * SoundMixer.Rate);

    /// <summary>Left and right in turn, at the mixer's rate.</summary>
    internal float[] Samples { get; }

    /// <summary>Reads an Ogg Vorbis file.</summary>
    /// <exception cref="InvalidDataException">It is none.</exception>
    public static SoundClip Decode(string name, Stream ogg)
    {
        try
        {
            using var reader = new VorbisReader(ogg, closeOnDispose: false);
            var samples = new List<float>();
            var resampler = new Resampler(reader.Channels, reader.SampleRate);
            var buffer = new float[reader.Channels * reader.SampleRate / 5];
            int read;
            while ((read = reader.ReadSamples(buffer)) > 0)
                resampler.Add(buffer.AsSpan(0, read), samples);
            return new(name, [.. samples]);
        }
        catch (Exception exception) when (exception is not InvalidDataException)
        {
            throw new InvalidDataException($"{name} is no Ogg sound: {exception.Message}", exception);
        }
    }

    /// <summary>Reads a file away from the main thread; gives none when that fails.</summary>
    public static async Task<SoundClip?> DecodeInBackground(string name, Func<Stream> open)
    {
        try
        {
            return await Task.Run(() =>
            {
                using var ogg = open();
                return Decode(name, ogg);
            });
        }
        catch (Exception exception) when (exception is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            Log.Warning($"The sound {name} cannot be loaded: {exception.Message}");
            return null;
        }
    }

    /// <summary>From samples at the mixer's rate, left and right in turn.</summary>
    public static SoundClip FromSamples(string name, float[] samples) => new(name, samples);

    /// <summary>From a single channel of any rate.</summary>
    public static SoundClip FromSamples(string name, ReadOnlySpan<float> samples, int rate)
    {
        var both = new List<float>();
        new Resampler(1, rate).Add(samples, both);
        return new(name, [.. both]);
    }
}
