namespace Quorzel.Engine;

public sealed record SocketRequest(Uri Address)
{
    public List<KeyValuePair<string, string>> Headers { get; init; } = [];

    public TimeSpan ConnectTimeout { get; init; } = TimeSpan.FromSeconds(10);

    public TimeSpan PingEvery { get; init; } = TimeSpan.FromSeconds(5);

    /// <summary>The connection counts as lost when nothing, not even the answer to a ping, has come for so long.</summary>
    public TimeSpan LongestSilence { get; init; } = TimeSpan.FromSeconds(15);
}

public enum SocketState
{
    Connecting,
    Open,
    Closing,
    Closed,
    Unknown,
}

/// <summary>How far the opening request has come.</summary>
public enum SocketHandshake
{
    Initial,
    Queued,
    Processing,
    Finished,
    Error,
    Aborted,
    ConnectionTimedOut,
    TimedOut,
}

/// <summary>
/// One connection of frames, which opens by itself and is never opened again. Its events come on the main
/// thread, never within the call that made it.
/// </summary>
public interface ISocket
{
    SocketState State { get; }

    SocketHandshake Handshake { get; }

    /// <summary>What the server answered to the opening request; 0 when no answer came.</summary>
    int HandshakeStatus { get; }

    /// <summary>How long the server took to answer the opening request.</summary>
    TimeSpan Latency { get; }

    event Action? Opened;

    event Action<string>? Received;

    event Action<byte[]>? BytesReceived;

    /// <summary>It could not be opened, and why.</summary>
    event Action<string>? Failed;

    /// <summary>It was open and has ended, by whichever side: the code, and the reason if one was given.</summary>
    event Action<int, string>? Closed;

    /// <summary>Frames leave in the order of these calls. One sent while the socket is not open is lost.</summary>
    void Send(string text);

    void Send(byte[] bytes);

    void Close();
}
