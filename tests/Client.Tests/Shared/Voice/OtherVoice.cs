/*
 * Speaks the voice server's protocol over a bare web socket, so that a test can have a second
 * person in a channel. Join connects, logs in and joins, with tokens that the TestClient fetches
 * over HTTP, and has to finish before Hum, Hear or Leave. Text frames carry JSON, binary frames
 * carry Opus sound.
 */
using System.Net.WebSockets;
using System.Text;
using Concentus;
using Concentus.Enums;
using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Tests;

namespace Quorzel.Client.Tests.Voice;

/// <summary>Somebody else who talks and listens, without a client.</summary>
sealed class OtherVoice(Uri server, TestClient player) : IDisposable
{
    readonly ClientWebSocket socket = new();

    public async Task Join(string channel)
    {
        // ClientWebSocket wants a ws address, so the scheme is replaced while host and port stay.
        await socket.ConnectAsync(new UriBuilder(new Uri(server, "voice")) { Scheme = "ws" }.Uri, CancellationToken.None);
        await Say(new() { ["login"] = await Token("login", "") });
        await Say(new() { ["join"] = await Token("join", channel) });
        // Frames that come before the answer, such as the one to the login, are read and dropped.
        while (!Encoding.UTF8.GetString((await Receive()).Content).Contains("joined", StringComparison.Ordinal)) { }
    }

    /// <summary>
    /// An answer without a token becomes an empty string, which tests read as a refusal.
    /// </summary>
    public async Task<string> Token(string action, string channel) =>
        (string?)
            JObject.Parse(
                (await player.Send("GET", $"/en/api/v4/main/generate_voice_chat_token?vxa_action={action}&channel_uri={channel}")).Text
            )["token"]
        ?? "";

    public Task Leave() => Say(new() { ["leave"] = "" });

    /// <summary>A fiftieth of a second of a tone.</summary>
    public async Task Hum()
    {
        using var encoder = OpusCodecFactory.CreateEncoder(VoiceCodec.Rate, 1, OpusApplication.OPUS_APPLICATION_VOIP);
        // The tone peaks at about 0.5, well above the 0.2 that Hear takes for silence.
        var (samples, bytes) = (Enumerable.Range(0, VoiceCodec.Piece).Select(i => 0.5f * MathF.Sin(i * 0.2f)).ToArray(), new byte[1000]);
        await socket.SendAsync(
            bytes.AsMemory(0, encoder.Encode(samples, VoiceCodec.Piece, bytes, bytes.Length)),
            WebSocketMessageType.Binary,
            true,
            CancellationToken.None
        );
    }

    /// <summary>The next piece of sound that is not silence.</summary>
    /// <returns>Who has made it.</returns>
    public async Task<long> Hear()
    {
        // One decoder serves the whole wait, because Opus carries state from one packet to the
        // next.
        using var decoder = OpusCodecFactory.CreateDecoder(VoiceCodec.Rate, 1);
        while (true)
        {
            var (content, isText) = await Receive();
            if (isText)
                continue;
            var samples = new float[VoiceCodec.LongestPiece];
            // The first eight bytes are the speaker's id as a long; the Opus packet starts after
            // them.
            var count = decoder.Decode(content.AsSpan(sizeof(long)), samples, samples.Length);
            if (samples.Take(count).Max() > 0.2f)
                return BitConverter.ToInt64(content);
        }
    }

    public void Dispose() => socket.Dispose();

    Task Say(JObject what) =>
        socket.SendAsync(Encoding.UTF8.GetBytes(what.ToString()), WebSocketMessageType.Text, true, CancellationToken.None);

    async Task<(byte[] Content, bool IsText)> Receive()
    {
        // The patience is counted anew for each frame, and a mute server ends the call with a
        // cancellation. A message has to fit into 8192 bytes to come whole.
        using var patience = new CancellationTokenSource(TestClient.Patience);
        var buffer = new byte[8192];
        var frame = await socket.ReceiveAsync(buffer, patience.Token);
        return (buffer[..frame.Count], frame.MessageType == WebSocketMessageType.Text);
    }
}
