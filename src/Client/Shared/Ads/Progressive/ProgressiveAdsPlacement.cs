/*
 * Ties progressive adverts to a module type and id, which go along with the request and into the
 * log of each load. A derived class calls CountFor before RequestAndShow; until then ExtraParam
 * has no fields. The base class does the loading, retrying and showing, while this one adds the
 * log and the popup for when no advert came.
 */
using Newtonsoft.Json.Linq;

namespace Quorzel.Ads.ProgressiveAds;

/// <summary>A place whose adverts count for something that the server knows by its kind and id.</summary>
public abstract class ProgressiveAdsPlacement : ProgressiveAds
{
    /// <summary>Goes to the server with each view.</summary>
    protected JObject ExtraParam { get; private set; } = [];

    /// <summary>
    /// The instance id is copied at this moment and is assigned in WhenCreated, so call this after
    /// the component was created.
    /// </summary>
    protected void CountFor(string? moduleType, long moduleId) =>
        ExtraParam = new()
        {
            ["module_type"] = moduleType,
            ["module_id"] = moduleId,
            ["ad_uid"] = AdsInstanceGuid,
        };

    protected void RequestAndShow() => RequestAndShowProgressiveAd(showLoadingPopup: true, Json.Write(ExtraParam));

    public override void OnRequestedAdLoaded(string adUnitId, AdInfo adInfo)
    {
        base.OnRequestedAdLoaded(adUnitId, adInfo);
        LogAdLoadStatusToVardune("ad_loaded", adInfo, null);
    }

    public override void OnRequestedAdLoadFailed(string adUnitId, AdError errorInfo)
    {
        // The base asks again or gives up first; the log line follows for every failed attempt,
        // not just for the last.
        base.OnRequestedAdLoadFailed(adUnitId, errorInfo);
        LogAdLoadStatusToVardune("ad_load_failed", null, errorInfo);
    }

    protected override void OnNoAdvert() => AdsLBHelper.ShowNoAvailableAdsPopup(AdsInstanceGuid);

    void LogAdLoadStatusToVardune(string name, AdInfo? adInfo, AdError? errorInfo)
    {
        var about = new JObject { ["AdUnitIdentifier"] = SignedIn.Settings?.progressive_ad_unit_id, ["AdType"] = "ProgressiveAd" };
        // Merge writes into the new object only, so ExtraParam stays as the next request will send
        // it.
        about.Merge(ExtraParam);
        QuorzelHandlers.VarduneLog(name, AdLoggingHelper.FormAdInfo(adInfo, errorInfo, about));
    }
}
