/*
 * Runs a playing client against a local server whose settings switch the newer profile page off,
 * so that opening a player leads to the older popup with the id "profile". Each test gets its own
 * server and a host that has already come home, and then presses buttons or follows a link.
 * Results are read from the popups, from a page asked for again, or from the server's traffic log.
 */
using Quorzel.Client.Tests.Accounts;
using Quorzel.LocalServer;
using Quorzel.LocalServer.Log;
using Quorzel.Shared.UI.Generic;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Client.Tests.Profiles;

/// <summary>The popup of servers without the newer page.</summary>
public sealed class OlderProfileTests : IAsyncLifetime
{
    LocalServerHost server = null!;
    PlayingHost host = null!;

    public async Task InitializeAsync()
    {
        var options = FastServer.Options();
        // Has to be set before the server starts with these options, as the client is to find it
        // there when it comes home.
        options.Settings["use_new_profile_page"] = false;
        server = await LocalServerHost.StartAsync(options);
        host = new(server, new(), small: true, language: "English");
        host.ComeHome();
    }

    public async Task DisposeAsync()
    {
        host.Dispose();
        await server.DisposeAsync();
    }

    [Fact]
    public void A_new_order_of_the_sections_changes_nothing_else()
    {
        host.Frames();
        var me = SignedIn.User!.id;
        CoplayersHelper.GetUser(me);
        // An odd number of rounds leaves a visible change. With the last item going up each time,
        // badges, gifts, collectables becomes badges, collectables, gifts, then the first order
        // again, then badges, collectables, gifts; the switch goes off, on, off.
        for (var times = 1; times <= 3; times++)
        {
            host.Press("profile", "EditProfile");
            host.Until(() => PopupsScheduler.ContainsPopup("edit_player_profile_popup"));
            host.Seconds(0.5);
            PopupInput.Of("edit_player_profile_popup").GetAllInChildren<ReorderableListItem>()[^1].OnKey(Key.Up, default);
            host.Press("edit_player_profile_popup", "ShowCollectables");
            host.Press("edit_player_profile_popup", "Save");
            host.Until(() => !PopupsScheduler.ContainsPopup("edit_player_profile_popup"), "the new order");
        }
        var saved = host.Await(Shared.UI.UserProfile.Actions.GetUser(me), "the page")!.profile_settings;
        // Each time the last one went up, and the switch was pressed.
        Assert.Equal(
            """{"badges":{"order":0,"enabled":true},"gifts":{"order":2,"enabled":true},"collectables":{"order":1,"enabled":false},"show_bio":true,"allow_enlarge_avatar":true}""",
            Json.Write(saved!)
        );
    }

    [Fact]
    public void A_link_presses_the_button_to_the_own_collectables()
    {
        host.Frames();
        DeepLinking.GoTo("https://quorzel.com/en/profile/collectables_btn_click");
        host.Until(() => PopupsScheduler.ContainsPopup("collectables_wall_popup"), "the wall");
        // The wall opens on top of the profile and does not replace it, since the link works by
        // way of the profile's button.
        Assert.True(PopupsScheduler.ContainsPopup("profile"));
    }

    [Fact]
    public void A_player_asks_another_for_friendship()
    {
        host.Frames();
        CoplayersHelper.GetUser(202);
        host.Press("profile", "BefriendButton");
        host.Until(() => CoplayersHelper.GetCoplayer(202)?.relation == CoplayersHelper.PENDING, "the request");
        // The telemetry goes its own way to the server, so the log is polled until the entry is
        // there instead of being checked once.
        host.Until(
            () =>
                server.Log.Entries.Any(entry =>
                    entry is { Kind: TrafficKind.Telemetry, Name: "profile_add_friend" }
                    && (long?)entry.Content!["player_profile_id"] == 202
                ),
            "word of it"
        );
        PopupsScheduler.Dismiss("profile");
        // Waits until the component itself has left the scene, not just the popup's entry in the
        // scheduler.
        host.Until(() => Scenes.FindFirst<LoadProfile>() == null, "the end of the profile");
    }
}
