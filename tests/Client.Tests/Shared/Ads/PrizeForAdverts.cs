/*
 * A prize for tests that tells its ProgressiveAds base how many views it needs and records what
 * the base reports back. Tests create it with Place and then read Views and Prizes.
 */
using Quorzel.Ads.ProgressiveAds;

namespace Quorzel.Client.Tests.Ads;

/// <summary>Something that is had for watching.</summary>
sealed class PrizeForAdverts : ProgressiveAds
{
    public int Needed { get; init; } = 2;

    public int Views { get; private set; }

    public int Prizes { get; private set; }

    public override int RewardRequiredViewsCount() => Needed;

    public override int CurrentViewsCounts() => Views;

    public override void OnProgressiveAdsReceivedReward() => Prizes++;

    /// <summary>
    /// Stores the total it is handed and adds nothing itself.
    /// </summary>
    public override void OnProgressiveAdsViewsProgress(int updatedViewsCount) => Views = updatedViewsCount;

    public static PrizeForAdverts Place(int needed = 2)
    {
        var prize = new PrizeForAdverts { Needed = needed };
        Scenes.Place(new SceneObject("Prize") { Components = { prize } });
        return prize;
    }
}
