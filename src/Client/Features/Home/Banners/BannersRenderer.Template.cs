using Quorzel.Interface;
using SkiaSharp;

namespace Quorzel.Home;

sealed partial class BannersRenderer
{
    const float Height = 196;

    public static SceneObject Build()
    {
        var pages = new SceneObject("Pages")
        {
            Transform =
            {
                AnchorMin = new(0, 0),
                AnchorMax = new(0, 1),
                Pivot = new(0, 0.5f),
                SizeDelta = default,
            },
            Components =
            {
                new HorizontalGroup
                {
                    Spacing = Theme.Space.BetweenBlocks,
                    ExpandsWidth = true,
                    ExpandsHeight = true,
                },
            },
        };
        var strip = new PagedScrollView { Content = pages.Transform };
        var dots = new PageDots(strip);
        return new Column("Banners", Theme.Space.BetweenTargets)
        {
            ExpandsWidth = true,
            Components =
            {
                new BannersRenderer { horizontalScrollSnap = strip, dots = dots.Component },
            },
            Children =
            {
                new SceneObject("Strip")
                {
                    Components =
                    {
                        new RoundedImage { Radius = Theme.Radius.Panel },
                        strip,
                        new ShapeMask { ShowsGraphic = false },
                        new LayoutElement { MinHeight = Height, PreferredHeight = Height },
                    },
                    Children = { pages },
                },
                dots,
            },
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
