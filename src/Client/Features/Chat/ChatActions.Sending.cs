using Newtonsoft.Json.Linq;
using Quorzel.Models;

namespace Quorzel;

public static partial class ChatActions
{
    /// <summary>Seconds after which a message without an acknowledgement counts as lost.</summary>
    const double Patience = 10;

    /// <summary>As the server calls them.</summary>
    static readonly Dictionary<ChatMessageType, string> names = new()
    {
        [ChatMessageType.TEXT] = "text",
        [ChatMessageType.EMOTE] = "emote",
        [ChatMessageType.QUICK_CHAT] = "game-quick-chat",
        [ChatMessageType.GAME_EMOTE] = "game-emote",
        [ChatMessageType.IMAGE] = "image",
        [ChatMessageType.VOICE] = "voice",
    };

    /// <summary>Texts and emotes are seen at once, everything else when the server sends it.</summary>
    /// <param name="message">A text, the name of an emote, the id of a phrase or the key of what was uploaded.</param>
    /// <param name="to">What the channel leads to.</param>
    public static void SendMessage(
        string message,
        string chatKey,
        long to,
        ChatMessageType messageType,
        ChatMessage? repliedToMessage = null
    )
    {
        message = message.Trim();
        if (message == "")
            return;
        var pseudoId = Guid.NewGuid().ToString();
        if (messageType is ChatMessageType.TEXT or ChatMessageType.EMOTE)
            Show(message, chatKey, to, messageType, repliedToMessage, pseudoId);
        Send(
            ChatHelper.ResolveTargetChannel(ChatHelper.chatTypes[chatKey], to),
            message,
            messageType,
            pseudoId,
            repliedToMessage?.message_id
        );
    }

    /// <summary>Tries once more to send what has failed. The server knows it by its id, should the first have come through after all.</summary>
    public static void SendAgain(ChatMessage failed)
    {
        if (failed is not { delivery_status: DeliveryStatus.FAILED, pseudo_id: { } pseudoId, type: { } chatKey })
            return;
        var channel = ChatHelper.ResolveTargetChannel(ChatHelper.chatTypes[chatKey], failed.target);
        UniduxWrapper.Dispatch(ChatReducer.ActionCreator.UpdateDeliveryStatus(pseudoId, channel, DeliveryStatus.SENT));
        var emote = failed.bubble_data?.emote_data?.emote_name;
        Send(
            channel,
            emote ?? failed.Content() ?? "",
            emote is null ? ChatMessageType.TEXT : ChatMessageType.EMOTE,
            pseudoId,
            failed.replied_to_message?.message_id
        );
        Routines.Start(Doubt(channel, pseudoId));
    }

    static void Send(string channel, string message, ChatMessageType type, string pseudoId, string? repliedTo)
    {
        var call = new JObject
        {
            ["channel_id"] = channel,
            ["content"] = type is ChatMessageType.EMOTE or ChatMessageType.GAME_EMOTE ? Emote(message) : message,
            ["content_type"] = names[type],
            ["pseudo_message_id"] = pseudoId,
        };
        if (repliedTo is not null)
            call["replied_to_message_id"] = repliedTo;
        Call("send_message", call);
    }

    static JObject Emote(string name) =>
        new()
        {
            ["emote_data"] = new JObject { ["emote_name"] = name, ["emote_version"] = EmotesHelper.GetMiniEmote(name).item_version },
        };

    static void Show(string message, string chatKey, long to, ChatMessageType type, ChatMessage? repliedTo, string pseudoId)
    {
        var isEmote = type == ChatMessageType.EMOTE;
        var player = SignedIn.User;
        var copy = new ChatMessage(
            ChatSerializer.Now(),
            isEmote ? "" : message,
            chatKey,
            player,
            ChatHelper.ResolveColorString(player?.active_custom_items),
            to,
            names[type],
            true,
            "",
            isEmote ? new() { emote_data = new(message, 0) } : null,
            isEmote ? null : repliedTo,
            null,
            pseudoId
        );
        UpdateChat(chatKey, to, copy);
        Routines.Start(Doubt(ChatHelper.ResolveTargetChannel(ChatHelper.chatTypes[chatKey], to), pseudoId));
    }

    static IEnumerator<Wait> Doubt(string channel, string pseudoId)
    {
        yield return Wait.UnscaledSeconds(Patience);
        // After a lost connection the conversation may hold another copy of it.
        var sent = UniduxWrapper
            .State.GetState<ChatState>()
            .chatMessages.GetValueOrDefault(channel)
            ?.Find(message => message.pseudo_id == pseudoId);
        if (sent is { message_id: null or "" })
            UniduxWrapper.Dispatch(ChatReducer.ActionCreator.UpdateDeliveryStatus(pseudoId, channel, DeliveryStatus.FAILED));
    }
}
