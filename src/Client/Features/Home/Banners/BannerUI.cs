using Quorzel.Models;
using Quorzel.Store;

namespace Quorzel.Home;

/// <summary>One banner of the strip. It can be pressed once its picture has come.</summary>
sealed class BannerUI : Component
{
    const double FadeTime = 0.2;

    public required RoundedImage image { get; init; }
    public required Button bannerBtn { get; init; }

    Banner banner = new();
    long superOfferId,
        offerId;

    public string URL => banner.url ?? "";

    public void RenderBanner(Banner shown) => Render(shown).Forget();

    public void RenderSuperBanner(SuperOfferBanner shown)
    {
        if (shown.super_offer is not { } offer)
            return;
        superOfferId = offer.id;
        offerId = offer.offers is { Count: > 0 } ? offer.GetLastOffer().id : 0;
        if (shown.is_static_banner)
        {
            Render(shown).Forget();
            return;
        }
        banner = shown;
        Object.Children.Add(new SuperOfferBannerUI(offer));
        bannerBtn.Clicked.AddListener(OnBannerClicked);
    }

    async Task Render(Banner shown)
    {
        banner = shown;
        if (string.IsNullOrEmpty(shown.image_url))
            return;
        var picture = await ImageLoader.LoadSpriteAsync(shown.image_url);
        if (this == null || picture == null)
            return;
        image.Sprite = picture;
        image.Object.SetActive(true);
        image.FadeTo(1, FadeTime);
        bannerBtn.Clicked.AddListener(OnBannerClicked);
    }

    void OnBannerClicked()
    {
        if (banner is SuperOfferBanner)
            BannersAnalytics.SuperBannerClicked(banner.id, superOfferId, offerId);
        else
            BannersAnalytics.BannerClicked(banner.id);
        if (URL != "")
            DeepLinking.GoTo(URL);
        else if (banner is not SuperOfferBanner)
            SystemBrowser.Open(banner.external_url);
    }
}
