/*
 * Starts and leaves three games in a row on a local server, to see that the third departure is
 * held up by an advert. The game may end only when the advert is over, and then the Store that was
 * clicked on opens.
 */
using Quorzel.Ads;
using Quorzel.LocalServer;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Client.Tests.Ads;

public sealed class LeaverAdvertTests
{
    [Fact]
    public async Task Whoever_has_left_often_watches_an_advert_before_he_leaves_again()
    {
        await using var server = await LocalServerHost.StartAsync(FastServer.Options());
        using var host = new PlayingHost(server, new(), language: "English");
        // Each entry is the button expected in the leave dialog that time. Plain departures must
        // empty GameStore before the next round can start.
        foreach (var way in new[] { "LeaveGame", "LeaveGame", "WatchAndLeave" })
        {
            host.ComeHome();
            host.Click("PlayNow");
            host.Click("Casual");
            host.Click("Start");
            host.Until(() => GameStore.InState("hand_more"), "the game to start", 30);
            host.Click("BurgerGameListMenu");
            host.Click("LeaveGameButton");
            host.Click(way);
            if (way == "LeaveGame")
                host.Until(GameStore.IsEmpty, "the way out");
        }
        host.Until(() => PopupsScheduler.ContainsPopup(HouseAdvertPanel.ID), "the advert");
        Assert.False(GameStore.IsEmpty());
        host.Click("ShowMe");
        host.Until(GameStore.IsEmpty, "the way out", 20);
        host.Until(() => OurSceneManager.GetActiveScene() == "Store", "where the advert leads");
        Assert.DoesNotContain(server.Log.Entries, entry => entry.Name == "show_ad");
    }
}
