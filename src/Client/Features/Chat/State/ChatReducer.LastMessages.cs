using System.Globalization;
using Quorzel.Models;

namespace Quorzel;

public abstract partial class ChatReducer
{
    public sealed partial class Reducer
    {
        const int Friend = 1;
        const long NoTarget = -1;

        static List<LastMessage> OfFriends(State state, List<LastMessage> messages)
        {
            var friends = state
                .GetState<FriendsState>()
                .Coplayers.Where(player => player.relation == Friend)
                .Select(player => player.Id)
                .ToHashSet();
            return messages.FindAll(message => message.coplayer_id is { } id && friends.Contains(id));
        }

        /// <summary>Takes over what is news; all of it, as long as fewer conversations are known than were sent.</summary>
        static void UpdateOneToOneChannelsLastMessages(State state, List<LastMessage> messages)
        {
            var chat = state.GetState<ChatState>();
            foreach (var message in messages)
            {
                if (message.channel_id is not { } channel)
                    continue;
                // Whoever is a friend again has a conversation that was forgotten.
                if (
                    chat.lastMessages.TryGetValue(channel, out var last)
                    && IsKnown(chat, channel)
                    && (last.message_id == message.message_id || IsMine(message))
                    && chat.lastMessages.Count >= messages.Count
                )
                    continue;
                Replace(chat, channel, message);
            }
        }

        static void UpdateLast(ChatState chat, string channel, LastMessage message)
        {
            var known = message.channel_id ?? channel;
            var isSame = !chat.lastMessages.TryGetValue(known, out var last) || last.message_id == message.message_id;
            if (IsKnown(chat, known) && (isSame || IsMine(message)))
                return;
            Replace(chat, channel, message);
            chat.channelsMuted[channel] = message.channel_muted;
        }

        /// <summary>
        /// All that is known of the channel from now on is this message, and what the player has sent meanwhile; its
        /// history can be fetched again. A message that is held already changes nothing.
        /// </summary>
        static void Replace(ChatState chat, string channel, LastMessage message)
        {
            if (IsHeld(chat, channel, message.message_id))
                return;
            chat.lastMessages[channel] = message;
            chat.lastFetchedMessages[channel] = message.message_id;
            chat.blockHistoryRetreival[channel] = false;
            chat.chatCount[channel] = message.unread_count;
            chat.chatMessages[channel] =
            [
                .. Held(chat, channel).Where(IsUnderWay),
                new(
                    message.msg_timestamp?.ToString(CultureInfo.InvariantCulture) ?? "",
                    message.content,
                    message.author,
                    ChatHelper.ResolveColorString(message.author?.active_custom_items),
                    message.coplayer_id ?? NoTarget,
                    message.content_type,
                    false,
                    message.message_id,
                    message.bubble_data,
                    message.replied_to_message,
                    message.deleted_by,
                    null
                ),
            ];
        }

        static bool IsKnown(ChatState chat, string channel) =>
            chat.lastFetchedMessages.ContainsKey(channel) || chat.chatMessages.ContainsKey(channel);

        static bool IsMine(LastMessage message) => message.author is { } author && author.id == SignedIn.User?.id;
    }
}
