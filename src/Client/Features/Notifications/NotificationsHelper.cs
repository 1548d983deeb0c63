using System.Globalization;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups;

namespace Quorzel;

public static class NotificationsHelper
{
    public const string RequestsTab = "FriendRequestsTab";

    public static int GetUnreadNotificationsCount(IEnumerable<Notification> notifications, string[] categories) =>
        notifications.Count(notification => !notification.seen && categories.Contains(notification.category));

    /// <summary>What calls the player to his notifications: those that he has not seen, and new requests of friendship.</summary>
    public static int CountNew() => UserNotifications.NotificationCategories.Keys.Sum(CountNew);

    /// <param name="tab">One of the notifications' categories.</param>
    public static int CountNew(string tab) => tab == RequestsTab ? CountNewRequests() : UserNotifications.CountData.GetValueOrDefault(tab);

    /// <summary>Opens the first tab in which there is something new.</summary>
    public static void ShowNew()
    {
        Routes._queries = new() { ["tab"] = UserNotifications.NotificationCategories.Keys.FirstOrDefault(tab => CountNew(tab) > 0) };
        CommonPopupsHelper.ShowNotificationsPopup();
    }

    /// <summary>Since the player last looked at them.</summary>
    public static int CountNewRequests()
    {
        var lastSeen = StorageHelper.ES3_Load(RequestsKey, 0L);
        return CoplayersHelper.GetCoPlayersWithRelation(CoplayersHelper.WAITING).Count(request => request.created_at > lastSeen);
    }

    /// <summary>Those that are known now, here and on the player's other devices.</summary>
    public static void SeeRequests()
    {
        UserNotifications.TellSeen("friend_requests", [], muted: false);
        // The server's clock may be ahead.
        var newest = CoplayersHelper
            .GetCoPlayersWithRelation(CoplayersHelper.WAITING)
            .Select(request => (long)request.created_at)
            .DefaultIfEmpty()
            .Max();
        SawRequests(Math.Max(newest, (long)(Time.UtcNow - DateTime.UnixEpoch).TotalMilliseconds));
    }

    /// <param name="at">In milliseconds.</param>
    public static void SawRequests(long at)
    {
        StorageHelper.ES3_Save(RequestsKey, Math.Max(at, StorageHelper.ES3_Load(RequestsKey, 0L)));
        UserNotifications.OnCountUpdate.Raise();
    }

    /// <summary>Opens what a notification is about.</summary>
    public static void Follow(Notification notification)
    {
        var link = (notification.data?.url is Newtonsoft.Json.Linq.JObject byLanguage ? byLanguage["en"] : notification.data?.url).ToText();
        if (link == "")
            return;
        if (notification.sub_category == "received_tokens" && DeepLinking.IsQuorzelURL(DeepLinking.ToWebAddress(link)))
        {
            CoplayersHelper.GetUser(notification.data!.user?.id ?? notification.data.id);
            return;
        }
        CommonPopupsHelper.DismissNotificationsPopup();
        DeepLinking.GoTo(link);
    }

    static string RequestsKey => string.Create(CultureInfo.InvariantCulture, $"{StorageHelper.ReqTimeStamp}_{SignedIn.User?.id}");
}
