using Quorzel.Interface;
using Quorzel.Shared.UI.DesignSystem.Buttons;
using static Quorzel.ChatEventsManager.EventName;

namespace Quorzel.Shared.UI.Chat;

/// <summary>Takes the place of the line to write while messages are chosen to be deleted.</summary>
sealed class DeleteMessagesContainer : Component
{
    public required Label messagesToDelete { get; init; }
    public required DesignButton submitButton { get; init; }

    public static SceneObject Build()
    {
        var bar = new DeleteMessagesContainer
        {
            messagesToDelete = Theme.Title3.Label(Theme.Ivory),
            submitButton = new DesignButton("Submit")
            {
                Term = "chat.delete",
                Style = ButtonStyle.Red,
                Size = ButtonSize.Medium,
            },
        };
        bar.submitButton.Clicked.Add(bar.SubmitDelete);
        return new Row("DeleteContainer", Theme.Space.BetweenTargets)
        {
            Object = { ActiveSelf = false },
            Components =
            {
                new ClosedByBackKey { Close = LeaveDeleteMode },
                bar,
            },
            Children =
            {
                new IconButton("Close", "close") { Clicked = { LeaveDeleteMode } },
                new Words("Count", bar.messagesToDelete, atStart: true) { Grows = true },
                bar.submitButton,
            },
        };
    }

    protected override void WhenEnabled() =>
        UniduxWrapper.Follow(
            this,
            state => state.GetState<ChatState>().selectedChatMessages.Count,
            count =>
            {
                messagesToDelete.Text = I18n.T(
                    "chat.delete_messages",
                    new Dictionary<string, string> { ["COUNT"] = $"{count}" },
                    count: count
                );
                submitButton.Component.SetDisableState(count == 0);
            }
        );

    static void LeaveDeleteMode() => ChatEventsManager.GetEvent(DisableDeleteMode).Raise();

    void SubmitDelete()
    {
        var chat = UniduxWrapper.State.GetState<ChatState>();
        if (chat.channelID is { Length: > 0 } channel && chat.selectedChatMessages.Count > 0)
            ChatActions.DeleteMessages(channel, [.. chat.selectedChatMessages.Keys]);
        LeaveDeleteMode();
    }
}
