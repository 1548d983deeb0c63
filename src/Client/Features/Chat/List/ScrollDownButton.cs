using Quorzel.Interface;

namespace Quorzel.Shared.UI.Chat;

/// <summary>Leads back to the newest messages, and counts those that have come meanwhile.</summary>
sealed class ScrollDownButton : Component
{
    const int FewMessages = 20;

    public required ConversationMessagesList List { get; init; }
    public required ConversationDataFetcher Fetcher { get; init; }
    public required IconButton Button { get; init; }
    public required Badge Unread { get; init; }

    protected override void WhenEnabled()
    {
        Button.Component.OnClickWithNoThrottle(List.ScrollToEnd);
        Listen(List.Moved, Show);
        Listen(Fetcher.UnreadChanged, Show);
        Show();
    }

    void Show()
    {
        Button.Object.SetActive(Fetcher.UnreadCount > 0 || (!List.IsNearEnd && List.Data.Count > FewMessages));
        if (UniduxWrapper.State.GetState<SettingsState>().consts?.app_consts is { max_unread_count: > 0 and var most })
            Unread.Component.Most = most;
        Unread.Component.Count = Fetcher.UnreadCount;
    }
}
