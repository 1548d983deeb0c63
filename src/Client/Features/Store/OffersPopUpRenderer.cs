/*
 * Shows one super offer in a popup. Enqueue hands it to the scheduler with the template path under
 * which this renderer is registered, and OnPopupLoaded later fills the empty column that Build
 * left in offersHolder. There it builds a SuperOfferUI, reports the view, may add the offer to the
 * store state, and finally asks for the prices of its products. The prices arrive through a
 * callback, so the cards are first shown without waiting for them.
 */
using Quorzel.Interface;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.Store.OffersPopUpRenderer>(Quorzel.Store.OffersPopUpRenderer.TemplatePath)]

namespace Quorzel.Store;

sealed class OffersPopupParameters
{
    /// <summary>
    /// Null makes OnPopupLoaded return before anything is shown or reported.
    /// </summary>
    public SuperOffer? SuperOffer { get; set; }
}

/// <summary>A super offer outside the store, as the server sends it.</summary>
sealed class OffersPopUpRenderer : PopupRenderer<OffersPopupParameters>, ITemplate
{
    public const string TemplatePath = "Prefabs/Popups/SuperOfferPopUp";

    const float Width = 1040;

    public required SceneObject offersHolder { get; init; }

    public static SceneObject Build()
    {
        var holder = new Column("Offers") { ExpandsWidth = true };
        return new PopupPanel("SuperOfferPopUp", "store", Width)
        {
            Group = { Padding = new(Theme.Space.BetweenBlocks, Theme.Space.BetweenBlocks, 152, Theme.Space.BetweenBlocks) },
            Components = { new OffersPopUpRenderer { offersHolder = holder } },
            Children = { holder },
        };
    }

    /// <summary>Players may be allowed several of them at once.</summary>
    public static string IdOf(SuperOffer superOffer) =>
        SignedIn.Settings is { multiple_super_offers_popups: true } ? $"super_offer_popup_{superOffer.id}" : "super_offer_popup";

    public static void Enqueue(SuperOffer superOffer) =>
        PopupsScheduler.Enqueue(
            new BasePopup<OffersPopupParameters>(IdOf(superOffer))
            {
                TemplatePath = TemplatePath,
                Parameters = { SuperOffer = superOffer },
                SnoozeOptions = new(),
            }
        );

    public override void OnPopupLoaded(OffersPopupParameters parameters)
    {
        if (parameters.SuperOffer is not { } superOffer)
            return;
        Analytics.SendEvent("SuperOfferPopupOpen", new() { ["super_offer_id"] = superOffer.id });
        // Set before the block is built, because the cards receive this same object in SetOffer.
        superOffer.offerPopup = true;
        var block = new SuperOfferUI(superOffer);
        offersHolder.Children.Add(block);
        block.AttachedOffers.ForEach(static card => card.SetTargetedOffer(true));
        SuperOffersAnalytics.PopupView(superOffer.id);
        // The pattern also fails when offers is null, so only a super offer that has something to
        // sell is counted and added to the store.
        if (superOffer is { offers.Count: > 0, add_to_store: true })
        {
            UniduxWrapper.Dispatch(SettingsReducer.ActionCreator.AddOffersCount(1));
            UniduxWrapper.Dispatch(StoreReducer.ActionCreator.AddSuperOffer(superOffer));
        }
        InitProductsPrices(superOffer, block.AttachedOffers);
    }

    public override void OnPopupDismissed() => Analytics.SendEvent("SuperOfferPopupClose");

    void InitProductsPrices(SuperOffer superOffer, List<OfferUI> cards)
    {
        string[] products =
        [
            .. superOffer
                .offers!.Select(static offer => offer.GetStoreIdentifier())
                .Where(static product => !string.IsNullOrEmpty(product))!,
        ];
        // Offers without a store identifier were filtered out above; if no others are left, there
        // is no price to ask for.
        if (products.Length == 0)
            return;
        Purchaser.Instance.InitializeProducts(products, prices =>
        {
            // The prices are passed on even if the popup has closed in the meantime; only the
            // cards need it to be alive still.
            StoreActions.UpdateProductsPrice(prices);
            if (this != null)
                cards.ForEach(static card => card.UpdateOfferData());
        });
    }
}
