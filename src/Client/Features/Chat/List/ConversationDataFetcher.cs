using Quorzel.Models;
using static Quorzel.ChatEventsManager.EventName;

namespace Quorzel.Shared.UI.Chat;

/// <summary>Keeps the messages on display as they are in the store, where they change in place.</summary>
sealed class ConversationDataFetcher : Component
{
    public required ConversationMessagesList List { get; init; }

    string channel = "";
    List<ChatMessage>? shown;
    int shownCount,
        readCount;

    /// <summary>Messages that came while the player was reading older ones.</summary>
    public int UnreadCount { get; private set; }

    public Signal UnreadChanged { get; } = new();

    protected override void WhenEnabled()
    {
        UniduxWrapper.Follow(this, state => state.GetState<ChatState>(), FetchAndRenderChat);
        Listen(ChatEventsManager.GetEvent<string?, ChatMessage>(UpdateChatMessage), (_, message) => RenderAgain(message));
        Listen(ChatEventsManager.GetEvent<string?, ChatMessage>(UpdateChatMessageID), (_, message) => Acknowledge(message));
        Listen(ChatEventsManager.GetEvent<string?>(PlayNextVoiceMessage), PlayNext);
        Listen(List.Moved, CountUnread);
    }

    protected override void WhenDisabled()
    {
        (channel, shown, readCount) = ("", null, 0);
        List.Data.Reset([]);
    }

    /// <summary>A message keeps it when the server acknowledges it.</summary>
    static string KeyOf(ChatMessage message) => (string.IsNullOrEmpty(message.pseudo_id) ? message.message_id : message.pseudo_id) ?? "";

    void FetchAndRenderChat(ChatState chat)
    {
        if (chat.channelID is not { Length: > 0 } open)
            return;
        var held = chat.chatMessages.GetValueOrDefault(open);
        // The store only ever adds to a list, or makes another.
        if (open != channel || held != shown || held?.Count != shownCount)
            Show(open, held);
        CountUnread();
    }

    void Show(string open, List<ChatMessage>? held)
    {
        var (isOpening, last) = (open != channel || List.Data.Count == 0, List.Data.LastOrDefault());
        if (open != channel)
        {
            (channel, readCount) = (open, 0);
            List.Data.Reset([]);
            ChatActions.CatchUp(open);
        }
        (shown, shownCount) = (held, held?.Count ?? 0);
        var messages = (held ?? []).FindAll(message => List.Parameters.GetPrefabFromMessageType(message) is not null);
        messages.Reverse();
        Take(messages);
        var newest = messages.LastOrDefault();
        if (newest is not null && (isOpening || (newest != last && newest.IsMyMessage() && newest.from_mux)))
            List.ScrollToEnd();
        if (newest != last)
            Play(newest);
        List.RenderHistory();
    }

    /// <summary>Nearly always messages come at one end. In a long conversation it is worth to know.</summary>
    void Take(List<ChatMessage> messages)
    {
        var (known, more) = (List.Data, messages.Count - List.Data.Count);
        if (more > 0 && messages.Skip(more).SequenceEqual(known))
            known.Insert(0, messages[..more]);
        else if (more > 0 && messages.Take(known.Count).SequenceEqual(known))
            known.Add(messages[^more..]);
        else
            known.Update(messages, KeyOf);
    }

    void RenderAgain(ChatMessage message)
    {
        for (var i = List.Data.Count - 1; i >= 0; i--)
        {
            if (List.Data[i] == message)
            {
                List.ChangeItems(i);
                return;
            }
        }
    }

    void Acknowledge(ChatMessage message)
    {
        RenderAgain(message);
        Play(message);
        if (
            !message.from_mux
            || !message.IsMyMessage()
            || !message.CanOpenOptionsMenu()
            || !StorageHelper.ES3_Load(StorageHelper.ShowNewChatOptionsOnboarding, true)
        )
            return;
        StorageHelper.ES3_Save(StorageHelper.ShowNewChatOptionsOnboarding, false);
        message.onboarding_event.Raise();
    }

    /// <summary>An emote moves once by itself, when others see it too.</summary>
    static void Play(ChatMessage? message)
    {
        if (message is { message_id.Length: > 0, bubble_data.emote_data: { } emote } && message.IsEmoteMessage())
            emote.playEmote.Raise();
    }

    void PlayNext(string? finished)
    {
        var next = List.Data.SkipWhile(message => message.GetID() != finished).ElementAtOrDefault(1);
        if (next is not null && next.IsVoiceMessage())
            ChatEventsManager.GetEvent<string?>(PlayVoiceMessageWithID).Raise(next.message_id);
    }

    void CountUnread()
    {
        var count = UniduxWrapper.State.GetState<ChatState>().chatCount.GetValueOrDefault(channel);
        var read = List.IsNearEnd ? count : Math.Min(readCount, count);
        // Not only when the conversation is closed: the window may be closed with it.
        if (read > readCount)
            ChatActions.ClearUnreadCount(channel);
        readCount = read;
        if (UnreadCount == count - readCount)
            return;
        UnreadCount = count - readCount;
        UnreadChanged.Raise();
    }
}
