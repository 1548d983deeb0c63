using System.Runtime.InteropServices;

namespace Quorzel.Shared.UI.Chat;

/// <summary>What the player says into the microphone, which stays open until this is disposed of.</summary>
sealed class VoiceTake(IHearing microphone) : IDisposable
{
    readonly List<float> samples = [];
    readonly float[] heard = new float[IMicrophone.Rate / 5];

    public double Seconds => samples.Count / (double)IMicrophone.Rate;

    /// <summary>How loud the last moment was, from 0 to 1.</summary>
    public float Level { get; private set; }

    /// <summary>Takes in what was said since the last call.</summary>
    public void Listen()
    {
        int count;
        while ((count = microphone.Read(heard)) > 0)
        {
            var part = heard.AsSpan(0, count);
            samples.AddRange(part);
            Level = Loudness.Of(part);
        }
    }

    public void Dispose() => microphone.Dispose();

    public SoundClip ToClip() => SoundClip.FromSamples("TrimmedAudio", CollectionsMarshal.AsSpan(samples), IMicrophone.Rate);

    public Task<byte[]> Encode() => OggFile.EncodeInBackground([.. samples], IMicrophone.Rate);
}
