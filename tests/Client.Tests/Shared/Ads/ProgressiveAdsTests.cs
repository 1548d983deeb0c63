/*
 * Tests adverts for a prize against ScriptedAds, so that loading, failing and ending happen
 * exactly when a test says so. The constructor prepares the client, the popup canvas and settings
 * that allow adverts; Begin then starts the ads controller, and Ask lets a prize request an
 * advert. Tests that need other user settings call Settle before Begin. Advert events are shared
 * by the whole client, so prizes in one scene can hear each other's.
 */
using Quorzel.Ads;
using Quorzel.Ads.ProgressiveAds;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;
using Quorzel.Shell;

namespace Quorzel.Client.Tests.Ads;

/// <summary>Several adverts for one prize, whatever comes between.</summary>
public sealed class ProgressiveAdsTests : IDisposable
{
    const string Unit = "reward";

    readonly TestHost host = new();

    public ProgressiveAdsTests()
    {
        ClientStart.Load(host.Engine);
        Scenes.Place(new SceneObject("LightBoxCanvas") { Components = { new Canvas(), new CanvasScaler() } });
        Settle(new() { advertisements_enabled = true, progressive_ad_unit_id = Unit });
    }

    /// <summary>
    /// Any popup counts as waiting, so this stands for the loading screen only while nothing else
    /// is open.
    /// </summary>
    static bool IsWaiting => !PopupsScheduler.IsListEmpty();

    public void Dispose() => host.Dispose();

    /// <summary>
    /// A setting that the caller leaves out has its default, which is how a test switches adverts
    /// off.
    /// </summary>
    static void Settle(UserSettings settings) =>
        UniduxWrapper.Dispatch(
            SettingsReducer.ActionCreator.UpdateUser(
                new()
                {
                    user = new() { id = 7 },
                    user_settings = settings,
                }
            )
        );

    /// <summary>
    /// With null for starts, the mediation never answers its start. Run is not awaited, so a frame
    /// has to pass before its effects can be seen.
    /// </summary>
    ScriptedAds Begin(bool? starts = true)
    {
        var ads = new ScriptedAds { Starts = starts };
        Scenes.Place(new SceneObject("Ads") { Components = { new MaxAdsController { Mediation = ads } } });
        MaxAdsController.Instance!.Run().Forget();
        host.Frames();
        return ads;
    }

    void Ask(PrizeForAdverts prize)
    {
        prize.RequestAndShowProgressiveAd(showLoadingPopup: true, "{}");
        host.Frames(2);
    }

    [Fact]
    public void Each_advert_that_was_watched_counts_and_the_last_one_brings_the_prize()
    {
        var ads = Begin();
        var (prize, other) = (PrizeForAdverts.Place(), PrizeForAdverts.Place());
        // Watched, closed early, watched: two views out of the two needed, hence one prize. The
        // request after the loop finds the prize complete and loads nothing, which leaves three
        // pairs of load and show.
        foreach (var isWatched in new[] { true, false, true })
        {
            Ask(prize);
            Assert.True(IsWaiting);
            ads.Come(Unit);
            Assert.False(IsWaiting);
            ScriptedAds.End(Unit, isWatched);
        }
        Ask(prize);
        Assert.Equal((2, 1, 0, false), (prize.Views, prize.Prizes, other.Views, IsWaiting));
        // The start and the player's id may come in either order, so both are sorted to the front.
        // The sort is stable and keeps loads and shows in the order they were asked for.
        Assert.Equal(
            ["start ", "player 7", .. Enumerable.Repeat(new[] { "load reward", "show reward {}" }, 3).SelectMany(one => one)],
            ads.Asked.OrderBy(what =>
                what == "player 7" ? 1
                : what == "start " ? 0
                : 2
            )
        );

        // Who has closed an advert early has no claim to the next one's reward.
        ScriptedAds.End(Unit, isWatched: true);
        Assert.Equal(2, prize.Views);
    }

    [Theory]
    [InlineData("fails")]
    [InlineData("fails while somebody else hears of it and breaks down")]
    [InlineData("is switched off")]
    [InlineData("has no unit")]
    [InlineData("never starts")]
    public void An_advert_that_does_not_come_leaves_nothing_behind(string how)
    {
        // Adverts for leavers stay on here, to show that they do not switch on those for prizes.
        if (how == "is switched off")
            Settle(new() { leave_game_ads_enabled = true, progressive_ad_unit_id = Unit });
        if (how == "has no unit")
            Settle(new() { advertisements_enabled = true });
        var ads = Begin(starts: how == "never starts" ? null : true);
        var prize = PrizeForAdverts.Place();
        Ask(prize);
        // The load is asked for although the start never answers, so the wait for the start must
        // end by itself.
        if (how == "never starts")
            host.Until(() => ads.Asked.Contains("load reward"), "an end of waiting for the start");
        // This listener throws while the failure is being told, and the loading screen has to go
        // all the same.
        if (how.Contains("somebody", StringComparison.Ordinal))
            AdEvents.Rewarded.LoadFailed.Add((_, _) => throw new InvalidOperationException("broken"));
        // Only a load that was asked for can fail; without adverts or without a unit there may be
        // none.
        if (ads.Asked.Contains("load reward"))
            host.Forgive(() => Guard.Run(() => ScriptedAds.Fail(Unit)));
        host.Until(() => !IsWaiting, "the end of the loading screen");
        Assert.False(AdsBehaviour.AdLoadingInProgress());
        Ask(prize);
        // A second request may load again or show nothing. What it must not do is put up a loading
        // screen with no load behind it.
        Assert.True(AdsBehaviour.AdLoadingInProgress() || !IsWaiting);
    }

    [Fact]
    public void A_load_that_fails_is_tried_as_often_as_the_server_wants_it()
    {
        // The value works as a number of retries: with 2 there is one load and two more, and the
        // third failure ends the waiting.
        UniduxWrapper.State.GetState<SettingsState>().consts = new() { app_consts = new() { ad_load_timeout = 2 } };
        var ads = Begin();
        Ask(PrizeForAdverts.Place());
        for (var loads = 1; loads <= 3; loads++)
        {
            Assert.Equal((loads, true), (ads.Asked.Count(static what => what == "load reward"), IsWaiting));
            ScriptedAds.Fail(Unit);
            host.Frames(2);
        }
        Assert.Equal((3, false), (ads.Asked.Count(static what => what == "load reward"), IsWaiting));
    }

    [Fact]
    public void Who_gives_up_waiting_is_not_surprised_and_may_ask_again()
    {
        var ads = Begin();
        var prize = PrizeForAdverts.Place();
        Ask(prize);
        // The button is missing at first and appears only after some waiting.
        Assert.Null(Scenes.Find("GiveUp"));
        host.Until(() => Scenes.Find("GiveUp") is not null, "the way out");
        host.Click("GiveUp");
        Assert.False(IsWaiting);

        Ask(prize);
        Assert.True(IsWaiting);
        // Closing the popup from outside counts as giving up too. The advert that then arrives is
        // not shown by itself but stays ready for the next request.
        PopupsScheduler.DismissAll();
        ads.Come(Unit);
        Assert.DoesNotContain("show reward {}", ads.Asked);
        Ask(prize);
        Assert.Contains("show reward {}", ads.Asked);
    }

    [Fact]
    public void Who_leaves_the_screen_meanwhile_takes_the_loading_screen_along()
    {
        var ads = Begin();
        var prize = PrizeForAdverts.Place();
        Ask(prize);
        prize.Object.Destroy();
        // Destroy needs a frame to take effect, and the loading screen goes with the prize.
        host.Frames();
        Assert.False(IsWaiting);
        ads.Come(Unit);
        Assert.False(AdsBehaviour.AdLoadingInProgress());
        Assert.DoesNotContain("show reward {}", ads.Asked);
    }

    [Fact]
    public void A_device_that_has_run_out_of_memory_says_so_and_lets_leavers_go()
    {
        Settle(
            new()
            {
                advertisements_enabled = true,
                leave_game_ads_enabled = true,
                progressive_ad_unit_id = Unit,
                interstitial_ad_unit_id = "leaver",
            }
        );
        var ads = Begin();
        Scenes.Place(new SceneObject("Leaving") { Components = { new InterstitialAdsController() } });
        // Both adverts are made ready before the limit is raised, so a missing advert cannot be
        // why nothing is shown.
        ads.Come(Unit);
        ads.Come("leaver");
        UniduxWrapper.State.GetState<SettingsState>().consts = new()
        {
            app_consts = new() { ads_device_min_specs_consts = new() { minimum_free_memory = long.MaxValue } },
        };

        Ask(PrizeForAdverts.Place());
        Assert.True(PopupsScheduler.ContainsPopup("low_end_device_popup"));
        var hasLeft = false;
        // No frame runs before the check, so the action must be called at once when the advert is
        // skipped.
        InterstitialAdsController.Instance!.ShowBefore(() => hasLeft = true);
        Assert.True(hasLeft);
        Assert.DoesNotContain(ads.Asked, what => what.StartsWith("show", StringComparison.Ordinal));
    }

    [Fact]
    public void What_was_earned_is_told_one_by_one_and_how_long_it_lasts()
    {
        StorageHelper.WriteStorage(StorageHelper.LanguageKey, "English");
        // The item is put into the cache under its id beforehand, so that the popup can find its
        // name.
        StorageHelper.UpdateCachedItemValue(new() { id = 1, name = "Booster" }, "{}", useIdAsKey: true);
        ProgressiveAdsShowClaimedItemsPopup.Show(
            new()
            {
                xps = 300,
                xps_multipliers = new(zorva: true, booster_id: null),
                mini_items = [new() { id = 1 }],
                items_details = [new() { id = 1, duration_days = 3 }],
            }
        );
        // The rewards take turns in one label. "Take" becomes active with the last of them, the
        // item, whose three days come from the entry in items_details with the same id.
        host.Until(() => Scenes.Find("Take") is { IsActive: true }, "the last of it");
        Assert.Equal("Booster\n3 days", Scenes.FindAll<ProgressiveAdsShowClaimedItemsPopup>().Single().itemInfoText.Text);
    }
}
