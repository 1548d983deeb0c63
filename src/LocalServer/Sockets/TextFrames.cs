using System.Net.WebSockets;
using System.Text;

namespace Quorzel.LocalServer.Sockets;

static class TextFrames
{
    const int LongestFrame = 1 << 20;

    /// <summary>The next whole text, or null once the other side is gone.</summary>
    public static async Task<string?> Receive(WebSocket socket, CancellationToken cancel)
    {
        var buffer = new byte[4096];
        using var text = new MemoryStream();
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
                text.Write(buffer, 0, part.Count);
                if (text.Length > LongestFrame)
                {
                    await socket.CloseOutputAsync(WebSocketCloseStatus.MessageTooBig, null, cancel);
                    return null;
                }
                if (part.EndOfMessage) return Encoding.UTF8.GetString(text.GetBuffer(), 0, (int)text.Length);
            }
        }
        catch (Exception error) when (error is WebSocketException or OperationCanceledException or IOException)
        {
            return null;
        }
    }
}
