using System.Globalization;
using Quorzel.Interface;
using Quorzel.Models;
using Quorzel.Helpers;

namespace Quorzel.Shared.UI.Chat;

/// <summary>Draws one message of a conversation. What is common to all kinds is here; each adds its content.</summary>
abstract partial class BaseChatMessage : Component
{
    public required MessageFrame Frame { get; init; }

    public ChatMessage? CurrentMessage { get; private set; }

    protected ChatMessage? PreviousMessage { get; private set; }

    /// <summary>Called whenever the row shows a message, also for the same one after a change.</summary>
    /// <param name="previousChatMessage">The one shown above it, if any.</param>
    public void Render(ChatMessage currentChatMessage, ChatMessage? previousChatMessage)
    {
        (CurrentMessage, PreviousMessage) = (currentChatMessage, previousChatMessage);
        RenderFirstMessageTimestamp(currentChatMessage, previousChatMessage);
        RenderMessageLayout(currentChatMessage, previousChatMessage);
        Frame.TimeText.Text = TimeOf(currentChatMessage) is { } date ? TimeHelper.GetTime(date) : "";
        Frame.ShowDeleted(currentChatMessage.IsDeleted() ? currentChatMessage.DeletedContent(false) : null);
        Frame.PlaceTime(isBeside: false, isAtRight: true);
        RenderContent(currentChatMessage);
    }

    protected abstract void RenderContent(ChatMessage message);

    void RenderMessageLayout(ChatMessage message, ChatMessage? previous)
    {
        var isMine = message.IsMyMessage();
        var isContinued = IsLoquaciousChat(previous, message);
        var startsGroup = !isContinued || Frame.Day.ActiveSelf || message.IsSmartBubbleMessage() || message.IsLocalizedTextMessage()
            || previous is { } above && (above.IsSmartBubbleMessage() || above.IsLocalizedTextMessage());
        Frame.TakeSide(isMine, startsGroup);
        Frame.Avatar.Object.SetActive(!isContinued);
        // Two who talk with each other know who writes.
        var isNamed = !isMine && !isContinued && ChatHelper.GetCurrentChannelType() is not (ChatHelper.FRIENDS_CHAT or ChatHelper.BOT_CHAT);
        Frame.Login.Object.SetActive(isNamed);
        if (message.user is not { } author || isContinued)
            return;
        Frame.Avatar.Component.SetUser(author);
        if (isNamed)
            Frame.Login.Component.SetUser(author, ItemsHelpers.DARK_BACKGROUND);
    }

    void RenderFirstMessageTimestamp(ChatMessage message, ChatMessage? previous)
    {
        var date = TimeOf(message);
        var isShown = date is { } own && (previous is null || TimeOf(previous) is not { } other || TimeHelper.AreNotOnSameDay(other, own));
        Frame.Day.SetActive(isShown);
        if (isShown)
            Frame.DayText.Text = TimeHelper.GetDayWithShortName(date!.Value);
    }

    /// <summary>The same author goes on. A gift between is nobody's message.</summary>
    static bool IsLoquaciousChat(ChatMessage? previous, ChatMessage message) =>
        previous?.user is { } above && above.id == message.user?.id && previous.bubble_data?.gift_data is null;

    static long? TimeOf(ChatMessage message) => long.TryParse(message.date, CultureInfo.InvariantCulture, out var date) ? date : null;
}
