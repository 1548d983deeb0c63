/*
 * Runs one WebSocket connection from the constructor to its end. Live leads it: Open connects,
 * then Write empties the queue of outgoing frames while Read raises an event for each frame that
 * comes, and when Read returns the writer is finished and Closed is raised. Send only queues, and
 * Close only shuts the queue or stops the connecting, so neither blocks. State, isClosing and the
 * queue tie these together, and they are changed on the main thread, which is why only Write
 * leaves it with ConfigureAwait(false).
 */
using System.Diagnostics;
using System.Net.WebSockets;
using System.Text;
using System.Threading.Channels;

namespace Quorzel.Engine;

/// <summary>A socket of the real network. Other threads connect it and write its frames; all else happens on the main one.</summary>
sealed class NetworkSocket : ISocket
{
    const int LostWithoutWord = 1006;

    /// <summary>Of a frame. Longer ones are left out.</summary>
    const int MostBytes = 4 * 1024 * 1024;

    static readonly TimeSpan farewell = TimeSpan.FromSeconds(2);

    readonly ClientWebSocket socket = new();
    readonly Channel<(byte[] Content, WebSocketMessageType Type)> outgoing = Channel.CreateUnbounded<(byte[], WebSocketMessageType)>(
        new() { SingleReader = true }
    );
    /// <summary>
    /// Cancels connecting and reading. Writes do not take its token, so queued frames are not cut
    /// off by it.
    /// </summary>
    readonly CancellationTokenSource ending = new();
    bool isClosing;

    public NetworkSocket(SocketRequest request)
    {
        var options = socket.Options;
        options.CollectHttpResponseDetails = true;
        options.KeepAliveInterval = request.PingEvery;
        // Counted from a ping, which follows the last frame after the time between two of them.
        var patience = request.LongestSilence - request.PingEvery;
        // With the defaults 15 - 5 leaves 10 seconds. If the silence is no longer than the ping
        // interval, the difference would be zero or less, so the whole silence is taken instead.
        options.KeepAliveTimeout = patience > TimeSpan.Zero ? patience : request.LongestSilence;
        foreach (var (name, value) in request.Headers)
            options.SetRequestHeader(name, value);
        Live(request).Forget();
    }

    public SocketState State { get; private set; }
    public SocketHandshake Handshake { get; private set; } = SocketHandshake.Processing;
    public TimeSpan Latency { get; private set; }
    public int HandshakeStatus => (int)socket.HttpStatusCode;

    public event Action? Opened;
    public event Action<string>? Received;
    public event Action<byte[]>? BytesReceived;
    public event Action<string>? Failed;
    public event Action<int, string>? Closed;

    public void Send(string text) => Send(Encoding.UTF8.GetBytes(text), WebSocketMessageType.Text);

    public void Send(byte[] bytes) => Send(bytes, WebSocketMessageType.Binary);

    public void Close()
    {
        if (isClosing || State == SocketState.Closed)
            return;
        // Set before anything is cancelled, because Open and Read look at it to tell a wanted end
        // from a failure.
        isClosing = true;
        if (State == SocketState.Open)
            State = SocketState.Closing;
        else
            ending.Cancel();
        // The writer says farewell once everything is sent.
        outgoing.Writer.TryComplete();
    }

    void Send(byte[] content, WebSocketMessageType type)
    {
        // While the state is Open the queue has no bound and the write succeeds at once; in any
        // other state the frame is dropped.
        if (State == SocketState.Open)
            outgoing.Writer.TryWrite((content, type));
    }

    async Task Live(SocketRequest request)
    {
        if (await Open(request))
        {
            var writing = Write();
            // Raised before the first read, so no frame is reported ahead of Opened. Frames sent
            // by its listeners are already accepted.
            Guard.Raise(Opened);
            var (code, reason) = await Read();
            // The order matters: the state stops new frames, completing the queue lets Write
            // finish, and waiting for it keeps the socket and the token source from being disposed
            // while Write still uses them. Closed comes after that.
            State = SocketState.Closed;
            outgoing.Writer.TryComplete();
            await writing;
            Guard.Raise(Closed, code, reason);
        }
        socket.Dispose();
        ending.Dispose();
    }

    async Task<bool> Open(SocketRequest request)
    {
        using var limit = CancellationTokenSource.CreateLinkedTokenSource(ending.Token);
        limit.CancelAfter(request.ConnectTimeout);
        try
        {
            var asked = 0L;
            using var handler = new SocketsHttpHandler
            {
                PlaintextStreamFilter = (connection, _) =>
                {
                    // Taken when the connection stands and the request is about to go out, so
                    // Latency leaves out name lookup and connecting.
                    asked = Stopwatch.GetTimestamp();
                    return new(connection.PlaintextStream);
                },
            };
            using var client = new HttpMessageInvoker(handler);
            // At once, however long the main thread draws its frame.
            var connecting = Task.Run(() => socket.ConnectAsync(request.Address, client, limit.Token));
            // Nobody listens yet.
            await Task.Yield();
            await connecting;
            Latency = Stopwatch.GetElapsedTime(asked);
            Handshake = SocketHandshake.Finished;
            // Close may have been called after the connection was made but before this line ran;
            // the state must then not become Open again.
            State = isClosing ? SocketState.Closing : SocketState.Open;
            return true;
        }
        catch (Exception exception) when (exception is WebSocketException or OperationCanceledException)
        {
            State = SocketState.Closed;
            // isClosing is asked first, because Close cancels the source that limit is linked to,
            // and limit would then look as if time had run out.
            Handshake =
                isClosing ? SocketHandshake.Aborted
                : limit.IsCancellationRequested ? SocketHandshake.ConnectionTimedOut
                : SocketHandshake.Error;
            if (!isClosing)
                Guard.Raise(Failed, (exception.InnerException ?? exception).Message);
            return false;
        }
    }

    async Task<(int Code, string Reason)> Read()
    {
        var buffer = new byte[16 * 1024];
        using var frame = new MemoryStream();
        var length = 0L;
        try
        {
            while (true)
            {
                var part = await socket.ReceiveAsync(buffer.AsMemory(), ending.Token);
                if (part.MessageType == WebSocketMessageType.Close)
                    return ((int?)socket.CloseStatus ?? LostWithoutWord, socket.CloseStatusDescription ?? "");
                length += part.Count;
                // Beyond the limit the bytes are only counted, but reading goes on to the end of
                // the message so that the next one starts at its own first byte. A frame of
                // exactly 4 MiB still passes; one byte more does not.
                if (length <= MostBytes)
                    frame.Write(buffer, 0, part.Count);
                if (!part.EndOfMessage)
                    continue;
                // Noted before the length is reset for the next frame.
                var isWhole = length <= MostBytes;
                length = 0;
                var content = frame.ToArray();
                frame.SetLength(0);
                if (!isWhole)
                    Log.Warning("A frame was too long and is left out");
                else if (isClosing)
                    continue;
                else if (part.MessageType == WebSocketMessageType.Text)
                    Guard.Raise(Received, Encoding.UTF8.GetString(content));
                else
                    Guard.Raise(BytesReceived, content);
            }
        }
        catch (Exception exception) when (exception is WebSocketException or OperationCanceledException)
        {
            // No close frame came, so the code is 1006; after our own Close the reason stays
            // empty, as the cancellation was expected.
            return (LostWithoutWord, isClosing ? "" : exception.Message);
        }
    }

    async Task Write()
    {
        try
        {
            // The loop ends when the queue is completed and empty, so everything sent before Close
            // leaves ahead of the close frame.
            await foreach (var (content, type) in outgoing.Reader.ReadAllAsync().ConfigureAwait(false))
                await socket.SendAsync(content.AsMemory(), type, endOfMessage: true, CancellationToken.None).ConfigureAwait(false);
            // CloseReceived means the server closed first and still awaits our close frame.
            // CloseOutputAsync only sends; CloseAsync would also receive, which is the work of
            // Read.
            if (socket.State is WebSocketState.Open or WebSocketState.CloseReceived)
                await socket.CloseOutputAsync(WebSocketCloseStatus.NormalClosure, "", CancellationToken.None).ConfigureAwait(false);
            // Whoever does not answer it is left after a while.
            ending.CancelAfter(farewell);
        }
        catch (Exception exception) when (exception is WebSocketException or ObjectDisposedException)
        {
            // The reader meets the same end, and tells.
        }
    }
}
