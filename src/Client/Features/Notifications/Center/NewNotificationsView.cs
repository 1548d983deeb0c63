using Quorzel.Interface;
using Quorzel.Shared.UI.Popups;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.NewNotificationsView>("Notifications/FilteredNotificationView")]
[assembly: Template<Quorzel.NewNotificationsView.Wide>("Notifications/FilteredNotificationViewLandscape")]

namespace Quorzel;

/// <summary>All that the player was told while he was away, by category, and who would like to be his friend.</summary>
sealed class NewNotificationsView : Component, ITemplate
{
    public required Dictionary<string, CountBadge> Bubbles { get; init; }

    internal abstract class Wide : ITemplate
    {
        public static SceneObject Build() => NewNotificationsView.Build(isWide: true);
    }

    public static SceneObject Build() => Build(isWide: false);

    public static void DisplayNotificationSettings() =>
        PopupsScheduler.Show(
            new BasePopup("notification_settings") { TemplatePath = "Settings/NotificationsAccessPopup", BlurBackground = true }
        );

    static SceneObject Build(bool isWide)
    {
        var bubbles = new Dictionary<string, CountBadge>();
        var tabs = UserNotifications
            .NotificationCategories.Select(category =>
            {
                var bubble = new Badge();
                bubbles[category.Key] = bubble.Component;
                var panel =
                    category.Key == NotificationsHelper.RequestsTab
                        ? FriendsPopup.RequestsPanel()
                        : NotificationScrollableContainer.Build(category.Key);
                return new Tab(category.Key, panel) { Term = category.Value, Children = { bubble } };
            })
            .ToArray();
        var sheet = new PopupSheet("Notifications", isWide) { Components = { new NewNotificationsView { Bubbles = bubbles } } };
        sheet.Frame.Title = "settings.notifications";
        sheet.Frame.Header.Add(new IconButton("Settings", "settings") { Clicked = { DisplayNotificationSettings } });
        sheet.Frame.Back.Add(CommonPopupsHelper.DismissNotificationsPopup);
        sheet.Frame.Content.Add(new TabBar("Tabs", tabs));
        foreach (var tab in tabs)
            sheet.Frame.Content.Add(tab.Panel);
        return sheet;
    }

    protected override void WhenEnabled()
    {
        Listen(UserNotifications.OnCountUpdate, HandleBubbleCount);
        UniduxWrapper.Follow(this, state => state.GetState<FriendsState>().RequestsCount, _ => HandleBubbleCount());
    }

    void HandleBubbleCount()
    {
        foreach (var (category, bubble) in Bubbles)
            bubble.Count = NotificationsHelper.CountNew(category);
    }
}
