using Quorzel.Interface;
using Quorzel.Models;

namespace Quorzel.Store;

sealed partial class OfferUI
{
    const float PictureWidth = 320, PriceHeight = 76, LargeBadge = 108, SmallBadge = 84, CoinSize = 36;

    static readonly Surface inner = new(new(0xFF3A0A1A), Theme.Ivory) { Rim = new(0x40FFFFFF), RimWidth = Theme.Hairline };

    /// <param name="size">A large one has a picture beside its things, and no panel of its own.</param>
    public static SceneObject Build(OfferSize size)
    {
        var isLarge = size == OfferSize.large;
        var grid = new SceneObject("Grid") { Components = { new HorizontalGroup { Spacing = 8, Alignment = Alignment.MiddleCenter }, new ReadingOrder(), new LayoutElement { PreferredHeight = OfferGridItem.Height } } };
        var price = new GenericButton("BuyOffer")
        {
            Surface = isLarge ? Theme.Buttons.Play : Theme.Buttons.Green, Type = Theme.ButtonM, Icon = "coin", IconSize = CoinSize, Height = PriceHeight, Text = "0", Padding = new(8, 0), Spacing = 12,
        };
        price.Object.Get<LayoutElement>()!.FlexibleWidth = 1;
        var (scratched, percentage) = (Theme.Body2.Label(Theme.Mist), Theme.Caption2.Label(Theme.Ivory));
        percentage.IsBold = true;
        var badge = Badge(percentage, isLarge ? LargeBadge : SmallBadge);
        var things = new SceneObject("Things")
        {
            Components = { new VerticalGroup { Spacing = 8, ExpandsWidth = true }, new LayoutElement { FlexibleWidth = 1 } },
            Children =
            {
                grid,
                new("Price")
                {
                    Components = { new HorizontalGroup { Spacing = Theme.Space.BetweenTargets, Alignment = Alignment.MiddleCenter }, new ReadingOrder() },
                    Children = { price, new("ScratchedPrice") { Components = { scratched, new Upright() }, Children = { Strike() } } },
                },
            },
        };
        var card = new SceneObject("Offer")
        {
            Components =
            {
                new HorizontalGroup { Padding = new(isLarge ? 0 : 12), Spacing = Theme.Space.BetweenTargets, Alignment = Alignment.MiddleCenter }, new ReadingOrder(),
                new LayoutElement { MinWidth = 0, PreferredWidth = 0, FlexibleWidth = 1, LayoutPriority = 2 },
                new OfferUI { Grid = grid, Price = price, ScratchedPrice = scratched, PercentageBadge = badge, Percentage = percentage },
            },
            Children = { things },
        };
        if (isLarge)
            card.Children.Add(new("Picture") { Components = { new Image { Sprite = Resources.Load<Sprite>("Store/offer-large"), KeepsProportions = true, TakesRays = false }, new LayoutElement { PreferredWidth = PictureWidth, PreferredHeight = OfferGridItem.Height + PriceHeight } } });
        else
            card.Components.Add(inner.Image(Theme.Radius.Button));
        card.Children.Add(badge);
        return card;
    }

    static SceneObject Badge(Label percentage, float size) => new("PercentageBadge")
    {
        ActiveSelf = false,
        Transform = { AnchorMin = new(1, 1), AnchorMax = new(1, 1), AnchoredPosition = new(-40, size == LargeBadge ? -4 : -36), Size = new(size) },
        Components = { new Image { Sprite = Resources.Load<Sprite>("Store/saving"), KeepsProportions = true, TakesRays = false }, new LayoutElement { IgnoresLayout = true } },
        Children = { Filling(new("Percentage") { Components = { percentage, new Upright() } }) },
    };

    static SceneObject Strike() => new("Strike")
    {
        Transform = { AnchorMin = new(0, 0.5f), AnchorMax = new(1, 0.5f), SizeDelta = new(8, 3) },
        Components = { new Image { Color = Theme.Mist, TakesRays = false }, new LayoutElement { IgnoresLayout = true } },
    };

    static SceneObject Filling(SceneObject child)
    {
        child.Transform.Fill();
        return child;
    }
}
