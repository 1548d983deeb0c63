using System.Globalization;
using Quorzel.Interface;

namespace Quorzel.Home;

/// <summary>Opens the news, and counts those that the player has not seen.</summary>
sealed class NewsButton : Component
{
    public required QuorzelGenericButton newsButton { get; init; }
    public required CountBadge notificationBubble { get; init; }

    public static SceneObject Build()
    {
        var unseen = new Badge();
        var button = new IconButton("News", "news") { Surface = HomeButtons.Quiet, Children = { unseen } };
        button.Components.Add(new NewsButton { newsButton = button.Component, notificationBubble = unseen.Component });
        return button;
    }

    protected override void WhenStarted()
    {
        var seen = int.TryParse(StorageHelper.ReadStorage(StorageHelper.NewsSeenCountKey), CultureInfo.InvariantCulture, out var count)
            ? count
            : 0;
        notificationBubble.Count = Math.Max(0, (SignedIn.Settings?.news_count ?? 0) - seen);
        newsButton.OnClick(ButtonClicked);
        Object.SetActive(SignedIn.Settings is { show_homepage_blog_icon: true });
    }

    void ButtonClicked()
    {
        StorageHelper.WriteStorage(
            StorageHelper.NewsSeenCountKey,
            (SignedIn.Settings?.news_count ?? 0).ToString(CultureInfo.InvariantCulture)
        );
        notificationBubble.Count = 0;
        WebView.LoadUrl(QuorzelHandlers.GetDeepLink() + "news", I18n.T("news"));
        QuorzelHandlers.VarduneLog(new InterfaceEvent(new("news_clicked", InterfaceEvent.ComponentType.home)));
    }
}
