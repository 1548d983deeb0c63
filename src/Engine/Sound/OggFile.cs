using OggVorbisEncoder;

namespace Quorzel.Engine;

/// <summary>Writes what <see cref="SoundClip"/> reads.</summary>
public static class OggFile
{
    /// <summary>From 0 to 1. Above 0.5 the encoder distorts what has a low rate.</summary>
    const float Quality = 0.4f;

    const int Chunk = 1024;

    // The encoder leaves out as many samples at the start.
    const int Dropped = 1024;

    /// <summary>One channel of samples, written on both as Ogg Vorbis: the encoder writes single channels that no reader takes.</summary>
    public static byte[] Encode(float[] samples, int rate, string? title = null, string? artist = null)
    {
        samples = [.. new float[Dropped], .. samples];
        var info = VorbisInfo.InitVariableBitRate(2, rate, Quality);
        var pages = new OggStream(1);
        using var file = new MemoryStream();

        pages.PacketIn(HeaderPacketBuilder.BuildInfoPacket(info));
        var comments = new Comments();
        if (title is not null)
            comments.AddTag("TITLE", Utf8(title));
        if (artist is not null)
            comments.AddTag("ARTIST", Utf8(artist));
        pages.PacketIn(HeaderPacketBuilder.BuildCommentsPacket(comments));
        pages.PacketIn(HeaderPacketBuilder.BuildBooksPacket(info));
        Flush(force: true);

        var state = ProcessingState.Create(info);
        for (var at = 0; at < samples.Length; at += Chunk)
        {
            state.WriteData([samples, samples], Math.Min(Chunk, samples.Length - at), at);
            Drain();
        }
        state.WriteEndOfStream();
        Drain();
        Flush(force: true);
        return file.ToArray();

        void Drain()
        {
            while (!pages.Finished && state.PacketOut(out var packet))
            {
                pages.PacketIn(packet);
                Flush(force: false);
            }
        }

        void Flush(bool force)
        {
            while (pages.PageOut(out var page, force))
            {
                file.Write(page.Header);
                file.Write(page.Body);
            }
        }
    }

    /// <summary>The same away from the main thread.</summary>
    public static Task<byte[]> EncodeInBackground(float[] samples, int rate) => Task.Run(() => Encode(samples, rate));

    /// <summary>The encoder makes one byte of each character.</summary>
    static string Utf8(string text) => System.Text.Encoding.Latin1.GetString(System.Text.Encoding.UTF8.GetBytes(text));
}
