using Newtonsoft.Json.Linq;
using Quorzel.Ads;
using Quorzel.Utilities;

namespace Quorzel;

/// <summary>Adverts for those who leave games. One is always ready before it is wanted.</summary>
public sealed class InterstitialAdsController : DoNotDestroy<InterstitialAdsController>
{
    readonly JObject extraArgs = [];
    string reasonForAd = "",
        numOfLeaves = "";
    bool interstitialAdLoadRequested;
    Action? afterwards;

    /// <summary>The server wants one to be seen now.</summary>
    /// <param name="msg">"show_ad", the reason, and the details.</param>
    public void ShowInterstitialAd(JArray msg)
    {
        (reasonForAd, numOfLeaves) = (msg[1].ToText(), ((JObject)msg[2])["game_leaves_counter"]!.ToText());
        if (MaxAdsController.Instance?.IsInterstitialAdReady() != true || !interstitialAdLoadRequested)
            LoadInterstitialAd();
        Show();
    }

    /// <summary>Goes on after an advert, or at once if there is none.</summary>
    public void ShowBefore(Action next)
    {
        if (MaxAdsController.Instance?.IsInterstitialAdReady() != true)
        {
            LoadInterstitialAd();
            next();
            return;
        }
        afterwards = next;
        Show();
    }

    public void LoadInterstitialAd()
    {
        if (!AdsHelper.IsLeaverAdsEnabled())
            return;
        MaxAdsController.Instance?.LoadInterstitialAd().Forget();
        interstitialAdLoadRequested = true;
        extraArgs["ad_uid"] = Guid.NewGuid().ToString();
    }

    protected override void WhenEnabled()
    {
        var events = AdEvents.Interstitials;
        Listen(events.Loaded, ad =>
        {
            interstitialAdLoadRequested = true;
            Tell("ad_loaded", ad, null, extraArgs);
        });
        Listen(events.LoadFailed, (_, error) =>
            Tell(
                "ad_load_failed",
                null,
                error,
                new(extraArgs) { ["AdUnitIdentifier"] = SignedIn.Settings?.interstitial_ad_unit_id, ["AdType"] = "InterstitialAd" }
            )
        );
        Listen(events.Displayed, ad => Tell("ad_displayed", ad, null, WithReason()));
        Listen(events.Clicked, ad => Tell("ad_clicked", ad, null, WithReason()));
        Listen(events.RevenuePaid, ad => Tell("ad_revenue_paid", ad, null, WithReason()));
        Listen(events.DisplayFailed, (ad, error) =>
        {
            Tell("ad_failed_to_display", ad, error, WithReason());
            GoOn();
        });
        Listen(events.Hidden, ad =>
        {
            Tell("ad_hidden", ad, null, extraArgs);
            GoOn();
        });
    }

    void Show()
    {
        ShowOrGoOn().Forget();
        interstitialAdLoadRequested = false;
        LoadInterstitialAd();
    }

    async Task ShowOrGoOn()
    {
        if (MaxAdsController.Instance is { } ads && !await ads.ShowInterstitialAd())
            GoOn();
    }

    void GoOn()
    {
        var next = afterwards;
        afterwards = null;
        next?.Invoke();
    }

    JObject WithReason() =>
        new(extraArgs)
        {
            ["info"] = new JObject { ["game_leaves_counter"] = numOfLeaves },
            ["reasonForAd"] = reasonForAd,
        };

    static void Tell(string name, AdInfo? ad, AdError? error, JObject more) =>
        QuorzelHandlers.VarduneLog(name, AdLoggingHelper.FormAdInfo(ad, error, more));
}
