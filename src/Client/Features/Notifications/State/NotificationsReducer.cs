using Quorzel.Models;

[assembly: AtLoad<Quorzel.NotificationsReducer>]

namespace Quorzel;

public abstract class NotificationsReducer : IAtLoad
{
    public const string name = "Notifications";

    public enum ActionType
    {
        SetNotifications,
        MarkSeen,
        AddNotification,
        DecrementNotificationsCount,
        ChangeSection,
        ChangeCurrentTab,
        UpdateUnread,
    }

    public static void On(Component component, SubCallback callback) => UniduxWrapper.Subscribe(component, [name], callback);

    public static void RegisterReducer() => UniduxWrapper.RegisterReducer(new Reducer());

    static void IAtLoad.AtLoad() => RegisterReducer();

    /// <summary>Carries what its type needs; the rest keeps its default.</summary>
    public sealed class Action
    {
        public ActionType ActionType;
        public List<Notification>? Notifications;
        public Notification? Notification;
        public bool AlertSection;
        public string? currentTab;
        public List<int>? notifIDs;
        public bool updateCount;
        public string[]? categories;
        public int unreadGenericAlertsCount;
        public int unreadCompAlertsCount;
    }

    public static class ActionCreator
    {
        /// <param name="notifications">All that there are of these categories.</param>
        public static Action SetNotifications(List<Notification> notifications, string[] categories, bool updateCount) =>
            new()
            {
                ActionType = ActionType.SetNotifications,
                Notifications = notifications,
                categories = categories,
                updateCount = updateCount,
            };

        public static Action MarkSeen(List<int> ids) => new() { ActionType = ActionType.MarkSeen, notifIDs = ids };

        public static Action AddNotification(Notification n) => new() { ActionType = ActionType.AddNotification, Notification = n };

        public static Action ChangeSection(bool section) => new() { ActionType = ActionType.ChangeSection, AlertSection = section };

        public static Action ChangeCurrentTab(string? tab) => new() { ActionType = ActionType.ChangeCurrentTab, currentTab = tab };

        public static Action UpdateUnreadCount(int unreadGenericAlertsCount, int unreadCompAlertsCount) =>
            new()
            {
                ActionType = ActionType.UpdateUnread,
                unreadGenericAlertsCount = unreadGenericAlertsCount,
                unreadCompAlertsCount = unreadCompAlertsCount,
            };
    }

    public sealed class Reducer : ReducerBase<State, Action>
    {
        public override State Reduce(State state, Action action)
        {
            var slice = state.GetState<NotificationState>();
            switch (action.ActionType)
            {
                case ActionType.SetNotifications:
                    var replaced = action.categories ?? [];
                    slice.Notifications =
                    [
                        .. slice.Notifications.Where(known => !replaced.Contains(known.category)),
                        .. action.Notifications ?? [],
                    ];
                    slice.shouldResetNotifications = true;
                    if (action.updateCount)
                        Count(slice);
                    break;
                case ActionType.MarkSeen:
                    slice.Notifications = [.. slice.Notifications];
                    foreach (var notification in slice.Notifications)
                        notification.seen |= action.notifIDs?.Contains(notification.id) == true;
                    slice.shouldResetNotifications = true;
                    Count(slice);
                    break;
                case ActionType.AddNotification when action.Notification is { } news:
                    slice.Notifications.Insert(0, news);
                    if (NotificationsActions.DEFAULT_CATEGORIES.Contains(news.category))
                        slice.unreadGenericAlertsCount++;
                    else
                        slice.unreadCompAlertsCount++;
                    slice.shouldResetNotifications = false;
                    break;
                case ActionType.ChangeSection:
                    slice.AlertSection = action.AlertSection;
                    break;
                case ActionType.ChangeCurrentTab:
                    slice.currentTabName = action.currentTab;
                    break;
                case ActionType.UpdateUnread:
                    (slice.unreadGenericAlertsCount, slice.unreadCompAlertsCount) = (
                        action.unreadGenericAlertsCount,
                        action.unreadCompAlertsCount
                    );
                    break;
            }
            return state;
        }

        static void Count(NotificationState slice)
        {
            slice.unreadGenericAlertsCount = NotificationsHelper.GetUnreadNotificationsCount(
                slice.Notifications,
                NotificationsActions.DEFAULT_CATEGORIES
            );
            slice.unreadCompAlertsCount = NotificationsHelper.GetUnreadNotificationsCount(
                slice.Notifications,
                NotificationsActions.COMPETITION_CATEGORY
            );
        }
    }
}
