using Quorzel.Models;
using static Quorzel.ChatEventsManager.EventName;

namespace Quorzel.Shared.UI.Chat;

/// <summary>The messages of the open conversation, the oldest first. <see cref="ConversationDataFetcher"/> fills it.</summary>
sealed class ConversationMessagesList : RecyclingList<ChatMessageParams, ChatMessageUIHolder>
{
    /// <summary>Positions run from 0 at the newest message to 1 at the oldest.</summary>
    const double NearEnd = 0.1,
        NearStart = 0.9;
    const int FewMessages = 9;

    double position;

    public ConversationMessagesList() => Data = new(this);

    public ListData<ChatMessage> Data { get; }

    /// <summary>The newest messages are in view, or nearly so.</summary>
    public bool IsNearEnd => position <= NearEnd && DistanceToEnd <= View!.Viewport.Size.Y;

    /// <summary>The player has moved through the messages, or others have come.</summary>
    public Signal Moved { get; } = new();

    float DistanceToEnd => View!.Content is { } content ? (float)position * (content.Size.Y - View.Viewport.Size.Y) : 0;

    public void ScrollToEnd() => ScrollTo(Data.Count - 1, 1);

    /// <summary>Asks for older messages when few are left above what one reads.</summary>
    public void RenderHistory()
    {
        var chat = UniduxWrapper.State.GetState<ChatState>();
        if (
            chat.channelID is not { Length: > 0 } channel
            || !chat.chatMessages.TryGetValue(channel, out var held)
            || ChatHelper.GetLastFetchedMessage(channel) is not { Length: > 0 } oldest
            || chat.blockHistoryRetreival.GetValueOrDefault(channel)
        )
            return;
        if (position >= NearStart || held.Count <= FewMessages || View!.Content!.Size.Y <= View.Viewport.Size.Y)
            ChatActions.FetchHistory(ChatHelper.GetChatKey(channel), ChatHelper.GetChatTarget(channel), oldest);
    }

    protected override SceneObject? TemplateOf(int itemIndex) => Parameters.GetPrefabFromMessageType(Data[itemIndex]);

    protected override void UpdateViewsHolder(ChatMessageUIHolder holder) =>
        holder.Row.Render(Data[holder.ItemIndex], holder.ItemIndex > 0 ? Data[holder.ItemIndex - 1] : null);

    /// <summary>Whether it continues the message above may have changed.</summary>
    protected override void OnNeighbourChanged(ChatMessageUIHolder holder) => UpdateViewsHolder(holder);

    protected override void OnScrollPositionChanged(double normalizedPosition)
    {
        position = normalizedPosition;
        Moved.Raise();
        RenderHistory();
    }

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        Listen(ChatEventsManager.GetEvent<ChatMessage>(ScrollToMessage), ScrollTo);
        Listen(ChatEventsManager.GetEvent(InvokeDeleteMode), Refresh);
        Listen(ChatEventsManager.GetEvent(DisableDeleteMode), LeaveDeleteMode);
    }

    protected override void WhenDisabled()
    {
        if (ChatHelper.IsDeleteModeActive())
            LeaveDeleteMode();
    }

    void LeaveDeleteMode()
    {
        UniduxWrapper.Dispatch(ChatReducer.ActionCreator.DisableDeleteMode());
        Refresh();
    }

    void ScrollTo(ChatMessage message)
    {
        for (var i = 0; i < Data.Count; i++)
        {
            if (Data[i].message_id == message.message_id)
            {
                SmoothScrollTo(i, place: 0.5f);
                return;
            }
        }
    }
}
