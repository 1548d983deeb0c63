using Quorzel.Models;

namespace Quorzel;

public static class NotificationsHelper
{
    public static int GetUnreadNotificationsCount(IEnumerable<Notification> notifications, string[] categories) =>
        notifications.Count(notification => !notification.seen && categories.Contains(notification.category));
}
