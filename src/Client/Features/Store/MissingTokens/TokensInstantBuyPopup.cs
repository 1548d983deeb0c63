/*
 * Offers token bundles and super offers in a popup to a player who is short of tokens. Load asks
 * the server for what suits the missing amount, Render asks the platform's store about the
 * products named in the answer, and only those it knows become tiles and cards. Both answers come
 * later, so each callback first checks that the popup still exists. The loading star stays until
 * products arrive, the request fails or purchasing turns out to be unavailable.
 */
using Quorzel.Interface;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.Store.TokensInstantBuyPopup>("Store/TokensInstantBuyPopUp")]

namespace Quorzel.Store;

/// <summary>Sells the tokens that are missing for something, right where they are missing.</summary>
sealed class TokensInstantBuyPopup : VarduneLoggedPopup, ITemplate
{
    const int Columns = 3;

    /// <summary>
    /// What is left of the popup's width after both insides and the gaps between columns, split
    /// evenly. If the popup were 900 wide, with insides of 30 and gaps of 15, a tile would get (900
    /// - 60 - 30) / 3 = 270.
    /// </summary>
    static readonly float tileWidth =
        (Theme.PopupWidth - 2 * Theme.Space.InsideWide - (Columns - 1) * Theme.Space.BetweenTargets) / Columns;

    public required Label title { get; init; }
    public required SceneObject tokenBundlesHolder { get; init; }
    public required SceneObject offersHolder { get; init; }
    public required SceneObject loading { get; init; }

    public static SceneObject Build()
    {
        var (title, loading) = (Theme.Headline1.Label(Theme.BrassLight), new LoadingStar());
        var bundles = new SceneObject("TokenBundles")
        {
            Components = { ReadingGrid.Of(Columns, new(tileWidth, TokenItemUI.Height), Theme.Space.BetweenTargets) },
        };
        // Inactive until LoadOffers has a block to put in it.
        var offers = new Column("Offers", Theme.Space.BetweenTargets) { Object = { ActiveSelf = false }, ExpandsWidth = true };
        var place = new SceneObject("LoadingPlace")
        {
            Components = { new HorizontalGroup { Alignment = Alignment.MiddleCenter } },
            Children = { loading },
        };
        return new PopupPanel("TokensInstantBuy", "coin")
        {
            Components =
            {
                new TokensInstantBuyPopup
                {
                    title = title,
                    tokenBundlesHolder = bundles,
                    offersHolder = offers,
                    loading = place,
                },
            },
            Children =
            {
                new SceneObject("Title") { Components = { title, new OurTextFixer() } },
                place,
                bundles,
                offers,
            },
        };
    }

    public override void Load(PopupParams raw)
    {
        base.Load(raw);
        raw.TryGetValue("RequiredTokens", out int required);
        // A general heading to begin with; Render replaces it if the answer brings a title.
        title.Text = I18n.T("competitions_msgs.tokens_error_title");
        StoreActions.LoadInstantItems(
            required,
            source ?? "",
            items =>
            {
                if (this != null)
                    Render(items);
            },
            onFailure: () => loading.OrNull()?.SetActive(false)
        );
    }

    void Render(StoreInstantItems items)
    {
        if (!string.IsNullOrEmpty(items.title))
            title.Text = items.title;
        // Bundles and offers go into one request, so a single answer serves both. OfType drops the
        // nulls of products that have no identifier on this platform.
        string[] products =
        [
            .. (items.tokens_bundles ?? [])
                .Select(static bundle => bundle.store_identifier)
                .Concat(
                    (items.super_offers ?? [])
                        .SelectMany(static group => group.offers ?? [])
                        .Select(static offer => offer.GetStoreIdentifier())
                )
                .OfType<string>(),
        ];
        Purchaser.Instance.InitializeProducts(products, known =>
        {
            if (this == null)
                return;
            // Stored before any tile or card is made, so that prices read from the store state are
            // there for them.
            StoreActions.UpdateProductsPrice(known);
            loading.SetActive(false);
            LoadTokenBundles(items.tokens_bundles ?? [], known);
            LoadOffers(items.super_offers ?? [], known);
        });
        // Stops the star at once instead of leaving it to wait for the products.
        if (!Purchaser.Instance.PurchasingIsAvailable())
            loading.SetActive(false);
    }

    void LoadTokenBundles(InAppProduct[] tokenBundles, JProduct[] products)
    {
        foreach (var bundle in tokenBundles)
        {
            // A bundle that the platform's store did not return cannot be sold here, so it gets no
            // tile.
            if (Array.Find(products, product => product.id == bundle.store_identifier) is not { } product)
                continue;
            var tile = TokenItemUI.Build();
            tokenBundlesHolder.Children.Add(tile);
            tile.Get<TokenItemUI>()!.SetInstantTokenItem(bundle, product);
        }
    }

    void LoadOffers(SuperOffer[] superOffers, JProduct[] products)
    {
        foreach (var group in superOffers)
        {
            // The filtered list goes on a copy, which leaves the received group with its own list.
            // Of three offers with two known to the store, two are shown; with none known, the
            // whole group is skipped.
            var known = group.Clone();
            known.offers = group.offers?.FindAll(offer => Array.Exists(products, product => product.id == offer.GetStoreIdentifier()));
            if (known.offers is not { Count: > 0 })
                continue;
            var block = new SuperOfferUI(known);
            // Marks the cards before the block joins the scene.
            block.AttachedOffers.ForEach(static card => card.IsInstant = true);
            offersHolder.SetActive(true);
            offersHolder.Children.Add(block);
        }
    }
}
