using System.Globalization;
using Quorzel.Helpers;
using Quorzel.Interface;
using Quorzel.Models;
using Quorzel.Shared.UI.ChatBot;

namespace Quorzel.Shared.UI.Chat;

/// <summary>A message with its author, time and day around it. Each kind adds its content.</summary>
abstract partial class BaseChatMessage : MessageRow
{
    /// <summary>The author of what the server says by itself.</summary>
    const long Nobody = -1;

    const double HintStays = 6;

    public required MessageFrame Frame { get; init; }

    public ChatMessage? CurrentMessage { get; private set; }

    protected ChatMessage? PreviousMessage { get; private set; }

    public sealed override void Render(ChatMessage currentChatMessage, ChatMessage? previousChatMessage)
    {
        (CurrentMessage, PreviousMessage) = (currentChatMessage, previousChatMessage);
        RenderFirstMessageTimestamp(currentChatMessage, previousChatMessage);
        RenderMessageLayout(currentChatMessage, previousChatMessage);
        Frame.ShowTime(
            currentChatMessage.delivery_status == DeliveryStatus.FAILED ? I18n.T("chat.not_sent")
                : TimeOf(currentChatMessage) is { } date ? TimeHelper.GetTime(date)
                : "",
            isBad: currentChatMessage.delivery_status == DeliveryStatus.FAILED
        );
        Frame.ShowDeleted(currentChatMessage.IsDeleted() ? currentChatMessage.DeletedContent(false) : null);
        Frame.PlaceTime(isBeside: false, isAtRight: true);
        Frame.Selection.Component.Render(currentChatMessage);
        Frame.Swipe.chatMessage = currentChatMessage;
        currentChatMessage.onboarding_event.Clear();
        currentChatMessage.onboarding_event.Add(() => ShowTooltip(currentChatMessage));
        RenderContent(currentChatMessage);
    }

    protected abstract void RenderContent(ChatMessage message);

    /// <summary>The content was pressed, and the press is for nothing else.</summary>
    protected virtual void OnClick(PointerEvent pointer) { }

    protected override void WhenEnabled()
    {
        Listen(Frame.Press.Clicked, HandleMainBubbleClick);
        Listen(Frame.Press.Held, TriggerOptionsMenu);
    }

    /// <summary>Tells once what can be done with a message.</summary>
    void ShowTooltip(ChatMessage message)
    {
        if (this == null || CurrentMessage != message || !Object.IsActive)
            return;
        var hint = new Hint("Tooltip", TooltipDir.TooltipTop)
        {
            Term = ChatHelper.IsCurrentChatOfType(ChatHelper.CLUB_CHAT)
                ? "chat.clubs.new_options_tooltip"
                : "chat.friends.new_options_tooltip",
        };
        Frame.Bubble.Children.Add(hint);
        hint.Component.Render(noBackground: true, onDisable: hint.Object.Destroy);
        hint.Component.DisableAfter(HintStays);
        if (Object.GetInParents<ScrollView>() is not { Viewport: var seen } list)
            return;
        var paper = hint.Component.toolTipButton!.Transform;
        Listen(list.Moved, _ =>
        {
            // It would lie above what its message is scrolled away under.
            if (hint.Object != null && (HeightOf(paper.Rect.Max.Y) > seen.Rect.Max.Y || HeightOf(paper.Rect.Min.Y) < seen.Rect.Min.Y))
                hint.Component.Disable();
        });

        float HeightOf(float edge) => seen.ToLocal(paper.ToWorld(new(0, edge, 0))).Y;
    }

    void TriggerOptionsMenu()
    {
        if (CurrentMessage is { } message && message.CanOpenOptionsMenu())
        {
            Frame.Bubble.Find("Tooltip")?.Get<GenericToolTip>()!.Disable();
            ChatMessageOptionsMenu.Show(message, Frame.Bubble);
        }
    }

    void HandleMainBubbleClick(PointerEvent pointer)
    {
        if (ChatHelper.IsDeleteModeActive())
            Frame.Selection.Component.SelectChatBubble();
        else if (CurrentMessage is { delivery_status: DeliveryStatus.FAILED } failed)
            ChatActions.SendAgain(failed);
        else
            OnClick(pointer);
    }

    void RenderMessageLayout(ChatMessage message, ChatMessage? previous)
    {
        var isMine = message.IsMyMessage();
        // A new day begins anew.
        var isContinued = IsLoquaciousChat(previous, message) && !Frame.Day.ActiveSelf;
        var startsGroup =
            !isContinued
            || message.IsSmartBubbleMessage()
            || message.IsLocalizedTextMessage()
            || previous is { } above && (above.IsSmartBubbleMessage() || above.IsLocalizedTextMessage());
        Frame.TakeSide(isMine, startsGroup);
        Frame.Avatar.Object.SetActive(!isContinued);
        // Two who talk with each other know who writes.
        var isNamed = !isMine && !isContinued && ChatHelper.GetCurrentChannelType() is not (ChatHelper.FRIENDS_CHAT or ChatHelper.BOT_CHAT);
        Frame.Login.Object.SetActive(isNamed);
        if (isContinued)
            return;
        // The bot looks as the settings say, whatever its messages tell of it.
        if (!isMine && (ChatHelper.GetCurrentChannelType() == ChatHelper.BOT_CHAT || message.IsCTAMessage()))
            ChatBotAvatar.ShowOn(Frame.Avatar.Component);
        else if (message.Author() is { } player)
            Frame.Avatar.Component.SetUser(player);
        if (!isNamed || message.user is not { } author)
            return;
        Frame.Login.Component.SetUser(author, ItemsHelpers.DARK_BACKGROUND);
        Frame.Guest.Object.SetActive(
            ChatHelper.IsCurrentChatOfType(ChatHelper.CLUB_CHAT)
                && author.id != Nobody
                && UniduxWrapper.State.GetState<ClubsState>().currentGroup is { } club
                && !ClubsHelper.IsMember(club, author)
        );
    }

    void RenderFirstMessageTimestamp(ChatMessage message, ChatMessage? previous)
    {
        var date = TimeOf(message);
        var isShown = date is { } own && (previous is null || TimeOf(previous) is not { } other || TimeHelper.AreNotOnSameDay(other, own));
        Frame.Day.SetActive(isShown);
        if (isShown)
            Frame.DayText.Text = TimeHelper.GetDayWithShortName(date!.Value);
    }

    /// <summary>The same author goes on. A gift or a line about the party is nobody's message.</summary>
    static bool IsLoquaciousChat(ChatMessage? previous, ChatMessage message) =>
        previous?.user is { } above
        && above.id == message.user?.id
        && previous.bubble_data?.gift_data is null
        && !previous.IsPartyLogMessage();

    static long? TimeOf(ChatMessage message) => long.TryParse(message.date, CultureInfo.InvariantCulture, out var date) ? date : null;
}
