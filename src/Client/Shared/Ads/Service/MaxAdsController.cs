using System.Globalization;
using Quorzel.Utilities;

namespace Quorzel.Ads;

/// <summary>
/// The one way to adverts: starts the service once a run, holds the units that the server assigns to the player, loads
/// and shows on them, and leads the answers to whoever has asked.
/// </summary>
public sealed class MaxAdsController : DoNotDestroy<MaxAdsController>
{
    /// <summary>Seconds. A service that hasn't answered by then is one that doesn't work.</summary>
    const double StartPatience = 5;

    TaskCompletionSource? initialization;
    string rewardedAdUnitId = "",
        interstitialAdUnitId = "",
        progressiveAdUnitId = "",
        activeUserId = "";

    internal IAdsMediation Mediation { get; set; } = new HouseAdverts();

    public static bool ValidateUnitId(string? unitId) => !string.IsNullOrEmpty(unitId);

    public bool SDKLoadingInProgress() => initialization is not null;

    public bool IsRewardedAdReady() => IsReady(AdFormat.Rewarded, rewardedAdUnitId);

    public bool IsProgressiveAdReady() => IsReady(AdFormat.Rewarded, progressiveAdUnitId);

    public bool IsInterstitialAdReady() => IsReady(AdFormat.Interstitial, interstitialAdUnitId);

    /// <summary>An advert that waits on the progressive unit will do as well.</summary>
    public async Task LoadRewardedAd()
    {
        await EnsureReadyAsync();
        await Load(AdFormat.Rewarded, rewardedAdUnitId, !IsProgressiveAdReady() && !AdsHelper.IsAdsBlockedDevice());
    }

    public async Task LoadInterstitialAd()
    {
        await EnsureReadyAsync();
        await Load(AdFormat.Interstitial, interstitialAdUnitId, mayTry: true);
    }

    public async Task LoadProgressiveAd()
    {
        await EnsureReadyAsync();
        if (IsProgressiveAdReady())
            OnAdLoadedEvent(new(progressiveAdUnitId, nameof(AdFormat.Rewarded)));
        else
            await Load(
                AdFormat.Rewarded,
                progressiveAdUnitId,
                SignedIn.Settings is { advertisements_enabled: true } && !AdsHelper.IsAdsBlockedDevice()
            );
    }

    public async Task ShowRewardedAd()
    {
        await EnsureReadyAsync();
        if (IsRewardedAdReady() && AdsHelper.IsAdsEnabled() && !DevicePerformanceHelper.IsBelowAdsMinSpecs())
            Mediation.Show(AdFormat.Rewarded, rewardedAdUnitId, customData: null);
    }

    /// <summary>False if there is none, or the device has become too weak for it.</summary>
    public async Task<bool> ShowInterstitialAd()
    {
        await EnsureReadyAsync();
        if (!IsInterstitialAdReady() || !AdsHelper.IsAdsEnabled() || AdsHelper.IsAdsBlockedDevice())
            return false;
        Mediation.Show(AdFormat.Interstitial, interstitialAdUnitId, customData: null);
        return true;
    }

    /// <param name="customData">JSON that says what the view is for: "module_type", "module_id", "ad_uid".</param>
    public async Task ShowProgressiveAd(string? customData)
    {
        await EnsureReadyAsync();
        if (IsProgressiveAdReady() && AdsHelper.IsAdsEnabled() && !AdsHelper.IsAdsBlockedDevice())
            Mediation.Show(AdFormat.Rewarded, progressiveAdUnitId, customData);
    }

    /// <summary>Has the next advert ready before anybody asks, where the server wants it.</summary>
    public async Task PreloadRewardedAd()
    {
        if (!IsProgressiveAdReady() && SignedIn.Settings is { preload_rewarded_ads: true })
            await LoadProgressiveAd();
    }

    public async Task EnsureReadyAsync()
    {
        if (!SDKLoadingInProgress())
            await Run();
        if (initialization is { } started)
            await started.Task;
    }

    /// <summary>Starts the service with the units of this moment. Whatever comes of it, those who wait go on.</summary>
    public async Task Run()
    {
        if (SDKLoadingInProgress())
            return;
        var settings = SignedIn.Settings;
        var isWeak = DevicePerformanceHelper.IsBelowAdsMinSpecs();
        var getsFew = isWeak && AdsHelper.AdsLowEndDevicesExpEnabled();
        (rewardedAdUnitId, interstitialAdUnitId) = (settings?.rewarded_ad_unit_id ?? "", settings?.interstitial_ad_unit_id ?? "");
        progressiveAdUnitId = getsFew ? AdsHelper.GetLowEndDevicesAdsUnit() : settings?.progressive_ad_unit_id ?? "";
        initialization = new();
        UniduxWrapper.Follow(this, _ => SignedIn.User?.id, FollowPlayer);
        if (!AdsHelper.IsAdsEnabled() || Mediation.IsInitialized || (isWeak && !getsFew))
        {
            initialization.TrySetResult();
            return;
        }
        CallLater(() => initialization.TrySetResult(), StartPatience);
        Mediation.Initialize(getsFew ? [progressiveAdUnitId] : null, Answer);
        await initialization.Task;
        await PreloadRewardedAd();
    }

    protected override void WhenEnabled()
    {
        Listen(AdEvents.Rewarded.Loaded, OnAdLoadedEvent);
        Listen(AdEvents.Rewarded.LoadFailed, OnAdLoadFailedEvent);
        Listen(AdEvents.Rewarded.ReceivedReward, OnAdReceivedRewardEvent);
        // Whoever has closed it early has no claim to the next one's reward.
        Listen(AdEvents.Rewarded.Hidden, _ => AdsBehaviour.rewardOwnerInstanceGuid = "");
    }

    void Answer(bool isSuccess)
    {
        if (!isSuccess)
            QuorzelHandlers.VarduneLog("max_sdk_initialize_failed", null);
        initialization!.TrySetResult();
        if (isSuccess)
            InterstitialAdsController.Instance?.LoadInterstitialAd();
    }

    void FollowPlayer(long? id)
    {
        if (id?.ToString(CultureInfo.InvariantCulture) is not { } player || player == activeUserId)
            return;
        activeUserId = player;
        Mediation.SetUserId(player);
    }

    bool IsReady(AdFormat format, string unit) =>
        initialization is { Task.IsCompleted: true } && ValidateUnitId(unit) && Mediation.IsReady(format, unit);

    /// <summary>Who waits for an advert hears of one that is not even asked for, too.</summary>
    async Task Load(AdFormat format, string unit, bool mayTry)
    {
        if (ValidateUnitId(unit) && mayTry)
        {
            Mediation.Load(format, unit);
            return;
        }
        // Not inside the call: whoever hears of it may ask again.
        await Wait.NextFrame;
        AdEvents.Of(format).LoadFailed.Raise(unit, new("NotAvailable", "There are no adverts for this player on this device"));
    }

    static void OnAdLoadedEvent(AdInfo adInfo) => TakeRequester(one => one.OnRequestedAdLoaded(adInfo.AdUnitIdentifier, adInfo));

    static void OnAdLoadFailedEvent(string unitId, AdError errorInfo) =>
        TakeRequester(one => one.OnRequestedAdLoadFailed(unitId, errorInfo));

    void OnAdReceivedRewardEvent(AdInfo adInfo, AdReward reward)
    {
        var owner = AdsBehaviour.rewardOwnerInstanceGuid;
        AdsBehaviour.rewardOwnerInstanceGuid = "";
        Tell(owner, one => one.OnAdReceivedReward(adInfo.AdUnitIdentifier, reward, adInfo));
        PreloadRewardedAd().Forget();
    }

    /// <summary>It is forgotten first: it may ask for the next advert at once, or fail.</summary>
    static void TakeRequester(Action<AdsBehaviour> tell)
    {
        var requester = AdsBehaviour.adRequesterInstanceGuid;
        AdsBehaviour.adRequesterInstanceGuid = "";
        Tell(requester, tell);
    }

    static void Tell(string guid, Action<AdsBehaviour> tell)
    {
        foreach (var one in AdsBehaviour.Instances.Where(one => one.AdsInstanceGuid == guid))
            Guard.Run(tell, one);
    }
}
