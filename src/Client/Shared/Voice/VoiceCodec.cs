using Concentus;
using Concentus.Enums;

namespace Quorzel;

/// <summary>Takes what the microphone hears, and gives it in small pieces while somebody speaks.</summary>
public sealed class VoiceCodec : IDisposable
{
    public const int Rate = IMicrophone.Rate;

    /// <summary>Samples in a fiftieth of a second, and in the longest piece that others may send.</summary>
    public const int Piece = Rate / 50,
        LongestPiece = Rate * 120 / 1000;

    const int Bitrate = 24000,
        MostBytes = 1000;

    /// <summary>What is quieter is the room, not the player.</summary>
    const float Quietest = 0.15f;

    /// <summary>Pieces that are still sent after the last loud one, so that no word loses its end.</summary>
    const int Tail = 20;

    readonly IOpusEncoder encoder = OpusCodecFactory.CreateEncoder(Rate, 1, OpusApplication.OPUS_APPLICATION_VOIP);
    readonly float[] samples = new float[Piece];
    readonly byte[] bytes = new byte[MostBytes];
    int filled,
        tail;

    public VoiceCodec() => encoder.Bitrate = Bitrate;

    public void Dispose() => encoder.Dispose();

    /// <param name="gain">1 leaves it as loud as it is.</param>
    /// <param name="speak">Is given each piece, and its samples.</param>
    public void Listen(IHearing microphone, float gain, Action<byte[], float[]> speak)
    {
        int count;
        while ((count = microphone.Read(samples.AsSpan(filled))) > 0)
        {
            filled += count;
            if (filled < Piece)
                continue;
            filled = 0;
            for (var i = 0; i < Piece; i++)
                samples[i] = Math.Clamp(samples[i] * gain, -1, 1);
            tail = Loudness.Of(samples) > Quietest ? Tail : tail - 1;
            if (tail > 0)
                speak(bytes[..encoder.Encode(samples, Piece, bytes, bytes.Length)], samples);
        }
    }
}
