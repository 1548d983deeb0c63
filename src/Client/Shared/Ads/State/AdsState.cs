[assembly: BeforeFirstScene<Quorzel.Ads.AdsState>]

namespace Quorzel.Ads;

public sealed class AdsState : Slice<AdsState>
{
    /// <summary>None until the server has been asked.</summary>
    public ProgressiveAdsCooldownTimer? progressive_ads_timers;

    /// <summary>The offer after the last game; none when there is nothing to earn.</summary>
    public GameSummaryRewardedAdsDetails? gameSummaryRewardedAdsDetails;
}
