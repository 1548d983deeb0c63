using System.Net.WebSockets;
using System.Text;

namespace Quorzel.LocalServer.Sockets;

static class Frames
{
    const int LongestFrame = 1 << 20;

    /// <summary>The next whole text, or null once the other side is gone.</summary>
    public static async Task<string?> ReceiveText(WebSocket socket, CancellationToken cancel) =>
        await Receive(socket, cancel) is { } frame ? Encoding.UTF8.GetString(frame.Content) : null;

    /// <summary>The next whole frame, or null once the other side is gone.</summary>
    public static async Task<(byte[] Content, bool IsText)?> Receive(WebSocket socket, CancellationToken cancel)
    {
        var buffer = new byte[4096];
        using var content = new MemoryStream();
        try
        {
            while (true)
            {
                var part = await socket.ReceiveAsync(buffer.AsMemory(), cancel);
                if (part.MessageType == WebSocketMessageType.Close)
                {
                    await socket.CloseOutputAsync(WebSocketCloseStatus.NormalClosure, null, cancel);
                    return null;
                }
                content.Write(buffer, 0, part.Count);
                if (content.Length > LongestFrame)
                {
                    await socket.CloseOutputAsync(WebSocketCloseStatus.MessageTooBig, null, cancel);
                    return null;
                }
                if (part.EndOfMessage)
                    return (content.ToArray(), part.MessageType == WebSocketMessageType.Text);
            }
        }
        catch (Exception error) when (error is WebSocketException or OperationCanceledException or IOException)
        {
            return null;
        }
    }
}
