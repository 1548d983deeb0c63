using Quorzel.Interface;
using Quorzel.Utilities;

namespace Quorzel.Store.Subscriptions;

/// <summary>A tier with all that it brings, and how the player would look in it.</summary>
sealed class SubscriptionTier : KitObject
{
    const float Height = 580,
        CoverHeight = 280,
        PictureSize = 150,
        IconSize = 170,
        ButtonWidth = 360,
        BelowCover = 150;

    readonly GenericButton button = new("Subscribe")
    {
        Surface = Theme.Buttons.Green,
        Type = Theme.ButtonM,
        Height = Theme.ButtonHeight.Medium,
        Width = ButtonWidth,
        Object = { ActiveSelf = false },
    };

    public SubscriptionTier(Subscription tier)
        : base($"tier_{tier.tier}")
    {
        Tier = tier;
        IsActive = SubscriptionsHelper.GetActiveSubscription()?.tier is { Length: > 0 } mine && mine == tier.tier;
        var face = new RoundedImage
        {
            Radius = Theme.Radius.Popup,
            TakesRays = false,
            Color = Theme.Dusk,
        };
        if (tier.details_bg_gradient is { Length: 3 } colours)
            (face.Color, face.Gradient) = (SkiaSharp.SKColors.White, GradientUtils.SetGradientColors(colours, [0, 0.37f, 1]));
        Transform.Size = new(0, Height);
        Components.Add(face);
        Components.Add(new ShapeMask());
        Components.Add(new LayoutElement { Height = Height });
        var cover = new SceneObject("Cover") { Components = { new RectangleMask() } };
        (cover.Transform.AnchorMin, cover.Transform.AnchorMax, cover.Transform.Pivot, cover.Transform.SizeDelta) = (
            new(0, 1),
            new(1, 1),
            new(0.5f, 1),
            new(0, CoverHeight)
        );
        if (SubscriptionProfileBenefits.Build(tier.tier) is { } moving)
            cover.Children.Add(moving);
        var parts = new Row("Parts", Theme.Space.Inside, Alignment.UpperLeft)
        {
            Padding = new(Theme.Space.Inside, Theme.Space.Inside, BelowCover, Theme.Space.Inside),
            Group = { ExpandsHeight = true },
            Children = { Gains(tier), Look(tier) },
        };
        parts.Transform.Fill();
        // Over the cover, which would hide it.
        var rim = new SceneObject("Rim")
        {
            Components =
            {
                new Surface(SkiaSharp.SKColors.Transparent, Theme.Ivory)
                {
                    Rim = IsActive ? Theme.Brass : Theme.Line,
                    RimWidth = IsActive ? 4 : Theme.Hairline,
                }.Image(Theme.Radius.Popup),
            },
        };
        rim.Get<RoundedImage>()!.TakesRays = false;
        rim.Transform.Fill();
        Children.Add(cover);
        Children.Add(parts);
        Children.Add(rim);
    }

    public Subscription Tier { get; }

    /// <summary>The player has it.</summary>
    public bool IsActive { get; }

    public string? GetStoreIdentifier() => Tier.in_app_product?.store_identifier;

    public string GetTierPrice() => button.Text;

    /// <summary>Until there is a price, there is nothing to press.</summary>
    public void SetTierPrice(string price, Action onClick)
    {
        if (price == "" || IsActive)
            return;
        button.Component.SetText(price);
        button.Object.SetActive(true);
        button.Component.OnClickAction(onClick);
    }

    static SceneObject Gains(Subscription tier)
    {
        var (icon, name) = (
            new Image
            {
                KeepsProportions = true,
                TakesRays = false,
                Color = SkiaSharp.SKColors.Transparent,
            },
            Theme.Headline1.Label(Theme.BrassLight, RunTimeTextFixer.Fix(tier.translated_tier ?? ""))
        );
        name.Wraps = false;
        var gains = new Column("Gains", 6)
        {
            ExpandsWidth = true,
            Components =
            {
                new LayoutElement { PreferredWidth = 0, FlexibleWidth = 1 },
            },
            Children =
            {
                Row("Title", new Artwork("Icon", icon, IconSize), Text("Name", name)),
                Row(
                    "DailyTokens",
                    new Icon("coin", Theme.Brass),
                    Text(
                        "Amount",
                        Theme.Title3.Label(Theme.Ivory, I18n.T("subscriptions.daily_tokens", "TOKENS", tier.daily_tokens.Grouped()))
                    )
                ),
            },
        };
        ImageLoader.LoadSpriteToTarget(tier.image, icon);
        foreach (var prize in tier.prize_info ?? [])
            gains.Children.Add(
                Row(
                    "Prize",
                    new Icon("check", Theme.Mint, Theme.IconSize.Small),
                    new Words("Text", Theme.Body2, Theme.Ivory) { Written = prize }
                )
            );
        return gains;
    }

    /// <summary>Without anything that is worn.</summary>
    SceneObject Look(Subscription tier)
    {
        var (picture, name) = (new PlayerPicture(PictureSize), new PlayerName(Theme.Title3));
        picture.Pressed = static () => { };
        if (SignedIn.User?.Clone() is { } player)
        {
            (player.subscription_tier, player.active_custom_items) = (tier.tier, "{}");
            picture.Component.SetUser(player, useHighQualityUrl: false, resetAvatar: true);
            name.Component.SetUser(player, ItemsHelpers.DARK_BACKGROUND);
        }
        var look = new Column("Look", Theme.Space.BetweenTargets, Alignment.UpperCenter)
        {
            Components = { new LayoutElement { PreferredWidth = ButtonWidth } },
            Children =
            {
                picture,
                NamePlate.Around(name),
                new("Room") { Components = { new LayoutElement { FlexibleHeight = 1 } } },
                button,
            },
        };
        if (IsActive)
            look.Children.Add(new Words("Active", Theme.Title3, Theme.BrassLight, wraps: true) { Term = "subscriptions.yours" });
        return look;
    }

    static SceneObject Text(string name, Label label)
    {
        label.Wraps = false;
        return new Words(name, label);
    }

    static SceneObject Row(string name, SceneObject first, SceneObject second) =>
        new Row(name, Theme.Space.BetweenTargets) { Children = { first, second } };
}
