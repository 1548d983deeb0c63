using Concentus;

namespace Quorzel;

/// <summary>Somebody in the voice channel, as he is heard here.</summary>
public sealed class VoiceParticipant(long id) : IDisposable
{
    /// <summary>The settings' slider ends here, and means silence.</summary>
    public const int Silent = -10;

    /// <summary>Seconds of silence after which somebody no longer speaks; pauses between words are shorter.</summary>
    const double Pause = 0.4;

    readonly IOpusDecoder decoder = OpusCodecFactory.CreateDecoder(VoiceCodec.Rate, 1);
    readonly float[] samples = new float[VoiceCodec.LongestPiece];
    LiveSound? sound;
    double heardAt = double.NegativeInfinity;
    float energy;
    int volume;
    bool isOutputMuted;

    /// <summary>The user's.</summary>
    public long Id => id;

    public bool SpeechDetected => Time.Unscaled - heardAt < Pause;

    /// <summary>How loud he speaks, from 0 to 1.</summary>
    public float AudioEnergy => SpeechDetected ? energy : 0;

    /// <summary>For the player here only.</summary>
    public bool IsMuted => volume <= Silent;

    /// <summary>In decibels; 0 is as loud as he speaks.</summary>
    public int LocalVolume
    {
        get => volume;
        set => Set(ref volume, value);
    }

    internal bool IsOutputMuted
    {
        set => Set(ref isOutputMuted, value);
    }

    public void Dispose()
    {
        sound?.Dispose();
        decoder.Dispose();
    }

    /// <summary>Plays a piece of what he says.</summary>
    internal void Hear(ReadOnlySpan<byte> piece)
    {
        int count;
        try
        {
            count = decoder.Decode(piece, samples, samples.Length, decode_fec: false);
        }
        catch (OpusException)
        {
            return;
        }
        Speak(samples.AsSpan(0, count));
        if (sound is null)
        {
            sound = new(VoiceCodec.Rate);
            ShowVolume();
        }
        sound.Add(samples.AsSpan(0, count));
    }

    /// <summary>Notes that he says something.</summary>
    internal void Speak(ReadOnlySpan<float> said) => (heardAt, energy) = (Time.Unscaled, Loudness.Of(said));

    void Set<T>(ref T field, T value)
    {
        field = value;
        ShowVolume();
    }

    void ShowVolume() => sound?.Volume = IsMuted || isOutputMuted ? 0 : MathF.Pow(10, volume / 20f);
}
