using Quorzel.Models;

namespace Quorzel;

// A channel is known by its last message until somebody opens it. Then it fetches its history, a page at a time.
public static partial class ChatActions
{
    /// <summary>The channels that wait for a page, and the message before which it ends.</summary>
    static readonly PerRun<Dictionary<string, string?>> asked = new(() => []);

    public static void GetMUCLastMessage(string channelID) => Call("get_muc_last_message", channelID);

    /// <summary>Of all groups on display.</summary>
    public static void GetAllMucLastMessages()
    {
        var state = UniduxWrapper.State;
        Ask(ChatHelper.COMP_CHAT, state.GetState<CompetitionState>().CurrentCompetition?.id);
        Ask(ChatHelper.CLUB_CHAT, state.GetState<ClubsState>().currentGroup?.id);
        Ask(ChatHelper.GAME_CHAT, GameStore.GameID);

        static void Ask(int type, long? target)
        {
            if (target is { } id)
                GetMUCLastMessage(ChatHelper.ResolveTargetChannel(type, id));
        }
    }

    public static void GetCoplayersLastMsg() => Call("get_one_to_one_channels_last_messages");

    /// <summary>Asks for a page, unless the channel waits for one already or there is no connection.</summary>
    /// <param name="lastFetchedMessage">The page ends before it; none asks for the newest.</param>
    public static void FetchHistory(string chatKey, long uid, string? lastFetchedMessage)
    {
        var channel = ChatHelper.ResolveTargetChannel(ChatHelper.chatTypes[chatKey], uid);
        if (OurWebSocket.Instance is { IsOpen: true } && asked.Value.TryAdd(channel, lastFetchedMessage))
            Call("old_history", channel, lastFetchedMessage);
    }

    /// <param name="page">The newest first.</param>
    internal static void TakeHistory(string channel, List<ChatMessage> page)
    {
        var isNewest = asked.Value.Remove(channel, out var before) && before is null && page.Count > 0;
        UniduxWrapper.Dispatch(
            isNewest
                ? ChatReducer.ActionCreator.UpdateNewChatHistory(page, channel)
                : ChatReducer.ActionCreator.UpdateOldChatHistory(page, channel)
        );
    }

    /// <summary>Fetches what was written while there was no connection. Called whenever a conversation opens.</summary>
    public static void CatchUp(string channel)
    {
        if (UniduxWrapper.State.GetState<ChatState>().socketDisconnected.GetValueOrDefault(channel))
            FetchHistory(ChatHelper.GetChatKey(channel), ChatHelper.GetChatTarget(channel), null);
    }

    /// <summary>Answers to what the last connection was asked never come.</summary>
    public static void HandleSocketReconnection()
    {
        asked.Value.Clear();
        UniduxWrapper.Dispatch(ChatReducer.ActionCreator.UpdateSocketState());
        if (UniduxWrapper.State.GetState<ChatState>().channelID is { Length: > 0 } open)
            CatchUp(open);
    }
}
