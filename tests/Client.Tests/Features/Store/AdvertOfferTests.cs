/*
 * Checks adverts that are watched for a reward in the store. The first test watches three for one
 * offer, collects its tokens and makes sure that they are credited once; the second follows the
 * number on the store's tab while an advert waits and after it was watched. Both take the server's
 * log as the sign that a view was counted and close the advert after that.
 */
using Quorzel.Ads;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Client.Tests.Store;

/// <summary>An offer of the store that costs nothing but time.</summary>
public sealed class AdvertOfferTests : PlayerAtHome
{
    [Fact]
    public void Adverts_one_after_another_pay_for_an_offer_that_is_then_taken_once()
    {
        Host.Frames();
        OurSceneManager.GoToScene("Store");
        Host.Until(() => Scenes.Find("offer_51") is not null, "the offer");
        Scenes.Find("offer_51")!.GetInParents<PagedScrollView>()!.Reveal(Scenes.Find("offer_51")!.Transform);
        // The button is WatchForOffer at first and WatchNext from then on, also for the click
        // after the loop that collects the reward.
        var (tokens, button) = (SignedIn.User!.game_tokens, "WatchForOffer");
        for (var views = 1; views <= 3; views++)
        {
            Host.Click(button);
            Host.Until(() => PopupsScheduler.ContainsPopup(HouseAdvertPanel.ID), "the advert");
            // The log still holds the views of earlier rounds, so the count is compared with views
            // and not with 1.
            Host.Until(
                () => Server.Log.Entries.Count(entry => entry.Name.EndsWith("ad_views", StringComparison.Ordinal)) == views,
                "the count",
                20
            );
            Host.Click("CustomCloseButton");
            button = "WatchNext";
            Host.Until(() => Scenes.Find("WatchNext")?.Get<Button>()!.Interactable == true, "the end of the pause", 20);
            // A view alone pays nothing: the 600 tokens come after three views and one more click.
            Assert.Equal(tokens, SignedIn.User!.game_tokens);
        }
        Host.Click(button);
        Host.Until(() => SignedIn.User!.game_tokens == tokens + 600, "the tokens");
        Host.Until(() => Scenes.Find("Take") is { IsActive: true }, "the end of the show");
        Host.Click("Take");
        Host.Until(PopupsScheduler.IsListEmpty, "the store");
        // Gives a second credit the time to show before the balance is compared again.
        Host.Seconds(1);
        Assert.Equal(tokens + 600, SignedIn.User!.game_tokens);
    }

    [Fact]
    public void An_advert_that_waits_is_counted_on_the_tab_until_it_has_paid()
    {
        // Reads the number off the tab itself; a text that is no number would throw.
        int Counted() =>
            int.Parse(
                NavBarController.Instance!.tabs.Single(tab => tab.Screen == "Store").Count.Text,
                System.Globalization.CultureInfo.InvariantCulture
            );
        var offers = SignedIn.Settings!.offers_count;
        // The tab adds the waiting advert to offers_count, and watching takes it off again: offers
        // + 1 now, offers at the end.
        Assert.Equal(offers + 1, Counted());
        OurSceneManager.GoToScene("Store");
        Host.Until(() => Scenes.Find("AdvertBanner") is not null && !OurSceneManager.loadingScene, "the banner");
        Host.Seconds(1);
        Host.Click("AdvertBanner");
        Host.Until(() => PopupsScheduler.ContainsPopup(HouseAdvertPanel.ID), "the advert");
        Host.Until(() => Scenes.Find("CustomCloseButton") is { IsActive: true }, "its end", 20);
        Host.Until(() => Server.Log.Entries.Any(entry => entry.Name.EndsWith("ad_views", StringComparison.Ordinal)), "the count", 20);
        Host.Click("CustomCloseButton");
        Host.Until(() => Counted() == offers, "one less", 20);
    }
}
