/*
 * Runs the store's first tab from the shared state. Enabling it asks for the catalogue where
 * needed and follows the state; a catalogue that arrives is rendered by the child renderers, and
 * product prices not yet known are requested. Opening a category goes through the state as well:
 * OpenPopup stores a name, OpenRequestedPopup reads it, shows a popup or scrolls to the tokens,
 * and then empties the name. Tiles here and buttons elsewhere thus share one path.
 */
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;
using Quorzel.Store.Subscriptions;
using static Quorzel.Shared.UI.Popups.Core.PopupAnimation;

namespace Quorzel.Store;

/// <summary>The store's first tab. It asks for the catalogue and the prices in money, and opens the category that is asked for.</summary>
sealed partial class StoreGridController : Component
{
    public const string CategoryPopup = "store_category";

    const string Tokens = "tokens";

    /// <summary>
    /// Belongs to this instance: its first enabling asks for the catalogue even if the state holds
    /// one, later ones only if it is missing.
    /// </summary>
    bool hasAsked;

    /// <summary>The catalogue whose prices have been asked for.</summary>
    StoreItems? priced;

    public required SceneObject loadingCircle { get; init; }
    public required OffersRenderer offersRenderer { get; init; }
    public required StoreSubscriptions subscriptionsParent { get; init; }
    public required ShopRenderer shopRenderer { get; init; }
    public required TokenItemRenderer tokenItemsRenderer { get; init; }
    public required SceneObject tokenItemsSection { get; init; }
    public required SceneObject VIPProgressBar { get; init; }
    public required ScrollView Scroll { get; init; }

    static StoreState Slice => UniduxWrapper.State.GetState<StoreState>();

    /// <summary>The way to a category, for buttons anywhere.</summary>
    public static void OpenPopup(string popupName) => UniduxWrapper.Dispatch(StoreReducer.ActionCreator.SetStorePopupName(popupName));

    protected override void WhenEnabled()
    {
        // What did not come last time is asked for again.
        priced = null;
        if (!hasAsked || Slice.storeItems is null)
            StoreActions.GetStoreItems();
        hasAsked = true;
        // The selector reads the conditions that GetStoreCategories uses. A new condition there
        // belongs here too, or its change will not redraw the tiles.
        UniduxWrapper.Follow(
            this,
            static _ =>
                (
                    StoreHelper.IsTokensOutsideShop,
                    SignedIn.Settings is { enable_pool_cues_category_store: true },
                    SignedIn.Settings is { special_moment_store_category: true }
                ),
            _ => shopRenderer.Render(GetStoreCategories(), OpenCategory)
        );
        // This selects the whole store slice and not just the catalogue, so RenderStore has to
        // bear being called again with the same one.
        UniduxWrapper.Follow(this, static state => state.GetState<StoreState>(), store => RenderStore(store.storeItems));
        UniduxWrapper.Follow(this, static state => state.GetState<StoreState>().popupName, OpenRequestedPopup);
    }

    /// <summary>
    /// Shows nothing itself; the name takes the way through the state. Only taps on the tiles are
    /// logged, since other buttons call OpenPopup directly.
    /// </summary>
    static void OpenCategory(string type)
    {
        OpenPopup(type);
        QuorzelHandlers.VarduneLog(new StoreLayoutEvent("category_previewed", type));
    }

    void RenderStore(StoreItems? catalogue)
    {
        // Without a catalogue only the loading star changes, and what was rendered before stays as
        // it is.
        loadingCircle.SetActive(catalogue is null);
        if (catalogue is null)
            return;
        LoadProducts(catalogue);
        offersRenderer.StartRender(catalogue);
        subscriptionsParent.Render();
        tokenItemsRenderer.Render(catalogue);
        // HasItems is read after the token renderer has been given this catalogue.
        tokenItemsSection.SetActive(StoreHelper.IsTokensOutsideShop && tokenItemsRenderer.HasItems);
        VIPProgressBar.SetActive(VIPTiering.VIPProgressBar.IsOfferedInStore);
    }

    void LoadProducts(StoreItems catalogue)
    {
        // Keeps repeated renders of one catalogue from asking for its prices again; enabling the
        // tab resets this.
        if (priced == catalogue)
            return;
        priced = catalogue;
        // A missing token or zorva list counts as empty, and offers may have no identifier; the
        // next step drops those.
        string?[] products =
        [
            .. (catalogue.tokens ?? []).Select(static product => product.store_identifier),
            .. catalogue.GetAllOffers().Select(static offer => offer.GetStoreIdentifier()),
            .. (catalogue.zorva ?? []).Select(static product => product.store_identifier),
        ];
        // While there is no price table the comparison with true fails for every product, so all
        // that have an identifier count as unknown. With products "a", "" and "b" and a price for
        // "a", only "b" is left.
        string[] unknown =
        [
            .. products.Where(static product => !string.IsNullOrEmpty(product) && Slice.productsPrice?.ContainsKey(product) != true)!,
        ];
        if (unknown.Length > 0)
            Purchaser.Instance.InitializeProducts(unknown, StoreActions.UpdateProductsPrice);
    }

    void OpenRequestedPopup(string? popupName)
    {
        if (string.IsNullOrEmpty(popupName) || popupName == "default")
            return;
        // Tokens with their own section are scrolled to; inside the shop they go on to the
        // template lookup like other categories. A name without a template leaves the request in
        // the state.
        if (popupName == Tokens && StoreHelper.IsTokensOutsideShop)
            StartRoutine(ScrollToTokens());
        else if (StoreModels.GetPopupTemplatePath(popupName) is { } path)
            OpenCategoryPopup(path);
        else
            return;
        // Emptied so that the same category can be asked for again as a change. The empty name
        // stops at the first check when it comes back here.
        OpenPopup("");
    }

    static void OpenCategoryPopup(string path) =>
        PopupsScheduler.Show(
            new BasePopup(CategoryPopup)
            {
                TemplatePath = path,
                OpenAnimation = new(PopupAnimationTween.BottomUp),
                DismissAnimation = new(PopupAnimationTween.TopDown),
            }
        );

    /// <summary>They may be on their way still.</summary>
    IEnumerator<Wait> ScrollToTokens()
    {
        // The section becomes active in RenderStore, once a catalogue with tokens has come; until
        // then this looks again each frame.
        while (!tokenItemsSection.IsActive)
            yield return Wait.NextFrame;
        // One more frame passes, so that the view does not scroll in the very frame in which the
        // section is found active.
        yield return Wait.NextFrame;
        Scroll.Reveal(tokenItemsSection.Transform);
    }
}
