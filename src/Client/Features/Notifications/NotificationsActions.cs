using Newtonsoft.Json.Linq;
using Quorzel.Models;

namespace Quorzel;

/// <summary>The elder way to notifications: all of them in one answer, kept in the store.</summary>
public static class NotificationsActions
{
    /// <summary>What each of the two counts of unseen notifications covers.</summary>
    public static readonly string[] DEFAULT_CATEGORIES = ["generic", "alerts"],
        COMPETITION_CATEGORY = ["competitions"];

    public static readonly string[] Categories = [.. DEFAULT_CATEGORIES, .. COMPETITION_CATEGORY];

    public static void GetNotificationsList(string[] categories, bool doMarkSeen, bool updateCount) =>
        QuorzelHandlers.HTTPRequestHandler("api/v3/notifications/notifications", "POST", new JObject(), (_, response) =>
        {
            if (
                response is not { IsSuccess: true }
                || !Json.TryParse(response.Text, out var tree)
                || tree["notifications"] is not JArray all
            )
                return;
            var list = Json.Read<List<Notification>>(all)!.FindAll(notification => categories.Contains(notification.category));
            UniduxWrapper.Dispatch(NotificationsReducer.ActionCreator.SetNotifications(list, categories, updateCount));
            if (doMarkSeen)
                SetAllSeen(list, categories);
        });

    public static void SetAllSeen(List<Notification> notifications, string[] categories)
    {
        var unseen = notifications
            .FindAll(notification => !notification.seen && categories.Contains(notification.category))
            .ConvertAll(notification => notification.id);
        if (unseen.Count == 0)
            return;
        QuorzelHandlers.HTTPRequestHandler(
            "api/v3/notifications/mark_seen",
            "POST",
            new JObject { ["cat"] = new JArray(categories), ["notifiers"] = new JArray(unseen) },
            (_, response) =>
            {
                if (response is { IsSuccess: true })
                    UniduxWrapper.Dispatch(NotificationsReducer.ActionCreator.MarkSeen(unseen));
            }
        );
    }
}
