/*
 * Feeds notification frames to the client as if the socket had delivered them, and checks the
 * lists and counts that UserNotifications keeps. Page and Note build the frames, MuxReceiver
 * carries them out, and Held turns a list into a short text to compare. That state is static, so
 * the last test also checks that it is emptied when another player signs in.
 */
using Newtonsoft.Json.Linq;
using Quorzel.Client.Tests.Connection;

[assembly: FrameExample(
    "userNotifications",
    """[{"category": "alerts", "notifications": [{"id": 1, "uuid": "a", "category": "alerts"}], "next_page_token": "1"}]"""
)]
[assembly: FrameExample("addNotifications", """[[{"id": 1, "uuid": "a", "category": "alerts", "data": {"url": "quorzel://home"}}]]""")]
[assembly: FrameExample("unseenNotifsCount", """[{"alerts": 3}]""")]
[assembly: FrameExample("seenRequests", "[1700000000000]")]

namespace Quorzel.Client.Tests.Notifications;

public sealed class UserNotificationsTests : IDisposable
{
    readonly OnlineHost online = new();

    public UserNotificationsTests() => online.Socket.Accept();

    public void Dispose() => online.Dispose();

    /// <summary>
    /// Gives the uuids in the order of the list, with "!" after those seen, as in "b a!".
    /// </summary>
    static string Held(string key) =>
        string.Join(
            ' ',
            UserNotifications
                .NotificationObjects[key]
                .notifications.Select(notification => notification.uuid + (notification.seen ? "!" : ""))
        );

    static JObject Note(string uuid, bool muted = false) =>
        new()
        {
            ["uuid"] = uuid,
            ["category"] = "alerts",
            ["muted"] = muted,
        };

    /// <summary>
    /// Sends one page of alerts. An empty token for the next page says that this was the last one.
    /// </summary>
    static void Page(string? next, params string[] uuids) =>
        MuxReceiver.ExecCommand([
            "userNotifications",
            new JObject
            {
                ["category"] = "alerts",
                ["notifications"] = new JArray(uuids.Select(uuid => Note(uuid))),
                ["next_page_token"] = next,
            },
        ]);

    [Fact]
    public void Pages_follow_each_other_once_until_the_last()
    {
        Page("1", "c", "b");
        // The same page again must add nothing. Later pages go to the end of the list, while a new
        // notification goes to the front.
        Page("1", "c", "b");
        Assert.False(UserNotifications.NotificationObjects["alerts"].noMoreNotifications);
        Page("", "a");
        // Only the first notification of such a frame is taken, so "ignored" must not appear.
        MuxReceiver.ExecCommand(["addNotifications", new JArray(Note("d"), Note("ignored"))]);
        Assert.Equal("d c b a", Held("alerts"));
        Assert.True(UserNotifications.NotificationObjects["alerts"].noMoreNotifications);
    }

    [Fact]
    public void What_came_while_there_was_no_connection_is_in_the_list()
    {
        Page("1", "b", "a");
        // After the socket opens again, a page that overlaps the old list must bring in "c" ahead
        // of the others and repeat none of them.
        OurWebSocket.OnSocketOpen.Raise();
        Page("", "c", "b", "a");
        Assert.Equal("c b a", Held("alerts"));
    }

    [Fact]
    public void The_count_follows_what_comes_and_what_is_seen_and_goes_with_the_player()
    {
        Page("", "b", "a");
        MuxReceiver.ExecCommand(["unseenNotifsCount", new JObject { ["alerts"] = 2 }]);
        MuxReceiver.ExecCommand(["addNotifications", new JArray(Note("m", muted: true))]);
        Assert.Contains("symposium/get_notifications", OnlineHost.CallsOf(online.Socket));
        UserNotifications.SetNotificationsSeen(["a"], "alerts", fromButton: false, muted: false);
        // Seeing "a" takes the count from 2 to 1. The muted "m" is counted apart and does not show
        // up in the list of alerts.
        Assert.Equal(("b a!", 1, 1), (Held("alerts"), UserNotifications.CountData["alerts"], UserNotifications.CountData["alerts_muted"]));
        UniduxWrapper.Dispatch(
            SettingsReducer.ActionCreator.UpdateUser(
                new()
                {
                    user = new() { id = 2 },
                    user_settings = new(),
                }
            )
        );
        // Another user id has arrived, so nothing of the previous player's lists or counts may
        // remain.
        Assert.Empty(UserNotifications.NotificationObjects);
        Assert.False(UserNotifications.CountSet);
    }
}
