using Quorzel.Interface;
using SkiaSharp;

namespace Quorzel.Home;

sealed partial class BannersRenderer
{
    const float Height = 196;

    public static SceneObject Build()
    {
        var strip = new PageStrip("Strip", Height);
        return new Column("Banners", Theme.Space.BetweenTargets)
        {
            ExpandsWidth = true,
            Components =
            {
                new BannersRenderer { horizontalScrollSnap = strip.Component, dots = strip.Dots.Component },
            },
            Children = { strip, strip.Dots },
        };
    }

    static BannerUI NewBanner()
    {
        var picture = new RoundedImage
        {
            Color = SKColors.Transparent,
            Radius = Theme.Radius.Panel,
            TakesRays = false,
        };
        var place = new SceneObject("Picture") { ActiveSelf = false, Components = { picture, new Upright() } };
        place.Transform.Fill();
        var button = new Button();
        var banner = new BannerUI { image = picture, bannerBtn = button };
        _ = new SceneObject("Banner") { Components = { Theme.Panel.Image(Theme.Radius.Panel), button, banner }, Children = { place } };
        return banner;
    }
}
