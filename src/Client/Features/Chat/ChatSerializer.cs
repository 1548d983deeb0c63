using System.Globalization;
using Newtonsoft.Json.Linq;
using Quorzel.Models;
using Quorzel.Shared.UI.Chat;

namespace Quorzel;

/// <summary>Reads messages in the forms in which the server sends them. What lacks something cannot be read, and throws.</summary>
public static class ChatSerializer
{
    const int PartsOfHistory = 8;

    /// <summary>The client can show messages of that kind.</summary>
    public static bool IsDisplayable(string? contentType) =>
        contentType is not null && Enum.IsDefined(typeof(BaseChatMessage.ContentType), contentType);

    /// <summary>One that has just been sent, which tells no date.</summary>
    /// <param name="chatType">The channel's key.</param>
    public static ChatMessage DeserializeObjectChatMessage(JObject rawMessage, string chatType, long targetId) =>
        new(
            Now(),
            string.Join(',', Of(rawMessage, "content").Select(part => part.ToText())),
            chatType,
            Json.Read<User>(Of(rawMessage, "user")),
            Of(rawMessage, "color").ToText(),
            targetId,
            Of(rawMessage, "content_type").ToText(),
            true,
            Of(rawMessage, "uuid").ToText(),
            ReadBubble(Of(rawMessage, "bubble_data")),
            rawMessage["replied_to_message"] is JObject repliedTo ? DeserializeRepliedToMessage(repliedTo) : null,
            null,
            null
        );

    /// <summary>One of a page of history.</summary>
    public static ChatMessage DeserializeArrayChatMessage(JToken rawMessage, int chatType, long targetId)
    {
        var parts = (JArray)rawMessage;
        return parts.Count >= PartsOfHistory
            ? Read(parts[0], parts[1], parts[2], parts[3], parts[4], parts[5], parts[6], parts[7], chatType, targetId)
            : throw new FormatException("A message of the history lacks something");
    }

    /// <summary>One that another answers: without a date, and without what it answers itself.</summary>
    public static ChatMessage DeserializeRepliedToMessage(JObject repliedToMessage)
    {
        var channel = Of(repliedToMessage, "channel_id").ToText();
        return Read(
            repliedToMessage["content"],
            repliedToMessage["message_id"],
            repliedToMessage["author"],
            repliedToMessage["bubble_data"],
            null,
            null,
            repliedToMessage["deleted_by"],
            repliedToMessage["content_type"],
            ChatHelper.GetChatType(channel),
            ChatHelper.GetChatTarget(channel)
        );
    }

    /// <summary>The newest of a channel. One that this version cannot show says so.</summary>
    public static LastMessage DeserializeLastMessage(JToken lastMessage)
    {
        var record = (JObject)lastMessage.DeepClone();
        var (repliedTo, bubble, kind) = (record["replied_to_message"], record["bubble_data"], Of(record, "content_type").ToText());
        record["replied_to_message"] = record["bubble_data"] = null;
        var last = Json.Read<LastMessage>(record)!;
        last.replied_to_message = repliedTo is JObject message ? DeserializeRepliedToMessage(message) : null;
        (last.bubble_data, last.content_type) = IsDisplayable(kind)
            ? (ReadBubble(bubble), kind)
            : (new() { term = "last_messages.unsupported_version" }, "localized_text");
        return last;
    }

    /// <summary>The present as messages are dated.</summary>
    internal static string Now() => new DateTimeOffset(Time.UtcNow).ToUnixTimeSeconds().ToString(CultureInfo.InvariantCulture);

    static ChatMessage Read(
        JToken? content,
        JToken? id,
        JToken? author,
        JToken? bubble,
        JToken? date,
        JToken? repliedTo,
        JToken? deletedBy,
        JToken? contentType,
        int chatType,
        long target
    )
    {
        var user = Json.Read<User>(author);
        return new(
            date.ToText(),
            content.ToText(),
            ChatHelper.chatKeys[chatType],
            chatType == ChatHelper.FRIENDS_CHAT ? Known(user) : user,
            ChatHelper.ResolveColorString(user?.active_custom_items),
            target,
            contentType.ToText(),
            false,
            id.ToText(),
            ReadBubble(bubble),
            repliedTo is JObject message ? DeserializeRepliedToMessage(message) : null,
            (string?)deletedBy,
            null
        );
    }

    /// <summary>Friends as the client knows them; whoever is none any more as sent.</summary>
    static User? Known(User? author) =>
        author?.id == SignedIn.User?.id ? SignedIn.User : CoplayersHelper.GetCoplayer(author?.id ?? 0)?.ToUser() ?? author;

    /// <summary>Comes as an object, or as its text.</summary>
    static BubbleData? ReadBubble(JToken? data) =>
        data is JValue { Value: string text }
            ? text == ""
                ? null
                : Json.Read<BubbleData>(text)
            : Json.Read<BubbleData>(data);

    static JToken Of(JObject message, string key) => message[key] ?? throw new FormatException($"A message lacks its {key}");
}
