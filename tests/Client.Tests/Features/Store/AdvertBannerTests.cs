/*
 * Plays the advert behind the store's banner from the click to its closing and checks the reports
 * in the server's log: five steps, told once each and under a single ad_uid, so that they belong
 * to one load.
 */
using Quorzel.Ads;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Client.Tests.Store;

/// <summary>A banner of the store that pays for watching.</summary>
public sealed class AdvertBannerTests : PlayerAtHome
{
    [Fact]
    public void Each_step_of_its_advert_is_told_with_the_name_of_the_same_load()
    {
        Host.Frames();
        OurSceneManager.GoToScene("Store");
        Host.Until(() => Scenes.Find("AdvertBanner") is not null, "the banner");
        Scenes.Find("AdvertBanner")!.GetInParents<ScrollView>()!.Reveal(Scenes.Find("AdvertBanner")!.Transform);
        Host.Click("AdvertBanner");
        Host.Until(() => PopupsScheduler.ContainsPopup(HouseAdvertPanel.ID), "the advert");
        Host.Until(() => Scenes.Find("CustomCloseButton") is { IsActive: true }, "the way out");
        Host.Click("CustomCloseButton");
        // Asks the log anew at each call, since entries go on arriving. Entries without content or
        // without a payload.AdFormat give null and drop out.
        var told = () => Server.Log.Entries.Where(entry => (string?)entry.Content?.SelectToken("payload.AdFormat") == "Rewarded").ToList();
        Host.Until(() => told().Exists(entry => entry.Name == "ad_hidden"), "the end to be told");
        // The names are sorted, which leaves the order of arrival open, but a step told twice
        // would still fail.
        Assert.Equal(
            ["ad_banner_clicked", "ad_displayed", "ad_hidden", "ad_loaded", "ad_revenue_paid"],
            told().Select(entry => entry.Name).Order()
        );
        Assert.Single(told().Select(entry => (string?)entry.Content!["payload"]!["ad_uid"]).Distinct());
    }
}
