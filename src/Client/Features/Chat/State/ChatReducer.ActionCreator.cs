using Quorzel.Models;

namespace Quorzel;

public abstract partial class ChatReducer
{
    /// <summary>Carries what its type needs; the rest keeps its default.</summary>
    public sealed class Action
    {
        public ActionType ActionType;
        public ChatMessage? NewMessage;
        public string? channelID;
        public ChatMessage? lastMessage;
        public int chatCount;
        public LastMessage? lMsg;
        public List<LastMessage>? lastMessages;
        public List<ChatMessage>? chatMessages;
        public ChatMessage? chatMessage;
        public Dictionary<string, bool>? channelsMuteStatus;
        public bool muteQuickChat;
        public List<string>? activeEmotes;
        public List<int>? activePhrases;
        public string? lastTypedMessage;
        public List<string>? deletedMessageIds;
        public string? userLogin;
        public string? realMessageID;

        /// <summary>The client's own id of a message that it has sent.</summary>
        public string? pseudoMessageID;
        public bool isDeleteModeActive;
        public DeliveryStatus deliveryStatus;
    }

    public static class ActionCreator
    {
        public static Action SetNewMessage(ChatMessage? NewMessage) =>
            new() { ActionType = ActionType.SetNewMessage, NewMessage = NewMessage };

        public static Action SetChannelID(string channelID) => new() { ActionType = ActionType.SetChannelID, channelID = channelID };

        public static Action UpdateChatCount(string channelID, int count) =>
            new()
            {
                ActionType = ActionType.UpdateCount,
                channelID = channelID,
                chatCount = count,
            };

        public static Action UpdateChat(string channelID, ChatMessage chatMessage) =>
            new()
            {
                ActionType = ActionType.UpdateChat,
                channelID = channelID,
                chatMessage = chatMessage,
            };

        public static Action ClearChat(string channelID) => new() { ActionType = ActionType.ClearChat, channelID = channelID };

        public static Action UpdateLastMessageDate(ChatMessage lastMessage) =>
            new() { ActionType = ActionType.UpdateLastMessageDate, lastMessage = lastMessage };

        public static Action MoveToConv(string channelID, int chatCount) =>
            new()
            {
                ActionType = ActionType.MoveToConv,
                channelID = channelID,
                chatCount = chatCount,
            };

        /// <param name="chatMessages">Older than all that is held, the oldest last.</param>
        public static Action UpdateOldChatHistory(List<ChatMessage> chatMessages, string channelID) =>
            new()
            {
                ActionType = ActionType.UpdateOldChatHistory,
                chatMessages = chatMessages,
                channelID = channelID,
            };

        public static Action UpdateNewChatHistory(List<ChatMessage> chatMessages, string channelID) =>
            new()
            {
                ActionType = ActionType.UpdateNewChatHistory,
                chatMessages = chatMessages,
                channelID = channelID,
            };

        public static Action UpdateSocketState() => new() { ActionType = ActionType.UpdateSocketState };

        public static Action UpdateFriendsLastMessages(List<LastMessage> lastMessages) =>
            new() { ActionType = ActionType.UpdateFriendsLastMessages, lastMessages = lastMessages };

        public static Action UpdateChatBotMessages(List<LastMessage> messages) =>
            new() { ActionType = ActionType.UpdateChatBotMessages, lastMessages = messages };

        public static Action UpdateLastMessages(LastMessage lMsg, string? channelID) =>
            new()
            {
                ActionType = ActionType.UpdateLastMessages,
                lMsg = lMsg,
                channelID = channelID,
            };

        public static Action MuteQuickChat(string channelID, bool muteQuickChat) =>
            new()
            {
                ActionType = ActionType.MuteQuickChat,
                channelID = channelID,
                muteQuickChat = muteQuickChat,
            };

        public static Action RemoveLastMessageKey(string channelID) =>
            new() { ActionType = ActionType.RemoveLastMessageKey, channelID = channelID };

        public static Action ClearReducer() => new() { ActionType = ActionType.ClearReducer };

        public static Action ToggleMuteChannel(string channelID) =>
            new() { ActionType = ActionType.ToggleMuteChannel, channelID = channelID };

        public static Action UpdateMuteStatus(Dictionary<string, bool> channelsMuteStatus) =>
            new() { ActionType = ActionType.UpdateMuteStatus, channelsMuteStatus = new(channelsMuteStatus) };

        public static Action UpdateCurrentActiveEmotes(List<string> activeEmotes) =>
            new() { ActionType = ActionType.UpdateCurrentActiveEmotes, activeEmotes = activeEmotes };

        public static Action UpdateCurrentActivePhrases(List<int> activePhrases) =>
            new() { ActionType = ActionType.UpdateCurrentActivePhrases, activePhrases = activePhrases };

        public static Action UpdateLastTypedMessage(string channelID, string lastTypedMessage) =>
            new()
            {
                ActionType = ActionType.UpdateLastTypedMessage,
                channelID = channelID,
                lastTypedMessage = lastTypedMessage,
            };

        public static Action RemoveLastChannel() => new() { ActionType = ActionType.RemoveLastChannel };

        public static Action ClearLastTypedMessages() => new() { ActionType = ActionType.ClearLastTypedMessages };

        public static Action SelectChatMessage(ChatMessage chatMessage) =>
            new() { ActionType = ActionType.SelectChatMessage, chatMessage = chatMessage };

        public static Action DeselectChatMessage(ChatMessage chatMessage) =>
            new() { ActionType = ActionType.DeselectChatMessage, chatMessage = chatMessage };

        public static Action UpdateDeletedMessages(string channelID, string? userLogin, List<string> deletedMessageIds) =>
            new()
            {
                ActionType = ActionType.UpdateDeletedMessages,
                channelID = channelID,
                userLogin = userLogin,
                deletedMessageIds = deletedMessageIds,
            };

        public static Action UpdateMessageID(string channelID, string pseudoMessageID, string realMessageID) =>
            new()
            {
                ActionType = ActionType.UpdateMessageID,
                channelID = channelID,
                pseudoMessageID = pseudoMessageID,
                realMessageID = realMessageID,
            };

        public static Action EnableDeleteMode(ChatMessage chatMessage) =>
            new()
            {
                ActionType = ActionType.EnableDeleteMode,
                isDeleteModeActive = true,
                chatMessage = chatMessage,
            };

        public static Action DisableDeleteMode() => new() { ActionType = ActionType.DisableDeleteMode };

        public static Action UpdateDeliveryStatus(string messageId, string channelId, DeliveryStatus deliveryStatus) =>
            new()
            {
                ActionType = ActionType.UpdateDeliveryStatus,
                pseudoMessageID = messageId,
                channelID = channelId,
                deliveryStatus = deliveryStatus,
            };

        public static Action SetCurrentPlayingAudioMessageId(string? messageId) =>
            new() { ActionType = ActionType.SetCurrentPlayingAudioMessageId, realMessageID = messageId };
    }
}
