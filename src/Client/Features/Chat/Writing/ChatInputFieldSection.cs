using Quorzel.Interface;
using Quorzel.Models;
using static Quorzel.ChatEventsManager.EventName;

namespace Quorzel.Shared.UI.Chat;

/// <summary>Writes into the open conversation.</summary>
sealed partial class ChatInputFieldSection : Component
{
    public required TextField Field { get; init; }
    public required IconButton Send { get; init; }

    string conversation = "";
    ChatMessage? messageToReplyTo;

    protected override void WhenEnabled()
    {
        Send.Component.OnClickWithNoThrottle(SendChat);
        Listen(Field.Submitted, _ => SendChat());
        UniduxWrapper.Follow(this, state => state.GetState<ChatState>().channelID, Open);
    }

    protected override void WhenDisabled() => Leave();

    void Open(string? channel)
    {
        if ((channel ?? "") == conversation)
            return;
        Leave();
        conversation = channel ?? "";
        Field.Text = UniduxWrapper.State.GetState<ChatState>().lastTypedMessages.GetValueOrDefault(conversation) ?? "";
    }

    /// <summary>What is not sent waits for the player's return.</summary>
    void Leave()
    {
        if (conversation == "")
            return;
        messageToReplyTo = null;
        UniduxWrapper.Dispatch(ChatReducer.ActionCreator.UpdateLastTypedMessage(conversation, Field.Text));
        ChatActions.ClearLocalChatCount(conversation);
        conversation = "";
    }

    void SendChat()
    {
        if (conversation == "")
        {
            Analytics.Log("Channel ID is empty, cannot send message");
            return;
        }
        ChatActions.SendMessage(Field.Text, ChatHelper.GetChatKey(conversation), ChatHelper.GetChatTarget(conversation), ChatMessageType.TEXT, messageToReplyTo);
        Field.Text = "";
        ChatEventsManager.GetEvent(DisableReplyMode).Raise();
        Field.Focus();
    }
}
