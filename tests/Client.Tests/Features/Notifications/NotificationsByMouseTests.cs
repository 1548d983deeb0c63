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
    static CountBadge? Bell => Scenes.Find("NotificationsHeaderButton")!.GetInChildren<CountBadge>();

    [Fact]
    public async Task An_invitation_is_counted_once_leads_to_the_table_and_is_gone_once_read()
    {
        using var connection = new TestClient(Server.Address);
        using var host = new PlayingHost(Server, new MemoryDisk(), language: "English");
        Time.RunWith(host);
        host.ComeHome();
        var other = await TableClient.SignIn(connection, "other");
        await connection.Post("/en/coplayers/transition", new() { ["id"] = "1001", ["state"] = 3 });
        CoplayersHelper.AcceptFriend(other.PlayerId);
        host.Until(() => CoplayersHelper.IsCoplayer(other.PlayerId), "the friendship", 30);
        await other.Enter("create_game_state");
        await connection.Post("/en/api/v4/notifications/invite_to_game", new() { ["ids"] = new JArray(1001), ["game_id"] = other.GameId });
        host.Until(() => Bell?.Count == 1, "the count", 30);

        host.Click("NotificationsHeaderButton");
        host.Until(() => Scenes.FindFirst<NewNotificationsRenderer>() is not null, "the invitation", 30);
        PopupsScheduler.Dismiss();
        host.Until(() => Bell?.Count is null or 0, "no count", 30);
        host.Until(() => Server.Log.Entries.Any(entry => entry.Name == "symposium/mark_seen"), "the server to know", 30);

        host.Click("NotificationsHeaderButton");
        host.Click(Scenes.FindFirst<NewNotificationsRenderer>()!.ListItem);
        host.Until(() => GameStore.GameID == other.GameId && PopupsScheduler.IsListEmpty(), "the table", 30);
    }

    [Fact]
    public async Task A_kind_that_is_muted_calls_nobody()
    {
        using var connection = new TestClient(Server.Address);
        using var host = new PlayingHost(Server, new MemoryDisk(), language: "English");
        Time.RunWith(host);
        host.ComeHome();
        host.Click("NotificationsHeaderButton");
        host.Click("Settings");
        host.Click("game_invitation");
        host.Until(() => Server.Log.Entries.Any(entry => entry.Name.EndsWith("update_notification_settings", StringComparison.Ordinal)), "the server to know", 30);
        PopupsScheduler.DismissAll();

        var other = await TableClient.SignIn(connection, "other");
        await connection.Post("/en/coplayers/transition", new() { ["id"] = "1001", ["state"] = 3 });
        CoplayersHelper.AcceptFriend(other.PlayerId);
        host.Until(() => CoplayersHelper.IsCoplayer(other.PlayerId), "the friendship", 30);
        await connection.Post("/en/api/v4/notifications/invite_to_game", new() { ["ids"] = new JArray(1001), ["game_id"] = 1 });
        host.Until(() => UserNotifications.CountData.GetValueOrDefault("alerts_muted") == 1, "the muted count", 30);
        Assert.Equal(0, NotificationsHelper.CountNew());
    }
}
