namespace Quorzel.Ads.ProgressiveAds;

/// <summary>Shows the adverts of a mission that is done by watching. The server counts them, and tells how the mission stands.</summary>
sealed class ProgressiveAdsMission : ProgressiveAdsPlacement
{
    public int missionId { get; set; }

    public void OnButtonClick()
    {
        CountFor("Mission", missionId);
        RequestAndShow();
    }

    public override int RewardRequiredViewsCount() => 1;

    public override int CurrentViewsCounts() => 0;

    public override void OnProgressiveAdsReceivedReward() { }

    public override void OnProgressiveAdsViewsProgress(int updatedViewsCount) { }
}
