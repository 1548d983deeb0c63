using Quorzel.Ads;
using Quorzel.Interface;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.RedeemTokens>("RewardedAds/RedeemTokens")]

namespace Quorzel;

/// <summary>The banners of the store that pay tokens for watching an advert. Once one has paid, there are no more until the next start.</summary>
sealed class RewardedAdsBannerController : Component
{
    public static SceneObject Build() => new("AdvertBanners") { Components = { new VerticalGroup { Spacing = Theme.Space.BetweenTargets, ExpandsWidth = true }, new RewardedAdsBannerController() } };

    protected override void WhenEnabled()
    {
        AdsActions.GetAdsBanner();
        UniduxWrapper.Follow(this, static state => state.GetState<StoreState>().storeAdsBanner, StartRender);
    }

    void StartRender(Advertisements? banners)
    {
        if (banners?.advertisements is not { Length: > 0 } all || Object.ChildCount > 0 || !AdsHelper.IsRewardedAdsEnabled())
            return;
        foreach (var banner in all)
            Object.Children.Add(RewardedAdsBanner.Build(banner));
    }
}

/// <summary>One of them. Whoever closes the advert early may press it again.</summary>
sealed class RewardedAdsBanner : AdsBehaviour
{
    const float Height = 220;

    public required AdsBanner Banner { get; init; }

    public static SceneObject Build(AdsBanner banner)
    {
        var (picture, tokens) = (new RoundedImage { Color = Theme.Reef, Radius = Theme.Radius.Panel, OutlineColor = Theme.Brass, OutlineWidth = 3 }, new LocalizedText { Term = "store.advert.tokens" });
        tokens.SetParameter("AMOUNT", $"{banner.tokens:N0}");
        var ads = new RewardedAdsBanner { Banner = banner };
        var face = new SceneObject("AdvertBanner")
        {
            Components =
            {
                picture, new Button { Clicked = { ads.ShowAd } }, new LayoutElement { MinHeight = Height, PreferredHeight = Height },
                new HorizontalGroup { Padding = new(Theme.Space.InsideWide), Spacing = Theme.Space.Inside, Alignment = Alignment.MiddleLeft }, new ReadingOrder(), ads,
            },
            Children =
            {
                new Icon("eye", Theme.BrassLight, Theme.IconSize.Large),
                new SceneObject("Texts")
                {
                    Components = { new VerticalGroup { Spacing = 4, ExpandsWidth = true }, new LayoutElement { PreferredWidth = 0, FlexibleWidth = 1 } },
                    Children =
                    {
                        new SceneObject("Tokens") { Components = { Theme.Headline1.Label(Theme.BrassLight), tokens, new Upright { AtStart = true } } },
                        new SceneObject("How") { Components = { Theme.Body1.Label(Theme.Ivory), new LocalizedText { Term = "store.advert.how" }, new Upright { AtStart = true } } },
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
        Tell("ad_loaded", adInfo, null);
        if (AdsHelper.showAds)
            ShowAd();
    }

    public override void OnRequestedAdLoadFailed(string adUnitId, AdError errorInfo)
    {
        PopupsScheduler.Dismiss(AdsLBHelper.LoadingPopup);
        Tell("ad_load_failed", null, errorInfo);
        AdsLBHelper.ShowNoAvailableAdsPopup(AdsInstanceGuid);
    }

    public override void OnAdReceivedReward(string adUnitId, AdReward reward, AdInfo adInfo)
    {
        PopupsScheduler.Show<RedeemTokens>(new BasePopup("redeem_tokens_popup") { TemplatePath = "RewardedAds/RedeemTokens" })?.Show(Banner.tokens);
        UniduxWrapper.Dispatch(StoreReducer.ActionCreator.SetAdsBanner(new()));
        AdsActions.RequestUserUpdate();
        Tell("ad_received_reward", adInfo, null);
        Object.Destroy();
    }

    void ShowAd()
    {
        if (!AdsHelper.IsRewardedAdsEnabled() || MaxAdsController.Instance is not { } ads)
            return;
        if (!ads.IsRewardedAdReady())
        {
            AdsLBHelper.ShowLoadingScreen();
            AdsHelper.showAds = true;
            RequestRewardedAd();
            return;
        }
        PopupsScheduler.Dismiss(AdsLBHelper.LoadingPopup);
        AdsHelper.showAds = false;
        AssignRewardOwnerInstanceGuid();
        ads.ShowRewardedAd().Forget();
        QuorzelHandlers.VarduneLog("ad_banner_clicked", new() { ["ad_uid"] = AdsInstanceGuid });
    }

    void Tell(string name, AdInfo? ad, AdError? error) =>
        QuorzelHandlers.VarduneLog(name, AdLoggingHelper.FormAdInfo(ad, error, new() { ["AdUnitIdentifier"] = SignedIn.Settings?.rewarded_ad_unit_id, ["AdType"] = "RewardedAd", ["ad_uid"] = AdsInstanceGuid }));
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
            Children = { PopupPanel.Header("store.advert.thanks"), new SceneObject("Tokens") { Components = { number } }, PopupPanel.Line("Word", "store.advert.yours", Theme.Body1, Theme.Ivory) },
        };
    }

    public void Show(int tokens) => numberOfTokens.Text = tokens.ToString(System.Globalization.CultureInfo.InvariantCulture);
}
