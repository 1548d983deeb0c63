using System.Text;

namespace Quorzel.Engine;

/// <summary>
/// The sound in a station's answer, for decoders that read at their own pace. Takes out the song titles that
/// stations put between the sound, and fails when nothing comes for too long.
/// </summary>
/// <param name="content">The answer.</param>
/// <param name="titleEvery">Bytes of sound between two titles; 0 when there are none.</param>
/// <param name="titleFound">Told each title, on the reader's thread.</param>
/// <param name="stop">Ends a read that waits.</param>
sealed class StationStream(Stream content, int titleEvery, Action<string> titleFound, CancellationToken stop) : Stream
{
    static readonly TimeSpan patience = TimeSpan.FromSeconds(15);
    static readonly Encoding strictUtf8 = new UTF8Encoding(false, throwOnInvalidBytes: true);

    readonly CancellationTokenSource limit = CancellationTokenSource.CreateLinkedTokenSource(stop);
    long position,
        sinceTitle;

    /// <summary>The station has sent its last.</summary>
    public bool HasEnded { get; private set; }

    public override bool CanRead => true;
    public override bool CanSeek => false;
    public override bool CanWrite => false;
    public override long Length => throw new NotSupportedException();

    public override long Position
    {
        get => position;
        set => throw new NotSupportedException();
    }

    public override int Read(byte[] buffer, int offset, int count)
    {
        if (titleEvery > 0)
        {
            if (sinceTitle == titleEvery)
            {
                ReadTitle();
                sinceTitle = 0;
            }
            count = (int)Math.Min(count, titleEvery - sinceTitle);
        }
        var read = ReadContent(buffer.AsMemory(offset, count));
        sinceTitle += read;
        position += read;
        return read;
    }

    public override void Flush() { }

    public override long Seek(long offset, SeekOrigin origin) => throw new NotSupportedException();

    public override void SetLength(long value) => throw new NotSupportedException();

    public override void Write(byte[] buffer, int offset, int count) => throw new NotSupportedException();

    protected override void Dispose(bool disposing)
    {
        if (disposing)
            limit.Dispose();
        base.Dispose(disposing);
    }

    /// <summary>One byte tells the length in units of 16; 0 means that the song is still the same.</summary>
    void ReadTitle()
    {
        var length = new byte[1];
        if (ReadContent(length) == 0 || length[0] == 0)
            return;
        var block = new byte[length[0] * 16];
        for (var filled = 0; filled < block.Length; )
        {
            var read = ReadContent(block.AsMemory(filled));
            if (read == 0)
                return;
            filled += read;
        }
        if (FindTitle(Decode(block)) is { } title)
            titleFound(title);
    }

    int ReadContent(Memory<byte> into)
    {
        limit.CancelAfter(patience);
        try
        {
            // The decoders are synchronous, and on a thread of their own.
            var read = content.ReadAsync(into, limit.Token).AsTask().GetAwaiter().GetResult();
            limit.CancelAfter(Timeout.Infinite);
            HasEnded = read == 0;
            return read;
        }
        catch (OperationCanceledException) when (!stop.IsCancellationRequested)
        {
            throw new IOException($"Nothing came for {patience.TotalSeconds} s");
        }
    }

    static string Decode(byte[] block)
    {
        var text = block.AsSpan().TrimEnd((byte)0);
        try
        {
            return strictUtf8.GetString(text);
        }
        catch (DecoderFallbackException)
        {
            return Encoding.Latin1.GetString(text);
        }
    }

    /// <summary>From "StreamTitle='…';StreamUrl='…';", where a title may hold apostrophes.</summary>
    static string? FindTitle(string text)
    {
        const string key = "StreamTitle='";
        var start = text.IndexOf(key, StringComparison.Ordinal);
        if (start < 0)
            return null;
        start += key.Length;
        var end = text.IndexOf("';", start, StringComparison.Ordinal);
        return end < 0 ? text[start..].TrimEnd('\'') : text[start..end];
    }
}
