using System.Globalization;
using Quorzel.Models;
using static Quorzel.ChatEventsManager.EventName;

namespace Quorzel;

public abstract partial class ChatReducer
{
    public sealed partial class Reducer
    {
        static void ReduceChannel(ChatState chat, string channel, Action action)
        {
            switch (action.ActionType)
            {
                case ActionType.UpdateCount:
                    chat.chatCount[channel] = action.chatCount;
                    break;
                case ActionType.MoveToConv:
                    (chat.channelID, chat.chatCount[channel]) = (channel, action.chatCount);
                    break;
                case ActionType.UpdateChat when action.chatMessage is { } message:
                    Add(chat, channel, message);
                    break;
                case ActionType.ClearChat:
                    chat.chatMessages.Remove(channel);
                    Forget(chat, channel);
                    break;
                case ActionType.RemoveLastMessageKey:
                    Forget(chat, channel);
                    chat.chatMessages[channel] = [];
                    chat.blockHistoryRetreival[channel] = true;
                    break;
                case ActionType.UpdateOldChatHistory:
                    AddOlder(chat, channel, action.chatMessages ?? []);
                    break;
                case ActionType.UpdateNewChatHistory when action.chatMessages is [.., var oldest] page:
                    chat.chatMessages[channel] = [.. Recognise(Held(chat, channel), page), .. page];
                    chat.blockHistoryRetreival[channel] = chat.socketDisconnected[channel] = false;
                    chat.lastFetchedMessages[channel] = oldest.message_id;
                    break;
                case ActionType.UpdateLastMessages when action.lMsg is { } last:
                    UpdateLast(chat, channel, last);
                    break;
                case ActionType.MuteQuickChat:
                    chat.muteQuickChat[channel] = action.muteQuickChat;
                    break;
                case ActionType.ToggleMuteChannel:
                    chat.channelsMuted[channel] = !chat.channelsMuted.GetValueOrDefault(channel);
                    break;
                case ActionType.UpdateLastTypedMessage:
                    chat.lastTypedMessages[channel] = action.lastTypedMessage;
                    break;
                case ActionType.UpdateDeletedMessages:
                    MarkDeleted(chat, channel, action.deletedMessageIds ?? [], action.userLogin);
                    break;
                case ActionType.UpdateMessageID when Sent(chat, channel, action.pseudoMessageID) is { } sent:
                    (sent.message_id, sent.delivery_status) = (action.realMessageID, DeliveryStatus.DELIVERED);
                    ChatEventsManager.RaiseChange(UpdateChatMessageID, action.pseudoMessageID, sent);
                    break;
                case ActionType.UpdateDeliveryStatus when Sent(chat, channel, action.pseudoMessageID) is { } sent:
                    sent.delivery_status = action.deliveryStatus;
                    ChatEventsManager.RaiseChange(UpdateChatMessage, action.pseudoMessageID, sent);
                    break;
            }
        }

        /// <summary>Counts the player's own messages too; a conversation sets its count back when it closes.</summary>
        static void Add(ChatState chat, string channel, ChatMessage message)
        {
            var target = ChatHelper.GetChatTarget(channel);
            if (IsHeld(chat, channel, message.message_id))
                return;
            if (chat.chatMessages.TryGetValue(channel, out var known))
                known.Insert(0, message);
            else
                chat.chatMessages[channel] = [message];
            chat.lastMessages[channel] = new()
            {
                coplayer_id = target,
                author = message.user,
                content = message.content.LastOrDefault(),
                channel_id = channel,
                message_id = message.message_id,
                msg_timestamp = long.TryParse(message.date, CultureInfo.InvariantCulture, out var date) ? date : null,
                bubble_data = message.bubble_data,
                content_type = message.content_type,
            };
            chat.chatCount[channel] = chat.chatCount.GetValueOrDefault(channel) + 1;
        }

        static void AddOlder(ChatState chat, string channel, List<ChatMessage> page)
        {
            if (page is not [.., var oldest])
            {
                chat.blockHistoryRetreival[channel] = true;
                return;
            }
            if (chat.chatMessages.TryGetValue(channel, out var known))
                known.AddRange(page);
            else
                chat.chatMessages[channel] = page;
            chat.lastFetchedMessages[channel] = oldest.message_id;
        }

        static void Forget(ChatState chat, string channel)
        {
            chat.chatCount.Remove(channel);
            chat.lastMessages.Remove(channel);
            chat.lastFetchedMessages.Remove(channel);
        }

        /// <summary>The replies that quote a deleted message say so as well.</summary>
        static void MarkDeleted(ChatState chat, string channel, List<string> ids, string? by)
        {
            if (!chat.chatMessages.TryGetValue(channel, out var messages))
                return;
            foreach (var message in messages.FindAll(IsDeleted))
                Mark(message, message);
            foreach (var reply in messages.FindAll(message => IsDeleted(message.replied_to_message)))
                Mark(reply.replied_to_message!, reply);
            chat.selectedChatMessages = [];

            bool IsDeleted(ChatMessage? message) => message?.message_id is { } id && ids.Contains(id);

            void Mark(ChatMessage deleted, ChatMessage shown)
            {
                deleted.deleted_by = by;
                ChatEventsManager.RaiseChange(UpdateChatMessage, shown.message_id, shown);
            }
        }

        /// <summary>The message that the player has sent under that id.</summary>
        static ChatMessage? Sent(ChatState chat, string channel, string? pseudoId) =>
            pseudoId is null ? null : Held(chat, channel).Find(message => message.pseudo_id == pseudoId);
    }
}
