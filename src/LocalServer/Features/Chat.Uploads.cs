using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Http;
using Quorzel.LocalServer.Sockets;

namespace Quorzel.LocalServer.Features;

// Pictures and recordings: a player is given an address nobody can guess, puts the file there, and sends its key as a message.
sealed partial class Chat
{
    const int LargestUpload = 2_000_000;

    static readonly TimeSpan leaveLasts = TimeSpan.FromMinutes(5);

    void AddUploads(RouteTable requests)
    {
        requests.AddOpen("PUT", "chat_media/{}", request =>
        {
            if (
                UploadOf(request.PathValues[0]) is not { } upload
                || upload.Content.Length > 0
                || upload.Until < State.Time.GetUtcNow()
                || request.Bytes.Length is 0 or > LargestUpload
            )
                return ApiAnswer.NotFound;
            upload.Content = request.Bytes;
            Save(upload);
            return ApiAnswer.Ok(new JObject());
        });
        requests.AddOpen("GET", "chat_media/{}", request =>
            UploadOf(request.PathValues[0]) is { Content.Length: > 0 } upload
                ? new(200, upload.Content, upload.Kind == "voice" ? "audio/ogg" : "image/jpeg")
                : ApiAnswer.NotFound
        );
    }

    void GiveLeave(SocketCall call, string channel, JObject asked)
    {
        var kind = (string?)asked["content_type"];
        if (kind is not ("image" or "voice"))
            return;
        var key = Guid.NewGuid().ToString("N");
        var upload = FileOf<Upload>(key);
        (upload.Channel, upload.Kind, upload.Until) = (channel, kind, State.Time.GetUtcNow() + leaveLasts);
        Save(upload);
        call.Reply(
            "uploadMediaMessageUrl",
            new JObject
            {
                ["url"] = Address(key, call.Connection.Server),
                ["object_key"] = key,
                ["channel_id"] = channel,
                ["max_content_size"] = LargestUpload,
                ["content_type"] = kind,
                ["expires_at"] = upload.Until.ToUnixTimeSeconds(),
            }
        );
    }

    bool IsUploaded(string key, string channel, string kind) =>
        UploadOf(key) is { Content.Length: > 0 } upload && upload.Channel == channel && upload.Kind == kind;

    /// <summary>Anybody may name any key, also that of a conversation.</summary>
    Upload? UploadOf(string key) => Guid.TryParseExact(key, "N", out _) && FileOf<Upload>(key) is { Kind: not "" } upload ? upload : null;

    static JObject? BubbleOf(Message message, Uri server)
    {
        if (message.Upload == "")
            return message.Bubble is { } bubble ? WithWholeAddresses(bubble, server) : null;
        var file = new JObject { ["url"] = Address(message.Upload, server) };
        if (message.Kind == "image")
            file["thumb_url"] = file["url"];
        return new() { [message.Kind] = file };
    }

    /// <summary>What this server has itself is kept by its path, since players may reach the server by another address next time.</summary>
    static JObject WithWholeAddresses(JObject bubble, Uri server)
    {
        var whole = (JObject)bubble.DeepClone();
        foreach (
            var path in whole
                .Descendants()
                .OfType<JValue>()
                .Where(value =>
                    value.Value is string text
                    && (text.StartsWith("pictures/", StringComparison.Ordinal) || text.StartsWith("talk/", StringComparison.Ordinal))
                )
                .ToList()
        )
            path.Value = new Uri(server, (string)path.Value!).AbsoluteUri;
        return whole;
    }

    static string Address(string key, Uri server) => new Uri(server, "chat_media/" + key).AbsoluteUri;

    sealed class Upload
    {
        public string Channel { get; set; } = "";
        public string Kind { get; set; } = "";
        public DateTimeOffset Until { get; set; }
        public byte[] Content { get; set; } = [];
    }
}
