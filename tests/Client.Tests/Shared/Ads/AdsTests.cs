/*
 * Sends a server frame and a cooldown action through the store and checks that the advert offered
 * after a game and the cooldown timers do not disturb each other in AdsState.
 */
using Quorzel.Ads;

[assembly: FrameExample(
    "show_post_game_progressive_ad",
    """[{"id": 3, "shown": true, "reward_bundle": {"tokens": 50}, "progressive_ads_details": {"module_type": "PostGameRewardBundle", "module_id": 42, "max_views": 2, "current_views": 0}}]"""
)]

namespace Quorzel.Client.Tests.Ads;

public class AdsTests
{
    [Fact]
    public void An_offer_after_a_game_leaves_the_timers_alone()
    {
        using var host = new ClientHost();
        UniduxWrapper.Dispatch(
            AdsReducer.ActionCreator.UpdateAdsCooldownTimers(
                Json.Read<ProgressiveAdsCooldownTimer>("""{"Offer": {"duration_in_seconds": 30}}""")!
            )
        );
        // The frame says shown is true, yet the state is expected to hold false.
        MuxReceiver.ExecCommand(["show_post_game_progressive_ad", Json.Parse("""{"id": 3, "shown": true}""")]);
        var ads = UniduxWrapper.State.GetState<AdsState>();

        Assert.Equal((3, false), (ads.gameSummaryRewardedAdsDetails!.id, ads.gameSummaryRewardedAdsDetails.shown));
        // The variable ads was fetched before this dispatch, so the checks below hold only if the
        // reducer changes that same object.
        UniduxWrapper.Dispatch(AdsReducer.ActionCreator.ClearExistingGameSummaryAdsDetails());
        Assert.Null(ads.gameSummaryRewardedAdsDetails);
        Assert.Equal(
            (30, 0),
            (ads.progressive_ads_timers!.Offer.duration_in_seconds, ads.progressive_ads_timers.GameEvent.duration_in_seconds)
        );
    }
}
