using System.Buffers.Binary;
using System.Net.WebSockets;
using System.Text;
using System.Threading.Channels;
using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Features;

namespace Quorzel.LocalServer.Sockets;

/// <summary>
/// One player's voice. Texts say who comes and goes; each binary frame is a piece of sound, which everybody else in the
/// channel gets with the speaker's id before it.
/// </summary>
sealed class VoiceConnection(WebSocket socket, ServerState state, Voice voice, List<VoiceConnection> all)
{
    const int LongestPiece = 4000;

    /// <summary>Whoever is that slow to listen misses some of it.</summary>
    readonly Channel<(byte[] Content, WebSocketMessageType Type)> leaving = Channel.CreateBounded<(byte[], WebSocketMessageType)>(
        new BoundedChannelOptions(256) { FullMode = BoundedChannelFullMode.DropOldest }
    );

    long player;
    string channel = "";

    string Name => $"Player{player}";

    public async Task Serve(CancellationToken stop)
    {
        using var ending = CancellationTokenSource.CreateLinkedTokenSource(stop);
        var sending = Send(ending.Token);
        try
        {
            while (await Frames.Receive(socket, ending.Token) is { } frame)
                state.Run(() => Take(frame.Content, frame.IsText));
        }
        finally
        {
            state.Run(() =>
            {
                Leave();
                all.Remove(this);
            });
            await ending.CancelAsync();
            await sending;
        }
    }

    void Take(byte[] content, bool isText)
    {
        if (!isText)
            Pass(content);
        else if (Json.TryParse(Encoding.UTF8.GetString(content)) is JObject said)
        {
            if ((string?)said["login"] is { } login)
                LogIn(login);
            else if ((string?)said["join"] is { } join)
                Join(join);
            else if (said["leave"] is not null)
                Leave();
        }
    }

    void LogIn(string token)
    {
        if (player != 0 || voice.Take(token) is not { Channel: "" } taken)
        {
            Tell("refused", "login");
            return;
        }
        player = taken.Player;
        all.Add(this);
        Tell("logged_in", Name);
    }

    void Join(string token)
    {
        if (player == 0 || voice.Take(token) is not { Channel: not "" } taken || taken.Player != player)
        {
            Tell("refused", "join");
            return;
        }
        Leave();
        channel = taken.Channel;
        Push(new JObject { ["joined"] = channel, ["participants"] = new JArray(Others().Select(other => other.Name)) });
        foreach (var other in Others())
            other.Tell("added", Name);
    }

    void Leave()
    {
        if (channel == "")
            return;
        foreach (var other in Others())
            other.Tell("removed", Name);
        Tell("left", channel);
        channel = "";
    }

    void Pass(byte[] sound)
    {
        if (channel == "" || sound.Length > LongestPiece)
            return;
        var piece = new byte[sizeof(long) + sound.Length];
        BinaryPrimitives.WriteInt64LittleEndian(piece, player);
        sound.CopyTo(piece, sizeof(long));
        foreach (var other in Others())
            other.leaving.Writer.TryWrite((piece, WebSocketMessageType.Binary));
    }

    List<VoiceConnection> Others() => all.FindAll(other => other != this && other.channel == channel && other.player != player);

    void Tell(string what, string value) => Push(new() { [what] = value });

    void Push(JObject news) => leaving.Writer.TryWrite((Encoding.UTF8.GetBytes(news.Text()), WebSocketMessageType.Text));

    async Task Send(CancellationToken stop)
    {
        try
        {
            await foreach (var (content, type) in leaving.Reader.ReadAllAsync(stop))
                await socket.SendAsync(content, type, true, stop);
        }
        catch (Exception error) when (error is WebSocketException or OperationCanceledException or IOException)
        {
            // The receiving side notices too, and ends the connection.
        }
    }
}
