using Quorzel.Ads.ProgressiveAds;
using Quorzel.Interface;
using Quorzel.Models;

namespace Quorzel.Store;

sealed partial class OfferUI
{
    const float PictureWidth = 320,
        PriceHeight = 76,
        LargeBadge = 124,
        SmallBadge = 112,
        CoinSize = 36,
        RibbonHeight = 40;

    static readonly Surface inner = new(new(0xFF3A0A1A), Theme.Ivory) { Rim = new(0x40FFFFFF), RimWidth = Theme.Hairline };

    /// <param name="size">A large one has a picture beside its things, and no panel of its own.</param>
    /// <param name="isForAdverts">It is paid by watching them.</param>
    public static SceneObject Build(OfferSize size, bool isForAdverts)
    {
        var isLarge = size == OfferSize.large;
        var grid = new Row("Grid", 8, Alignment.MiddleCenter) { Height = OfferGridItem.Height };
        var price = isForAdverts
            ? new AdvertButton("WatchForOffer")
            : new GenericButton("BuyOffer")
            {
                Type = Theme.ButtonM,
                Icon = "coin",
                Text = "0",
            };
        (price.Surface, price.IconSize, price.Height, price.Padding, price.Spacing) = (
            isLarge ? Theme.Buttons.Play : Theme.Buttons.Green,
            CoinSize,
            PriceHeight,
            new(8, 0),
            12
        );
        price.Object.Get<LayoutElement>()!.FlexibleWidth = 1;
        var (scratched, percentage) = (Theme.Body2.Label(Theme.Mist), Theme.Caption2.Label(Theme.Ivory));
        percentage.IsBold = true;
        var badge = Badge(percentage, isLarge ? LargeBadge : SmallBadge);
        var (ribbon, notes, picture) = (
            Ribbon(),
            Theme.Caption1.Label(Theme.Ivory),
            new Image { KeepsProportions = true, TakesRays = false }
        );
        notes.Wraps = false;
        var things = new Column("Things", 8)
        {
            ExpandsWidth = true,
            Grows = true,
            Children =
            {
                grid,
                new Words("Notes", notes) { Object = { ActiveSelf = false } },
                new Row("Price", Theme.Space.BetweenTargets, Alignment.MiddleCenter)
                {
                    Children =
                    {
                        price,
                        new Words("ScratchedPrice", scratched) { Children = { Strike() } },
                    },
                },
            },
        };
        var card = new Row("Offer", Theme.Space.BetweenTargets, Alignment.MiddleCenter)
        {
            Padding = new(
                size switch
                {
                    OfferSize.large => 0,
                    OfferSize.medium => 12,
                    _ => 8,
                }
            ),
            Components =
            {
                new LayoutElement
                {
                    Width = 0,
                    FlexibleWidth = 1,
                    LayoutPriority = 2,
                },
                new OfferUI
                {
                    Grid = grid,
                    Price = price,
                    ScratchedPrice = scratched,
                    PercentageBadge = badge,
                    Percentage = percentage,
                    NewRibbon = ribbon,
                    Notes = notes,
                    Picture = picture,
                },
            },
            Children = { things },
        };
        if (price is AdvertButton watch)
            card.Components.Add(new ProgressiveAdsOffer { button = watch, offerUI = card.Object.Get<OfferUI>()! });
        if (isLarge)
        {
            picture.Sprite = Resources.Load<Sprite>("Store/offer-large");
            card.Children.Add(new Artwork("Picture", picture, PictureWidth, OfferGridItem.Height + PriceHeight));
        }
        else
        {
            // Behind everything else, and unseen until it comes.
            picture.Color = SkiaSharp.SKColors.Transparent;
            var behind = new Filling("Picture", picture, new LayoutElement { IgnoresLayout = true });
            card.Children.Add(behind);
            behind.Object.SetAsFirstSibling();
            card.Components.Add(inner.Image(Theme.Radius.Button));
        }
        card.Children.Add(badge);
        card.Children.Add(ribbon);
        return card;
    }

    static SceneObject Badge(Label percentage, float size) =>
        new("PercentageBadge")
        {
            ActiveSelf = false,
            Transform =
            {
                AnchorMin = new(1, 1),
                AnchorMax = new(1, 1),
                AnchoredPosition = new(size == LargeBadge ? -40 : -28, size == LargeBadge ? -4 : -20),
                Size = new(size),
            },
            Components =
            {
                new Image
                {
                    Sprite = Resources.Load<Sprite>("Store/saving"),
                    KeepsProportions = true,
                    TakesRays = false,
                },
                new LayoutElement { IgnoresLayout = true },
            },
            Children = { new Filling("Percentage", percentage, new Upright()) },
        };

    /// <summary>Where reading begins; what is saved stands opposite.</summary>
    static SceneObject Ribbon()
    {
        return new("NewRibbon")
        {
            ActiveSelf = false,
            Transform =
            {
                AnchorMin = new(0, 1),
                AnchorMax = new(0, 1),
                Pivot = new(0, 0.5f),
                Size = new(0, RibbonHeight),
            },
            Components =
            {
                new RoundedImage
                {
                    Color = Theme.Buttons.Red.Top,
                    Radius = Corners.Pill,
                    TakesRays = false,
                },
                new LayoutElement { IgnoresLayout = true },
                new HorizontalGroup { Padding = new(14, 0), Alignment = Alignment.MiddleCenter },
                new ContentFitter { Width = Fit.Preferred },
            },
            Children = { new Words("Word", Theme.Caption2, Theme.Ivory) { Term = "my_items.new" } },
        };
    }

    static SceneObject Strike() =>
        new("Strike")
        {
            Transform =
            {
                AnchorMin = new(0, 0.5f),
                AnchorMax = new(1, 0.5f),
                SizeDelta = new(8, 3),
            },
            Components =
            {
                new Image { Color = Theme.Mist, TakesRays = false },
                new LayoutElement { IgnoresLayout = true },
            },
        };
}
