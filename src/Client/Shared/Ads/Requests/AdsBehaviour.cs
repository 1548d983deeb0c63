namespace Quorzel.Ads;

/// <summary>Something on a screen that asks for adverts. It hears of the one that it has asked for, and of the reward of the one that it has shown.</summary>
public abstract class AdsBehaviour : Component
{
    static readonly PerRun<HashSet<AdsBehaviour>> instances = new(() => []);
    static readonly PerRun<string> requester = new(() => ""),
        rewardOwner = new(() => "");

    public string AdsInstanceGuid { get; private set; } = "";

    /// <summary>All that live now, as a set of its own.</summary>
    public static HashSet<AdsBehaviour> Instances => [.. instances.Value];

    /// <summary>Who waits for the advert that loads; empty while none does.</summary>
    internal static string adRequesterInstanceGuid
    {
        get => requester.Value;
        set => requester.Value = value;
    }

    /// <summary>Who gets the reward of the advert on display.</summary>
    internal static string rewardOwnerInstanceGuid
    {
        get => rewardOwner.Value;
        set => rewardOwner.Value = value;
    }

    public static bool AdLoadingInProgress() => adRequesterInstanceGuid != "";

    public abstract void OnRequestedAdLoaded(string adUnitId, AdInfo adInfo);

    public abstract void OnRequestedAdLoadFailed(string adUnitId, AdError errorInfo);

    public virtual void OnAdReceivedReward(string adUnitId, AdReward reward, AdInfo adInfo) { }

    /// <summary>Who overrides this calls the base first.</summary>
    protected override void WhenCreated()
    {
        AdsInstanceGuid = Guid.NewGuid().ToString();
        instances.Value.Add(this);
    }

    /// <inheritdoc cref="WhenCreated"/>
    protected override void WhenDestroyed() => instances.Value.Remove(this);

    public virtual void RequestInterstitialAd() => Request(ads => ads.LoadInterstitialAd());

    public virtual void RequestRewardedAd() => Request(ads => ads.LoadRewardedAd());

    public virtual void RequestProgressiveAd() => Request(ads => ads.LoadProgressiveAd());

    /// <summary>To be called right before an advert is shown.</summary>
    public virtual void AssignRewardOwnerInstanceGuid() => rewardOwnerInstanceGuid = AdsInstanceGuid;

    void Request(Func<MaxAdsController, Task> load)
    {
        adRequesterInstanceGuid = AdsInstanceGuid;
        if (MaxAdsController.Instance is { } ads)
            load(ads).Forget();
    }
}
