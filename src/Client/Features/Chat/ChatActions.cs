using Newtonsoft.Json.Linq;

namespace Quorzel;

/// <summary>What chats ask of the server. The answers come as commands.</summary>
public static partial class ChatActions
{
    public static void ClearUnreadCount(string currentConversation) => Call("mark_seen", currentConversation);

    public static void ClearLocalChatCount(string channelID) =>
        UniduxWrapper.Dispatch(ChatReducer.ActionCreator.UpdateChatCount(channelID, 0));

    /// <summary>Forgets the channel's messages on this device.</summary>
    public static void ClearChat(int chatType, long target) =>
        UniduxWrapper.Dispatch(ChatReducer.ActionCreator.ClearChat(ChatHelper.ResolveTargetChannel(chatType, target)));

    /// <summary>Empties the conversation for the player, and for nobody else.</summary>
    public static void ClearHistory(string channelID)
    {
        Call("clear_history", channelID);
        UniduxWrapper.Dispatch(ChatReducer.ActionCreator.RemoveLastMessageKey(channelID));
    }

    /// <summary>Here the channel's state is turned round, whatever the server is told.</summary>
    public static void ToggleMuteChannel(string channelID, bool mute)
    {
        Call("toggle_mute_channel", channelID, mute);
        UniduxWrapper.Dispatch(ChatReducer.ActionCreator.ToggleMuteChannel(channelID));
    }

    public static void DeleteMessages(string channelID, List<string> messageIDs)
    {
        Call("delete_messages", new JObject { ["channel_id"] = channelID, ["message_ids"] = new JArray(messageIDs) });
        UniduxWrapper.Dispatch(ChatReducer.ActionCreator.UpdateDeletedMessages(channelID, SignedIn.User?.login, messageIDs));
    }

    /// <summary>Asks for leave to upload a picture or a recording.</summary>
    public static void GenerateUploadMediaMessageUrl(string channelId, ChatMessageType mediaType) =>
        Call("generate_upload_media_message_url", new JObject { ["channel_id"] = channelId, ["content_type"] = names[mediaType] });

    static void Call(string name, params JToken?[] arguments) =>
        OurWebSocket.Instance?.Send("symposium", name, new(arguments.Select(argument => argument ?? JValue.CreateNull())));
}
