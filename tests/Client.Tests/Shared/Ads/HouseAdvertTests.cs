/*
 * Plays the server's own adverts from request to closing, with a real client against a local
 * server. A prize placed in the scene asks for an advert, HouseAdvertPanel appears, and the test
 * watches, clicks or leaves. The outcome is read from the prize's Views, the popup list and the
 * server's traffic log.
 */
using Quorzel.Ads;
using Quorzel.LocalServer;
using Quorzel.LocalServer.Log;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Client.Tests.Ads;

/// <summary>The adverts of the game server itself, watched with the mouse.</summary>
public sealed class HouseAdvertTests : PlayerAtHome
{
    private protected override LocalServerOptions Options => base.Options with { Settings = new() { ["preload_rewarded_ads"] = false } };

    static bool IsShowing => PopupsScheduler.ContainsPopup(HouseAdvertPanel.ID);

    /// <summary>
    /// Counts requests and not answers, so it rises even when the server stays silent.
    /// </summary>
    int Counted =>
        Server.Log.Entries.Count(entry => entry.Kind == TrafficKind.Request && entry.Name.Contains("ad_views", StringComparison.Ordinal));

    /// <summary>
    /// Returns once the panel is up, so callers can click on it straight away.
    /// </summary>
    void Watch(PrizeForAdverts prize)
    {
        prize.RequestAndShowProgressiveAd(showLoadingPopup: true, customData: null);
        Host.Until(() => IsShowing, "the advert");
    }

    [Fact]
    public void Only_who_watches_to_the_end_is_paid_and_then_the_advert_can_be_left()
    {
        Host.Frames();
        List<string> told = [];
        var events = AdEvents.Rewarded;
        events.Displayed.Add(_ => told.Add("displayed"));
        events.RevenuePaid.Add(_ => told.Add("revenue"));
        events.ReceivedReward.Add((_, _) => told.Add("reward"));
        events.Hidden.Add(_ => told.Add("hidden"));
        var prize = PrizeForAdverts.Place(needed: 2);

        // The first advert is closed early, which must neither raise Views nor send a request to
        // count it.
        Watch(prize);
        Host.Click("CustomCloseButton");
        Host.Until(() => !IsShowing, "the way out");
        Assert.Equal((0, 0), (prize.Views, Counted));

        Watch(prize);
        Host.Until(() => prize.Views == 1, "the reward", 20);
        Assert.True(IsShowing);
        // Its reward may open something, which lies below it.
        PopupsScheduler.Show(new BasePopup("thanks"));
        // Escape has to reach the advert although "thanks" was scheduled after it, so the advert
        // goes and "thanks" stays.
        Host.PressKey(Key.Escape);
        Host.Until(() => !IsShowing, "the way out");
        Assert.True(PopupsScheduler.ContainsPopup("thanks"));
        Assert.Equal(1, Counted);
        // Revenue is told for both adverts as they are displayed, the reward only for the one
        // watched to its end.
        Assert.Equal(["displayed", "revenue", "hidden", "displayed", "revenue", "reward", "hidden"], told);
    }

    [Fact]
    public void A_view_that_the_server_does_not_count_pays_nothing_and_holds_nobody()
    {
        Host.Frames();
        Server.Control.NeverAnswer("stand_in/ad_views");
        var prize = PrizeForAdverts.Place();
        Watch(prize);
        // The logged request shows that the advert has run out. Its answer never comes, yet the
        // close button must still work.
        Host.Until(() => Counted == 1, "the end", 20);
        Host.Click("CustomCloseButton");
        Host.Until(() => !IsShowing, "the end of it");
        Assert.Equal(0, prize.Views);
    }

    [Fact]
    public void An_advert_leads_where_it_says_once_it_is_over()
    {
        Host.Frames();
        var prize = PrizeForAdverts.Place();
        Watch(prize);
        // The click does not cut the advert short: it is still up a second later, and the Store
        // opens only after the view has counted.
        Host.Click("ShowMe");
        Host.Seconds(1);
        Assert.True(IsShowing);
        Host.Until(() => OurSceneManager.GetActiveScene() == "Store", "the screen", 20);
        Assert.Equal((1, false), (prize.Views, IsShowing));
    }

    [Fact]
    public void A_server_without_adverts_brings_none()
    {
        Host.Frames();
        // It is asked for three times, and one for those who leave games may still be on its way.
        Server.Control.Plan(new("stand_in/adverts") { Status = 404, Times = 6 });
        var prize = PrizeForAdverts.Place();
        prize.RequestAndShowProgressiveAd(showLoadingPopup: true, customData: null);
        Assert.True(AdsBehaviour.AdLoadingInProgress());
        Host.Until(() => !AdsBehaviour.AdLoadingInProgress(), "the failure");
        Assert.True(PopupsScheduler.IsListEmpty());
    }

    [Fact]
    public void One_that_waits_in_the_language_of_before_is_not_shown()
    {
        Host.Frames();
        PrizeForAdverts.Place().RequestAndShowProgressiveAd(showLoadingPopup: false, customData: null);
        Host.Until(MaxAdsController.Instance!.IsProgressiveAdReady, "the advert");
        // The switch passes through the splash screen, so the client has to come home again before
        // a new prize can ask.
        I18n.ChangeLanguage("Arabic");
        Host.Until(() => OurSceneManager.GetActiveScene() == "Splash", "the splash");
        Host.ComeHome();
        Host.Frames();
        Watch(PrizeForAdverts.Place());
        // A Latin letter in the title would betray the advert that was fetched before the switch.
        Assert.DoesNotContain(Scenes.FindAll<HouseAdvertPanel>().Single().Title.Text, char.IsAsciiLetter);
    }
}
