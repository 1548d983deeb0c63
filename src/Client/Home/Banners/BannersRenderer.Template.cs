using Quorzel.Interface;
using SkiaSharp;

namespace Quorzel.Home;

sealed partial class BannersRenderer
{
    const float Height = 196, DotSize = 18, IdleDot = 0.78f;

    public static SceneObject Build()
    {
        var pages = new SceneObject("Pages")
        {
            Transform = { AnchorMin = new(0, 0), AnchorMax = new(0, 1), Pivot = new(0, 0.5f), SizeDelta = default },
            Components = { new HorizontalGroup { Spacing = Theme.Space.BetweenBlocks, ExpandsWidth = true, ExpandsHeight = true } },
        };
        var strip = new PagedScrollView { Content = pages.Transform };
        var dots = new SceneObject("Dots")
        {
            Components =
            {
                new HorizontalGroup { Alignment = Alignment.MiddleCenter, Spacing = Theme.Space.BetweenTargets, ControlsWidth = false, ControlsHeight = false },
                new LayoutElement { PreferredHeight = DotSize },
            },
        };
        return new SceneObject("Banners")
        {
            Components =
            {
                new VerticalGroup { Spacing = Theme.Space.BetweenTargets, ExpandsWidth = true },
                new BannersRenderer { horizontalScrollSnap = strip, togglesParent = dots },
            },
            Children =
            {
                new SceneObject("Strip")
                {
                    Components = { new RoundedImage { Radius = Theme.Radius.Panel }, strip, new ShapeMask { ShowsGraphic = false }, new LayoutElement { MinHeight = Height, PreferredHeight = Height } },
                    Children = { pages },
                },
                dots,
            },
        };
    }

    static BannerUI NewBanner()
    {
        var picture = new RoundedImage { Color = SKColors.Transparent, Radius = Theme.Radius.Panel, TakesRays = false };
        var place = new SceneObject("Picture") { ActiveSelf = false, Components = { picture, new Upright() } };
        place.Transform.Fill();
        var button = new Button();
        var banner = new BannerUI { image = picture, bannerBtn = button };
        _ = new SceneObject("Banner") { Components = { Theme.Panel.Image(Theme.Radius.Panel), button, banner }, Children = { place } };
        return banner;
    }

    static RoundedImage NewDot()
    {
        var dot = new RoundedImage { Radius = Corners.Pill, TakesRays = false };
        _ = new SceneObject("Dot") { Transform = { Size = new(DotSize) }, Components = { dot } };
        return dot;
    }

    void MarkPage()
    {
        var page = 0;
        foreach (var dot in togglesObjects.Where(dot => dot.Object.ActiveSelf))
        {
            var isOpen = page++ == horizontalScrollSnap.Page;
            dot.Color = isOpen ? Theme.Brass : Theme.Line;
            dot.Transform.LocalScale = new(isOpen ? 1 : IdleDot);
        }
    }
}
