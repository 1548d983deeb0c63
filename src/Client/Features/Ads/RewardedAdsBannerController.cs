using Newtonsoft.Json.Linq;
using Quorzel.Ads;
using Quorzel.Interface;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.RedeemTokens>("RewardedAds/RedeemTokens")]

namespace Quorzel;

/// <summary>The banners of the store that pay tokens for watching an advert. Once one has paid, there are no more until the next start.</summary>
sealed class RewardedAdsBannerController : Component
{
    /// <summary>Names the load whose advert a banner has shown last.</summary>
    public JObject MaxAdExtraParam { get; set; } = [];

    public static SceneObject Build() =>
        new Column("AdvertBanners", Theme.Space.BetweenTargets) { ExpandsWidth = true, Components = { new RewardedAdsBannerController() } };

    protected override void WhenEnabled()
    {
        AdsActions.GetAdsBanner();
        UniduxWrapper.Follow(this, static state => state.GetState<StoreState>().storeAdsBanner, StartRender);
        // Whoever has asked for the advert.
        var events = AdEvents.Rewarded;
        Listen(events.Displayed, ad => Tell("ad_displayed", ad));
        Listen(events.DisplayFailed, (ad, error) => Tell("ad_failed_to_display", ad, error));
        Listen(events.Clicked, ad => Tell("ad_clicked", ad));
        Listen(events.RevenuePaid, ad => Tell("ad_revenue_paid", ad));
        Listen(events.Hidden, ad => Tell("ad_hidden", ad));
    }

    void StartRender(Advertisements? banners)
    {
        if (banners?.advertisements is not { Length: > 0 } all || Object.ChildCount > 0 || !AdsHelper.IsRewardedAdsEnabled())
            return;
        foreach (var banner in all)
            Object.Children.Add(RewardedAdsBanner.Build(banner));
    }

    void Tell(string name, AdInfo ad, AdError? error = null) =>
        QuorzelHandlers.VarduneLog(name, AdLoggingHelper.FormAdInfo(ad, error, MaxAdExtraParam));
}

/// <summary>One of them. Whoever closes the advert early may press it again.</summary>
sealed class RewardedAdsBanner : AdsBehaviour
{
    const float Height = 220;

    AdInfo? loadedAdInfo;
    JObject maxAdExtraParam = [];

    public required AdsBanner Banner { get; init; }

    public static SceneObject Build(AdsBanner banner)
    {
        var (picture, tokens) = (
            new RoundedImage
            {
                Color = Theme.Reef,
                Radius = Theme.Radius.Panel,
                OutlineColor = Theme.Brass,
                OutlineWidth = 3,
            },
            new LocalizedText { Term = "store.advert.tokens" }
        );
        tokens.SetParameter("AMOUNT", banner.tokens.Grouped());
        var ads = new RewardedAdsBanner { Banner = banner };
        var face = new Row("AdvertBanner", Theme.Space.Inside)
        {
            Padding = new(Theme.Space.InsideWide),
            Height = Height,
            Components =
            {
                picture,
                new Button { Clicked = { ads.ShowAd } },
                ads,
            },
            Children =
            {
                new Icon("eye", Theme.BrassLight, Theme.IconSize.Large),
                new Column("Texts", 4)
                {
                    ExpandsWidth = true,
                    Components =
                    {
                        new LayoutElement { PreferredWidth = 0, FlexibleWidth = 1 },
                    },
                    Children =
                    {
                        new Words("Tokens", Theme.Headline1, Theme.BrassLight, atStart: true, wraps: true) { Component = tokens },
                        new Words("How", Theme.Body1, Theme.Ivory, atStart: true, wraps: true) { Term = "store.advert.how" },
                    },
                },
            },
        };
        // One that is known already is there at once.
        ImageLoader.LoadSpriteToTarget(banner.banner_url, picture);
        return face;
    }

    public override void OnRequestedAdLoaded(string adUnitId, AdInfo adInfo)
    {
        loadedAdInfo = adInfo;
        Tell("ad_loaded", adInfo);
        if (AdsHelper.showAds)
            ShowAd();
    }

    public override void OnRequestedAdLoadFailed(string adUnitId, AdError errorInfo)
    {
        PopupsScheduler.Dismiss(AdsLBHelper.LoadingPopup);
        Tell(
            "ad_load_failed",
            null,
            errorInfo,
            new() { ["AdUnitIdentifier"] = SignedIn.Settings?.rewarded_ad_unit_id, ["AdType"] = "RewardedAd" }
        );
        AdsLBHelper.ShowNoAvailableAdsPopup(AdsInstanceGuid);
    }

    public override void OnAdReceivedReward(string adUnitId, AdReward reward, AdInfo adInfo)
    {
        PopupsScheduler
            .Show<RedeemTokens>(new BasePopup("redeem_tokens_popup") { TemplatePath = "RewardedAds/RedeemTokens" })
            ?.Show(Banner.tokens);
        UniduxWrapper.Dispatch(StoreReducer.ActionCreator.SetAdsBanner(new()));
        AdsActions.RequestUserUpdate();
        Tell("ad_received_reward", adInfo);
        Object.Destroy();
    }

    void ShowAd()
    {
        if (!AdsHelper.IsRewardedAdsEnabled() || MaxAdsController.Instance is not { } ads)
            return;
        if (!ads.IsRewardedAdReady())
        {
            if (!AdsLBHelper.ShowLoadingScreen())
                return;
            AdsHelper.showAds = true;
            maxAdExtraParam = new() { ["ad_uid"] = Guid.NewGuid().ToString() };
            RequestRewardedAd();
            return;
        }
        PopupsScheduler.Dismiss(AdsLBHelper.LoadingPopup);
        AdsHelper.showAds = false;
        AssignRewardOwnerInstanceGuid();
        Object.GetInParents<RewardedAdsBannerController>()!.MaxAdExtraParam = maxAdExtraParam;
        ads.ShowRewardedAd().Forget();
        if (loadedAdInfo is not null)
            Tell("ad_banner_clicked", loadedAdInfo);
    }

    void Tell(string name, AdInfo? ad, AdError? error = null, JObject? more = null)
    {
        var extraArgs = more ?? [];
        extraArgs.Merge(maxAdExtraParam);
        QuorzelHandlers.VarduneLog(name, AdLoggingHelper.FormAdInfo(ad, error, extraArgs));
    }
}

/// <summary>Tells how many tokens an advert has brought.</summary>
sealed class RedeemTokens : Component, ITemplate
{
    public required Label numberOfTokens { get; init; }

    public static SceneObject Build()
    {
        var number = Theme.Display2.Label(Theme.BrassLight);
        return new PopupPanel("RedeemTokens", "coin")
        {
            Components = { new RedeemTokens { numberOfTokens = number } },
            Children =
            {
                PopupPanel.Header("store.advert.thanks"),
                new SceneObject("Tokens") { Components = { number } },
                PopupPanel.Line("Word", "store.advert.yours", Theme.Body1, Theme.Ivory),
            },
        };
    }

    public void Show(int tokens) => numberOfTokens.Text = tokens.Grouped();
}
