namespace Quorzel;

public static partial class ChatActions
{
    /// <summary>Into the conversation that is open.</summary>
    public static void SendEmote(string name)
    {
        if (UniduxWrapper.State.GetState<ChatState>().channelID is { Length: > 0 } open)
            SendMessage(name, ChatHelper.GetChatKey(open), ChatHelper.GetChatTarget(open), ChatMessageType.EMOTE);
    }

    /// <summary>From the pages below the field, which go. The emote is at hand from now on.</summary>
    public static void SendEmoteFromDeck(string name)
    {
        SendEmote(name);
        ChatEventsManager.GetEvent(ChatEventsManager.EventName.HideMediaDeck).Raise();
        EmotesHelper.AddToQuickReactEmotes(name);
    }
}
