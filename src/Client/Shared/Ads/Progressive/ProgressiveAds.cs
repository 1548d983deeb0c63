using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Ads.ProgressiveAds;

/// <summary>A prize for several adverts, watched one after another. Each place that offers one derives from this.</summary>
public abstract class ProgressiveAds : AdsBehaviour
{
    /// <summary>For the advert that loads now.</summary>
    static readonly PerRun<string?> customDataForLoadedAd = new(() => null);

    int failedLoads;

    string LoadingPopup => $"{AdsLBHelper.LoadingPopup}_{AdsInstanceGuid}";

    public abstract int RewardRequiredViewsCount();

    public abstract int CurrentViewsCounts();

    /// <summary>The last of them was watched.</summary>
    public abstract void OnProgressiveAdsReceivedReward();

    public abstract void OnProgressiveAdsViewsProgress(int updatedViewsCount);

    /// <summary>Shows the next advert: at once if there is one, else as soon as it has loaded.</summary>
    /// <param name="showLoadingPopup">Covers the screen until then. Without it the advert is only made ready.</param>
    /// <param name="customData">Says what the view counts for.</param>
    public void RequestAndShowProgressiveAd(bool showLoadingPopup, string? customData)
    {
        if (CurrentViewsCounts() >= RewardRequiredViewsCount())
            return;
        if (MaxAdsController.Instance is { } ads && ads.IsProgressiveAdReady() && !AdsHelper.IsAdsBlockedDevice())
        {
            PopupsScheduler.Dismiss(LoadingPopup);
            AssignRewardOwnerInstanceGuid();
            AdsHelper.showAds = false;
            ads.ShowProgressiveAd(customData).Forget();
            return;
        }
        // Who has closed the loading screen, and asks again, waits for the same advert.
        if (AdLoadingInProgress() && !showLoadingPopup)
            return;
        if (AdsHelper.IsAdsBlockedDevice())
        {
            PopupsScheduler.Dismiss(LoadingPopup);
            AdsLBHelper.ShowLowEndDevicePopup();
            return;
        }
        if (showLoadingPopup)
        {
            ShowLoadingLB();
            AdsHelper.showAds = true;
        }
        customDataForLoadedAd.Value = customData;
        RequestProgressiveAd();
    }

    public void ShowLoadingLB() => AdsLBHelper.ShowLoadingScreen(LoadingPopup);

    public void UpdateViews()
    {
        var views = Math.Clamp(CurrentViewsCounts() + 1, 0, RewardRequiredViewsCount());
        OnProgressiveAdsViewsProgress(views);
        if (views >= RewardRequiredViewsCount())
            OnProgressiveAdsReceivedReward();
    }

    public override void OnRequestedAdLoaded(string adUnitId, AdInfo adInfo)
    {
        failedLoads = 0;
        if (AdsHelper.showAds)
            RequestAndShowProgressiveAd(false, customDataForLoadedAd.Value);
    }

    /// <summary>Asks again as often as the server wants it.</summary>
    public override void OnRequestedAdLoadFailed(string adUnitId, AdError errorInfo)
    {
        if (failedLoads < UniduxWrapper.State.GetState<SettingsState>().consts?.app_consts?.ad_load_timeout)
        {
            failedLoads++;
            RequestProgressiveAd();
            return;
        }
        failedLoads = 0;
        PopupsScheduler.Dismiss(LoadingPopup);
        OnNoAdvert();
    }

    /// <summary>None came, however often it was asked for.</summary>
    protected virtual void OnNoAdvert() { }

    public override void OnAdReceivedReward(string adUnitId, AdReward reward, AdInfo adInfo) => UpdateViews();

    /// <summary>Nobody would close its loading screen any more.</summary>
    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        PopupsScheduler.Dismiss(LoadingPopup);
    }
}
