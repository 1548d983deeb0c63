/*
 * Turns the server's chat commands into changes of the client's state. AtLoad registers a handler
 * for each command name; the handler picks its values out of the frame, lets ChatSerializer read
 * whole messages, and passes the result to ChatActions or the chat reducer. Leave to upload also
 * raises an event for the screen, and a failed upload shows a popup. Leaving a game clears its
 * chat, and an opened socket asks for the last messages anew.
 */
using Newtonsoft.Json.Linq;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;

[assembly: AtLoad<Quorzel.ChatCommands>]

namespace Quorzel;

/// <summary>What the server tells of conversations.</summary>
abstract class ChatCommands : IAtLoad
{
    public static void AtLoad()
    {
        // The arguments start at frame[1]. Here and in updateChat that is the channel, with the
        // content in frame[2].
        MuxReceiver.Handle("history", frame => TakeHistory(frame[1].ToText(), (JArray)frame[2]["messages"]!));
        MuxReceiver.Handle("updateChat", frame => TakeMessage(frame[1].ToText(), (JObject)frame[2]));
        MuxReceiver.Handle("oneToOneChannelsLastMessages", frame => TakeLastMessages(frame[1]));
        MuxReceiver.Handle("updateMucLastMsg", frame => TakeLastMessage(frame[1]));
        // Only the local count is set to 0. ClearUnreadCount would send "mark_seen" back to the
        // server that has just told of it.
        MuxReceiver.Handle("channelSeen", frame => ChatActions.ClearLocalChatCount(frame[1].ToText()));
        // A channel may stand in the list only once, since ToDictionary throws on a repeated key.
        MuxReceiver.Handle("mutedChannels", frame =>
            UniduxWrapper.Dispatch(
                ChatReducer.ActionCreator.UpdateMuteStatus(
                    frame[1].ToDictionary(channel => (string)channel["channel_id"]!, channel => (bool)channel["mute_active"]!)
                )
            )
        );
        MuxReceiver.Handle("deleteMessage", frame =>
            UniduxWrapper.Dispatch(
                ChatReducer.ActionCreator.UpdateDeletedMessages(
                    (string)frame[1]["channel_id"]!,
                    (string?)frame[1]["deleted_by"],
                    [.. frame[1]["message_ids"]!.Select(id => id.ToText())]
                )
            )
        );
        MuxReceiver.Handle("sentChatAcknowledgment", frame =>
            Acknowledge((string)frame[1]["channel_id"]!, frame[1]["acknowledged_message"]!)
        );
        MuxReceiver.Handle("uploadMediaMessageUrl", frame => TakeLeave(frame[1]));
        MuxReceiver.Handle("mediaMessageSendingFailed", frame => TellFailure(frame[1]));
        // What was said at a table stays there.
        GameStore.OnLeaveGame.Add(ClearChat);
        GameStore.OnKicked.Add(ClearChat);
        // Runs whenever the socket opens, not just once at load.
        OurWebSocket.OnSocketOpen.Add(() =>
        {
            ChatActions.GetAllMucLastMessages();
            ChatActions.HandleSocketReconnection();
        });
    }

    static void ClearChat(long gameId) => ChatActions.ClearChat(ChatHelper.GAME_CHAT, gameId);

    static void TakeHistory(string channel, JArray messages)
    {
        // For "k_5" these are CLUB_CHAT and 5. An unknown key or a missing number throws before
        // any message is read.
        var (type, target) = (ChatHelper.GetChatType(channel), ChatHelper.GetChatTarget(channel));
        ChatActions.TakeHistory(
            channel,
            [
                .. messages
                    .Where(message => ChatSerializer.IsDisplayable(message[7].ToText()))
                    .Select(message => ChatSerializer.DeserializeArrayChatMessage(message, type, target)),
            ]
        );
    }

    /// <summary>
    /// Takes the channel's key, such as "k_", where the history takes the type's number, because
    /// UpdateChat and the object form work with keys.
    /// </summary>
    static void TakeMessage(string channel, JObject message)
    {
        if (!ChatSerializer.IsDisplayable((string)message["content_type"]!))
            return;
        var (key, target) = (ChatHelper.GetChatKey(channel), ChatHelper.GetChatTarget(channel));
        ChatActions.UpdateChat(key, target, ChatSerializer.DeserializeObjectChatMessage(message, key, target));
    }

    static void TakeLastMessages(JToken messages)
    {
        // For player 12 this is "b_12".
        var bot = ChatHelper.GetChatBotChannelID(SignedIn.User?.id ?? 0);
        // A lookup gives an empty sequence for a key it lacks, so both halves can be asked for
        // even if all messages fall on one side.
        var ofBot = messages.Select(ChatSerializer.DeserializeLastMessage).ToLookup(message => message.channel_id == bot);
        if (ofBot[false].Any())
            UniduxWrapper.Dispatch(ChatReducer.ActionCreator.UpdateFriendsLastMessages([.. ofBot[false]]));
        // The bot's messages are dropped unless its setting is on.
        if (ofBot[true].Any() && SignedIn.Settings is { chat_bot: true })
            UniduxWrapper.Dispatch(ChatReducer.ActionCreator.UpdateChatBotMessages([.. ofBot[true]]));
    }

    static void TakeLastMessage(JToken record)
    {
        var message = ChatSerializer.DeserializeLastMessage(record);
        // Without text, deleter or bubble there is nothing for a list to show, and the earlier
        // message stays. A kind that the client cannot show still passes, because the serializer
        // has given it a bubble with a term.
        if (string.IsNullOrEmpty(message.content) && string.IsNullOrEmpty(message.deleted_by) && message.bubble_data is null)
            return;
        UniduxWrapper.Dispatch(ChatReducer.ActionCreator.UpdateLastMessages(message, message.channel_id));
    }

    /// <summary>
    /// Joins the id that the client made up to the server's own. ChatActions.Doubt looks for an
    /// empty message_id after 10 seconds, so an acknowledgement within that time keeps the message
    /// from being marked as failed.
    /// </summary>
    static void Acknowledge(string channel, JToken message) =>
        UniduxWrapper.Dispatch(
            ChatReducer.ActionCreator.UpdateMessageID(channel, (string)message["pseudo_message_id"]!, (string)message["real_message_id"]!)
        );

    static void TakeLeave(JToken leave)
    {
        // Leave that runs out at this very moment counts as expired and is dropped without a word.
        if (TimeAgo.AddSecondsAndConvertFromUnixTimestamp((long)leave["expires_at"]!) <= Time.UtcNow)
            return;
        var upload = Json.Read<MediaMessageMetadata>(leave)!;
        // Stored before the event is raised, so that listeners already find it in the state.
        UniduxWrapper.Dispatch(ChatReducer.ActionType.SetMediaMessageMetadata, upload);
        // These are the server's words from ChatActions.names. Leave for another kind is stored
        // but raises nothing.
        if (upload.content_type == "voice")
            ChatEventsManager.GetEvent<string?>(ChatEventsManager.EventName.EnableAudioSending).Raise(upload.channel_id);
        else if (upload.content_type == "image")
            ChatEventsManager
                .GetEvent<string?, int>(ChatEventsManager.EventName.OpenMediaGallery)
                .Raise(upload.channel_id, upload.max_content_size);
    }

    static void TellFailure(JToken failed)
    {
        // Both keys must be there, though their values are not used.
        if (failed["pseudo_message_id"] is not null && failed["channel_id"] is not null)
            PopupsScheduler.Show(
                new BasePopup("chat_media_sending_failed") { Header = I18n.T("error"), Message = I18n.T("chat.media_sending_failed") }
            );
    }
}
