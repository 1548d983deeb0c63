/*
 * Holds the bundle that adverts after a game pay and the progress towards it, as plain data that
 * can be copied.
 */
using Quorzel.Models;

namespace Quorzel.Ads;

/// <summary>What a player gets for watching adverts after a game.</summary>
public class GameSummaryRewardedAdsDetails
{
    public int id;
    public RewardBundle? reward_bundle;
    public ProgressiveAdsDetails? progressive_ads_details;
    public bool shown;

    public GameSummaryRewardedAdsDetails Clone()
    {
        // MemberwiseClone copies references only, so both nested objects are cloned after it; else
        // a view counted in the copy would show in the source.
        var copy = (GameSummaryRewardedAdsDetails)MemberwiseClone();
        copy.reward_bundle = reward_bundle?.Clone();
        copy.progressive_ads_details = progressive_ads_details?.Clone();
        return copy;
    }
}
