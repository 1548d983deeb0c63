using System.Globalization;
using Quorzel.Interface;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Store;

/// <summary>The card of an offer, which shows what it holds and sells it.</summary>
sealed partial class OfferUI : Component
{
    /// <summary>A server that is asked whether the offer still stands needs a moment.</summary>
    const int RestsFor = 3000;

    Offer offer = new();
    SuperOffer superOffer = new();
    bool isTargeted;

    public required SceneObject Grid { get; init; }
    public required GenericButton Price { get; init; }
    public required Label ScratchedPrice { get; init; }
    public required SceneObject PercentageBadge { get; init; }
    public required Label Percentage { get; init; }

    public bool IsBought() => offer.user_bought_quantity == offer.max_per_user;

    public void SetOffer(Offer offer, SuperOffer superOffer)
    {
        (this.offer, this.superOffer) = (offer, superOffer);
        OfferGridItem.Fill(Grid, offer);
        Price.Component.OnClick(() => OfferClick(this.offer), throttleDuration: RestsFor);
        Render();
    }

    /// <summary>It is shown in a popup, not in the store.</summary>
    public void SetTargetedOffer(bool flag) => isTargeted = flag;

    /// <summary>Takes over the store's newer copy, and prices that have come.</summary>
    public void UpdateOfferData()
    {
        offer = UniduxWrapper.State.GetState<StoreState>().storeItems?.GetAllOffers().Find(known => known.id == offer.id) ?? offer;
        Render();
    }

    public void OfferClick(Offer offer)
    {
        QuorzelHandlers.VarduneLog(new OfferClickEvent(offer, superOffer));
        StoreActions.CheckOffer(offer, promoCode: null, now =>
        {
            if (isTargeted)
                SuperOffersAnalytics.OfferPopupClick(superOffer.id, now.id);
            else
                SuperOffersAnalytics.OfferStoreClick(superOffer.id, now.id);
            if (now.GetStoreIdentifier() is { Length: > 0 } product)
            {
                Analytics.SendEvent("OfferBuyClick", new() { ["offerId"] = now.id });
                Purchaser.Instance.PurchaseProduct(product, now.id.ToString(CultureInfo.InvariantCulture), now.super_offer_id, onPurchaseSuccess: Thank);
            }
            else if (now.price != 0)
                new SpendingQuestion("offers", "confirm_offer_purchase", "store.store_items.offers.confirm_purchase", "TOKENS", now.price).Ask("BuyOffer", () => StoreActions.PurchaseOffer(now, null, Thank));
            else
                StoreActions.PurchaseOffer(now, null, Thank);
        });
    }

    void Thank()
    {
        // What is sold once is done with.
        if (superOffer.super_offer_type == "one_item_offer" || superOffer is { offerPopup: true, super_offer_type: "sleeve_offer" })
            PopupsScheduler.DismissInQueue(OffersPopUpRenderer.IdOf(superOffer));
        if (StoreHelper.TokensPurchaseConfirmationEnabled)
            CommonPopupsHelper.ShowSuccessfulTokensPurchasePopup("offers", I18n.T("store.store_items_tokens_purchase"), I18n.TFixer("store.store_items_tokens_offer_purchased"), null);
    }

    void Render()
    {
        var (isBought, isForMoney) = (IsBought(), !string.IsNullOrEmpty(offer.GetStoreIdentifier()));
        Price.Picture.Object.SetActive(!isBought && !isForMoney && offer.price > 0);
        var price = isForMoney ? StorePrice : offer.price > 0 ? ItemsHelpers.GetFormattedTokens(offer.price) : I18n.T("offers.free_offer");
        Price.Component.SetText(isBought ? I18n.T("offers.bought") : price);
        Price.Component.interactable = !isBought && offer.disabled != true && price != "";
        var hasDiscount = offer.discount_percentage > 0 && offer.disabled != true && !isBought;
        PercentageBadge.SetActive(hasDiscount);
        Percentage.Text = $"-{offer.discount_percentage}%";
        ScratchedPrice.Text = isForMoney ? OfferPrice.Undiscounted(StorePrice, offer.discount_percentage) : offer.scratched_price ?? "";
        ScratchedPrice.Object.SetActive(ScratchedPrice.Text != "" && hasDiscount);
    }

    string StorePrice => RunTimeTextFixer.Fix(UniduxWrapper.State.GetState<StoreState>().productsPrice?.GetValueOrDefault(offer.GetStoreIdentifier() ?? "") ?? "");
}
