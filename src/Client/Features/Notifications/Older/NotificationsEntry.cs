using Quorzel.Interface;
using Quorzel.Models;
using Badge = Quorzel.Interface.Badge;

[assembly: Template<Quorzel.NotificationsEntry>("Notifications/Notifications")]

namespace Quorzel;

/// <summary>The elder screen of notifications: a tab for alerts and one for competitions, each with all that there are.</summary>
sealed class NotificationsEntry : Component, ITemplate
{
    public required bool competitionAlerts { get; init; }
    public required ItemList<Notification, NewNotificationsRenderer> adapter { get; init; }

    string[] TargetCategories => competitionAlerts ? NotificationsActions.COMPETITION_CATEGORY : NotificationsActions.DEFAULT_CATEGORIES;

    List<Notification> TargetNotifications =>
        [
            .. UniduxWrapper
                .State.GetState<NotificationState>()
                .Notifications.Where(notification => TargetCategories.Contains(notification.category))
                .OrderBy(notification => notification.seen)
                .ThenByDescending(notification => notification.created_at),
        ];

    public static SceneObject Build()
    {
        var badges = new NotificationTabsBadgesRenderer { alertsBadge = new(), competitionsBadge = new() };
        var (alerts, competitions) = (Panel("AlertsPanel", competitionAlerts: false), Panel("CompetitionsPanel", competitionAlerts: true));
        var tabs = new TabBar(
            "Tabs",
            new Tab("Alerts", alerts) { Term = "notifications.alerts", Children = { badges.alertsBadge } },
            new Tab("Competitions", competitions) { Term = "notifications.competitions", Children = { badges.competitionsBadge } }
        );
        var screen = new SceneObject("Notifications")
        {
            Components = { badges },
            Children = { new ScreenFrame("Panel") { Content = { tabs, alerts, competitions } } },
        };
        screen.Transform.Fill();
        return screen;
    }

    protected override void WhenEnabled() =>
        UniduxWrapper.Subscribe(this, [NotificationsReducer.name], _ => RenderNotifications(), useTakeUntilDisable: true);

    protected override void WhenDisabled() => NotificationsActions.SetAllSeen(TargetNotifications, TargetCategories);

    void RenderNotifications()
    {
        adapter.Data.Update(TargetNotifications, notification => $"{notification.id}");
        // What was seen meanwhile has changed in place.
        if (UniduxWrapper.State.GetState<NotificationState>().shouldResetNotifications)
            adapter.Refresh();
    }

    static SceneObject Panel(string name, bool competitionAlerts)
    {
        var rows = new ItemList<Notification, NewNotificationsRenderer>();
        var entry = new NotificationsEntry { competitionAlerts = competitionAlerts, adapter = rows };
        return new ListView(name, rows)
        {
            Components = { entry },
            Empty = new NothingHere("notifications", "notifications.none"),
            Pulled =
            {
                () =>
                    EventsManager.pullToRefreshThrotller.OnNext(() =>
                        NotificationsActions.GetNotificationsList(entry.TargetCategories, doMarkSeen: true, updateCount: false)
                    ),
            },
        };
    }
}

/// <summary>How many of each kind the player has not seen.</summary>
sealed class NotificationTabsBadgesRenderer : Component
{
    public required Badge alertsBadge { get; init; }
    public required Badge competitionsBadge { get; init; }

    protected override void WhenEnabled() =>
        UniduxWrapper.Subscribe(
            this,
            [NotificationsReducer.name],
            state =>
            {
                var slice = state.GetState<NotificationState>();
                (alertsBadge.Component.Count, competitionsBadge.Component.Count) = (
                    slice.unreadGenericAlertsCount,
                    slice.unreadCompAlertsCount
                );
            },
            useTakeUntilDisable: true
        );
}
