using Quorzel.Models;

[assembly: AtLoad<Quorzel.ChatReducer>]

namespace Quorzel;

/// <summary>Takes untyped actions, but for the leave to upload, which comes as a typed one.</summary>
public abstract partial class ChatReducer : IAtLoad
{
    public const string name = "Chat";

    public enum ActionType
    {
        SetNewMessage,
        SetChannelID,
        UpdateCount,
        UpdateChat,
        ClearChat,
        UpdateLastMessageDate,
        MoveToConv,
        UpdateOldChatHistory,
        UpdateNewChatHistory,
        UpdateSocketState,
        UpdateFriendsLastMessages,
        UpdateChatBotMessages,
        UpdateLastMessages,
        MuteQuickChat,
        RemoveLastMessageKey,
        ClearReducer,
        ToggleMuteChannel,
        UpdateMuteStatus,
        UpdateCurrentActiveEmotes,
        UpdateCurrentActivePhrases,
        UpdateLastTypedMessage,
        RemoveLastChannel,
        ClearLastTypedMessages,
        SelectChatMessage,
        DeselectChatMessage,
        UpdateDeletedMessages,
        UpdateMessageID,
        EnableDeleteMode,
        DisableDeleteMode,
        SetMediaMessageMetadata,
        UpdateDeliveryStatus,
        SetCurrentPlayingAudioMessageId,
    }

    /// <param name="useTakeUntilDisable">Makes no difference: a conversation goes on listening while it is hidden.</param>
    public static void On(Component component, SubCallback callback, bool useTakeUntilDisable = false) =>
        UniduxWrapper.Subscribe(component, [name], callback);

    public static void RegisterReducer()
    {
        UniduxWrapper.RegisterReducer(new Reducer());
        UniduxWrapper.RegisterReducer(new ReducerEnhanced());
    }

    static void IAtLoad.AtLoad() => RegisterReducer();

    public sealed partial class Reducer : ReducerBase<State, Action>
    {
        public override State Reduce(State state, Action action)
        {
            var chat = state.GetState<ChatState>();
            switch (action.ActionType)
            {
                case ActionType.SetNewMessage:
                    chat.NewMessage = action.NewMessage;
                    break;
                case ActionType.SetChannelID:
                    chat.channelID = action.channelID;
                    break;
                case ActionType.RemoveLastChannel:
                    chat.channelID = "";
                    break;
                case ActionType.UpdateLastMessageDate when action.lastMessage is { } message:
                    (chat.lastDate, chat.lastMessageContent) = (message.date, [.. message.content]);
                    break;
                case ActionType.UpdateMuteStatus:
                    chat.channelsMuted = new(action.channelsMuteStatus ?? []);
                    break;
                case ActionType.UpdateCurrentActiveEmotes:
                    chat.currentActiveEmotesNames = action.activeEmotes ?? [];
                    break;
                case ActionType.UpdateCurrentActivePhrases:
                    chat.currentActivePhrases = action.activePhrases ?? [];
                    break;
                case ActionType.ClearLastTypedMessages:
                    chat.lastTypedMessages = [];
                    break;
                case ActionType.SelectChatMessage:
                    Select(chat, action.chatMessage);
                    break;
                case ActionType.DeselectChatMessage when action.chatMessage?.message_id is { } id:
                    chat.selectedChatMessages.Remove(id);
                    break;
                case ActionType.EnableDeleteMode:
                    chat.isDeleteModeActive = true;
                    Select(chat, action.chatMessage);
                    break;
                case ActionType.DisableDeleteMode:
                    (chat.isDeleteModeActive, chat.selectedChatMessages) = (false, []);
                    break;
                case ActionType.SetCurrentPlayingAudioMessageId:
                    chat.currentPlayingAudioMessageId = action.realMessageID;
                    break;
                case ActionType.UpdateSocketState:
                    chat.socketDisconnected = chat.chatMessages.Keys.ToDictionary(channel => channel, _ => true);
                    break;
                case ActionType.UpdateFriendsLastMessages:
                    UpdateOneToOneChannelsLastMessages(state, OfFriends(state, action.lastMessages ?? []));
                    break;
                case ActionType.UpdateChatBotMessages:
                    UpdateOneToOneChannelsLastMessages(state, action.lastMessages ?? []);
                    break;
                case ActionType.ClearReducer:
                    ForgetMessages(chat);
                    break;
                default:
                    if (action.channelID is { } channel)
                        ReduceChannel(chat, channel, action);
                    break;
            }
            return state;
        }

        static void Select(ChatState chat, ChatMessage? message)
        {
            if (message?.message_id is { } id)
                chat.selectedChatMessages[id] = message;
        }

        static void ForgetMessages(ChatState chat)
        {
            chat.lastFetchedMessages = [];
            chat.socketDisconnected = [];
            chat.blockHistoryRetreival = [];
            chat.chatMessages = [];
            chat.lastMessages = [];
            chat.chatCount = [];
        }
    }

    public sealed class ReducerEnhanced : TypedReducer<ActionType>
    {
        protected override void Apply(State state, ActionType type, object? payload)
        {
            if (type == ActionType.SetMediaMessageMetadata)
                state.GetState<ChatState>().mediaMessageMetadata = payload as MediaMessageMetadata;
        }
    }
}
