/*
 * Follows an invitation to a table from the server to the badge in the header, from there to the
 * table, and back to the server as seen. The inviting player speaks to the server directly through
 * a TableClient, while the invited one is a whole client worked by mouse. The same path runs once
 * with invitations muted and once without, which changes where the invitation is counted and under
 * which tab it is found.
 */
using Newtonsoft.Json.Linq;
using Quorzel.Client.Tests.Games;
using Quorzel.Interface;
using Quorzel.LocalServer.Tests;
using Quorzel.LocalServer.Tests.Tables;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Client.Tests.Notifications;

/// <summary>A whole client, and a friend who asks him to his table.</summary>
public sealed class NotificationsByMouseTests : PlayedTable
{
    const string Button = "NotificationsHeaderButton";

    /// <summary>
    /// Gives 0 when the button or its badge is not there, so 0 alone does not prove that the header
    /// is showing.
    /// </summary>
    static int Count => Scenes.Find(Button)?.GetInChildren<CountBadge>()?.Count ?? 0;

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task An_invitation_is_counted_once_leads_to_the_table_and_is_gone_once_read(bool isMuted)
    {
        using var connection = new TestClient(Server.Address);
        var other = await TableClient.SignIn(connection, "other");
        await other.Enter("create_game_state");
        using var host = new PlayingHost(Server, new MemoryDisk(), language: "English");
        host.ComeHome();
        // Somebody would like to be a friend. Whoever has been there knows.
        host.Until(() => Count == 1, "a request", 30);
        var me = SignedIn.User!.id;
        if (isMuted)
            Mute(host, "game_invitation");
        Post("coplayers/transition", new() { ["id"] = $"{me}", ["state"] = CoplayersHelper.PENDING });
        CoplayersHelper.AcceptFriend(other.PlayerId);
        host.Until(() => CoplayersHelper.IsCoplayer(other.PlayerId), "the friendship", 30);
        // Mute has been through the notification popup by now, and from there on the badge is
        // expected to start at 0 instead of 1.
        var requests = isMuted ? 0 : 1;
        host.Until(() => Count == requests, "the first count", 30);
        Post("notifications/invite_to_game", new() { ["ids"] = new JArray(me), ["game_id"] = other.GameId });
        host.Until(() => UserNotifications.CountData.GetValueOrDefault(isMuted ? "alerts_muted" : "alerts") == 1, "the invitation", 30);
        // Unmuted, the request and the invitation make 2. Muted, the invitation is counted under a
        // key of its own and must not reach the badge.
        Assert.Equal(isMuted ? 0 : 2, Count);

        host.Click(Button);
        if (isMuted)
            host.Click("Muted");
        host.Until(() => Scenes.FindFirst<NewNotificationsRenderer>() is not null, "what is new", 30);
        host.Click(Scenes.FindFirst<NewNotificationsRenderer>()!.ListItem);
        host.Until(() => GameStore.GameID == other.GameId && PopupsScheduler.IsListEmpty(), "the table", 30);
        Assert.Equal(0, UserNotifications.CountData.Values.Sum());
        host.Until(() => Server.Log.Entries.Any(entry => entry.Name == "symposium/mark_seen"), "the server to know", 30);

        void Post(string path, JObject body) => host.Await(connection.Post("/en/api/v4/" + path, body), path, 30);
    }

    /// <summary>
    /// Leaves only once every popup is gone, so that later clicks meet the header and not a popup.
    /// </summary>
    static void Mute(PlayingHost host, string kind)
    {
        host.Click(Button);
        host.Click("Settings");
        host.Click(kind);
        host.Seconds(1);
        PopupsScheduler.DismissAll();
        host.Until(PopupsScheduler.IsListEmpty, "home");
    }
}
