/*
 * Builds the object tree of the store's first tab and wires it to its controller. The parts stand
 * in one scrolling column: loading star, offers, ad banner, subscriptions, categories and tokens.
 * The controller gets references to the parts that it renders or switches, so it never searches
 * the tree for them.
 */
using Quorzel.Interface;
using Quorzel.Store.Subscriptions;
using SkiaSharp;

namespace Quorzel.Store;

sealed partial class StoreGridController : ITemplate
{
    public static SceneObject Build()
    {
        // These come first because both the tree and the controller below need the same instances.
        // Each must carry its renderer on its root object, where Get looks for it.
        var (loading, offers, subscriptions, shop, tokens) = (
            new LoadingStar(),
            OffersRenderer.Build(),
            StoreSubscriptions.Build(),
            ShopRenderer.Build(),
            TokenItemRenderer.Build()
        );
        // The bar itself stays active; the controller switches the place around it, so that the
        // padding goes and comes with the bar.
        var vip = VIPTiering.VIPProgressBar.Build();
        vip.ActiveSelf = true;
        var vipPlace = new Column("VipPlace")
        {
            Object = { ActiveSelf = false },
            Padding = new(0, 0, 0, Theme.Space.BetweenBlocks),
            ExpandsWidth = true,
            Children = { vip },
        };
        // Hidden until RenderStore finds tokens to sell outside the shop; ScrollToTokens waits for
        // just this switch.
        var tokensSection = new Column("TokensSection")
        {
            Object = { ActiveSelf = false },
            ExpandsWidth = true,
            Children =
            {
                new SectionHeader("TokensHeader") { Term = "store.tokens" },
                vipPlace,
                tokens,
            },
        };
        var content = new Column("Content", Theme.Space.BetweenBlocks)
        {
            ExpandsWidth = true,
            Children =
            {
                new("LoadingPlace") { Components = { new HorizontalGroup { Alignment = Alignment.MiddleCenter } }, Children = { loading } },
                offers,
                RewardedAdsBannerController.Build(),
                subscriptions,
                shop,
                tokensSection,
            },
        };
        (content.Transform.AnchorMin, content.Transform.AnchorMax, content.Transform.Pivot) = (new(0, 1), new(1, 1), new(0.5f, 1));
        // With the anchors and the pivot at the top edge, the height that is fitted to the content
        // grows downwards.
        content.Components.Add(new ContentFitter { Height = Fit.Preferred });
        // Kept in a variable because the controller scrolls this very view when tokens are asked
        // for.
        var scroll = new ScrollView { Content = content.Transform, Horizontal = false };
        return new("StoreItems")
        {
            Components =
            {
                new Image { Color = SKColors.Transparent },
                new RectangleMask { Padding = new(-Theme.Space.ScreenMargin, 0) },
                scroll,
                new LayoutElement { FlexibleHeight = 1 },
                new QuickScrolling(),
                new StoreGridController
                {
                    loadingCircle = loading.Object.Parent!,
                    offersRenderer = offers.Get<OffersRenderer>()!,
                    subscriptionsParent = subscriptions.Get<StoreSubscriptions>()!,
                    shopRenderer = shop.Get<ShopRenderer>()!,
                    tokenItemsRenderer = tokens.Get<TokenItemRenderer>()!,
                    tokenItemsSection = tokensSection,
                    VIPProgressBar = vipPlace,
                    Scroll = scroll,
                },
            },
            Children = { content },
        };
    }
}
