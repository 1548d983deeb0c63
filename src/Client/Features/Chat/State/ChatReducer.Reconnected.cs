using Quorzel.Models;

namespace Quorzel;

public abstract partial class ChatReducer
{
    public sealed partial class Reducer
    {
        static List<ChatMessage> Held(ChatState chat, string channel) => chat.chatMessages.GetValueOrDefault(channel) ?? [];

        static bool IsHeld(ChatState chat, string channel, string? id) =>
            !string.IsNullOrEmpty(id) && Held(chat, channel).Exists(message => message.message_id == id);

        /// <summary>The server has not acknowledged it.</summary>
        static bool IsUnderWay(ChatMessage message) => string.IsNullOrEmpty(message.message_id) && message.pseudo_id is not null;

        /// <summary>
        /// Gives the messages of a fresh page the ids by which their rows are known, and tells which of the player's own
        /// are still under way. An acknowledgement may have been lost with the connection: then the page has the message.
        /// </summary>
        static List<ChatMessage> Recognise(List<ChatMessage> held, List<ChatMessage> page)
        {
            var known = held.Where(message => !IsUnderWay(message))
                .DistinctBy(message => message.message_id)
                .ToDictionary(message => message.message_id ?? "");
            var strangers = new List<ChatMessage>();
            foreach (var message in page)
            {
                if (known.GetValueOrDefault(message.message_id ?? "") is { } same)
                    message.pseudo_id = same.pseudo_id;
                else if (message.IsMyMessage())
                    strangers.Add(message);
            }
            var underWay = held.FindAll(IsUnderWay);
            // The oldest first: whoever has sent one text twice has done so in this order.
            foreach (var sent in Enumerable.Reverse(underWay).ToList())
            {
                if (strangers.FindLast(message => IsSame(message, sent)) is not { } arrived)
                    continue;
                (arrived.pseudo_id, arrived.delivery_status) = (sent.pseudo_id, DeliveryStatus.DELIVERED);
                strangers.Remove(arrived);
                underWay.Remove(sent);
            }
            return underWay;
        }

        static bool IsSame(ChatMessage message, ChatMessage sent) =>
            message.content_type == sent.content_type
            && message.Content() == sent.Content()
            && message.bubble_data?.emote_data?.emote_name == sent.bubble_data?.emote_data?.emote_name;
    }
}
