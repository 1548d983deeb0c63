namespace Quorzel.Engine;

/// <summary>A connection whose other end is played by hand.</summary>
public sealed class ScriptedSocket(SocketRequest request) : ISocket
{
    public SocketRequest Request => request;

    public SocketState State { get; private set; }
    public SocketHandshake Handshake { get; private set; } = SocketHandshake.Processing;
    public int HandshakeStatus { get; private set; }
    public TimeSpan Latency { get; init; }

    public List<string> Sent { get; } = [];

    public List<byte[]> SentBytes { get; } = [];

    public event Action? Opened;
    public event Action<string>? Received;
    public event Action<byte[]>? BytesReceived;
    public event Action<string>? Failed;
    public event Action<int, string>? Closed;

    public void Accept()
    {
        State = SocketState.Open;
        Handshake = SocketHandshake.Finished;
        HandshakeStatus = 101;
        Opened?.Invoke();
    }

    public void Refuse(string reason, int status = 0)
    {
        State = SocketState.Closed;
        Handshake = SocketHandshake.Error;
        HandshakeStatus = status;
        Failed?.Invoke(reason);
    }

    public void Push(string text) => Received?.Invoke(text);

    public void Push(byte[] bytes) => BytesReceived?.Invoke(bytes);

    public void Drop(int code = 1006, string reason = "")
    {
        State = SocketState.Closed;
        Closed?.Invoke(code, reason);
    }

    public void Send(string text)
    {
        if (State == SocketState.Open)
            Sent.Add(text);
    }

    public void Send(byte[] bytes)
    {
        if (State == SocketState.Open)
            SentBytes.Add(bytes);
    }

    public void Close()
    {
        if (State == SocketState.Open)
            Drop(1000);
        State = SocketState.Closed;
    }
}
