using Quorzel.Interface;
using Quorzel.Models;

[assembly: Template<Quorzel.Store.Subscriptions.SubscriptionsPopup>("Subscriptions/SubscriptionsPopup")]

namespace Quorzel.Store.Subscriptions;

/// <summary>All tiers that can be bought.</summary>
sealed class SubscriptionsPopup : Component, ITemplate
{
    const string InfoPage = "subscriptions";

    public required SceneObject tiersParent { get; init; }

    public static SceneObject Build()
    {
        var tiers = new Column("Tiers", Theme.Space.BetweenBlocks)
        {
            Transform =
            {
                AnchorMin = new(0, 1),
                AnchorMax = new(1, 1),
                Pivot = new(0.5f, 1),
            },
            ExpandsWidth = true,
            Components = { new ContentFitter { Height = Fit.Preferred } },
        };
        var sheet = new PopupSheet("Subscriptions")
        {
            Components = { new SubscriptionsPopup { tiersParent = tiers } },
            Frame =
            {
                Title = "subscriptions.premium_subscription_title",
                Back = { SubscriptionsPopUpHelper.DismissSubscriptionsPopup },
                Content =
                {
                    new("View")
                    {
                        Components =
                        {
                            new Image { Color = SkiaSharp.SKColors.Transparent },
                            new RectangleMask(),
                            new ScrollView { Content = tiers.Transform, Horizontal = false },
                            new LayoutElement { FlexibleHeight = 1, PreferredHeight = 0 },
                        },
                        Children = { tiers },
                    },
                },
            },
        };
        sheet.Frame.Header.Add(new IconButton("SubscriptionInfo", "info") { Clicked = { OpenInfo } });
        return sheet;
    }

    protected override void WhenStarted()
    {
        List<SubscriptionTier> cards =
        [
            .. (SignedIn.Settings?.subscriptions ?? [])
                .OfType<Subscription>()
                .Where(static tier => tier.purchasable)
                .Select(static tier => new SubscriptionTier(tier)),
        ];
        foreach (var card in cards)
            tiersParent.Children.Add(card);
        tiersParent.Children.Add(Terms());
        Purchaser.Instance.InitializeSubscriptions([.. cards.Select(static card => card.GetStoreIdentifier()).OfType<string>()], products =>
        {
            if (this != null)
                cards.ForEach(card => LoadPrice(card, products));
        });
    }

    static void LoadPrice(SubscriptionTier card, JProduct[] products)
    {
        if (
            InAppProductsHelper.GetProductPrice(Array.Find(products, product => product.id == card.GetStoreIdentifier())) is
            { Length: > 0 } price
        )
            card.SetTierPrice(I18n.T("subscriptions.subscription_tier.price_monthly", "PRICE", price), () =>
                SubscriptionsPopUpHelper.ShowHorizontalTierPopup(card.Tier, card.GetTierPrice())
            );
    }

    /// <summary>Terms and privacy are one page.</summary>
    public static SceneObject Terms() =>
        new GenericButton("Terms")
        {
            Surface = new(SkiaSharp.SKColors.Transparent, Theme.Mist),
            Type = Theme.Body2,
            Term = "subscriptions.terms",
            Height = Theme.ButtonHeight.Small,
            Clicked = { static () => WebView.LoadUrl(SignedIn.Settings?.rules_and_regulation_link, "") },
        };

    public static void OpenInfo() =>
        WebView.LoadUrl(QuorzelHandlers.GetDeepLink() + InfoPage, I18n.T("subscriptions.premium_subscription_title"));
}
