using System.Globalization;
using Quorzel.Ads.ProgressiveAds;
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
    public required SceneObject NewRibbon { get; init; }
    public required Label Notes { get; init; }

    /// <summary>The server may send one for each size.</summary>
    public required Image Picture { get; init; }

    /// <summary>Of one that is paid by watching them.</summary>
    ProgressiveAdsOffer? Adverts => Object.Get<ProgressiveAdsOffer>();

    public bool IsBought() => offer.user_bought_quantity == offer.max_per_user;

    public void SetOffer(Offer offer, SuperOffer superOffer)
    {
        (this.offer, this.superOffer) = (offer, superOffer);
        // One that brings a picture of its own shows on it what it holds.
        Grid.SetActive(!superOffer.static_template);
        if (!superOffer.static_template)
            OfferGridItem.Fill(Grid, offer);
        if (GetOfferImageURL() is { Length: > 0 } url)
            ImageLoader.LoadSpriteToTarget(url, Picture);
        Price.Component.OnClick(Adverts != null ? Adverts.OnButtonClick : () => OfferClick(this.offer), throttleDuration: RestsFor);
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
            else if (now.IsProgressiveAdOffer())
                StoreActions.PurchaseOffer(now, null, SignedIn.Settings is { progressive_ads_middle_screen: true } ? () => ProgressiveAdsOffer.ShowClaimMoment(now) : Thank);
            else if (now.price != 0)
                new SpendingQuestion("offers", "confirm_offer_purchase", "store.store_items.offers.confirm_purchase", "TOKENS", now.price).Ask("BuyOffer", () => StoreActions.PurchaseOffer(now, null, Thank));
            else
                StoreActions.PurchaseOffer(now, null, Thank);
        });
    }

    string? GetOfferImageURL() => superOffer.static_template
        ? string.IsNullOrEmpty(offer.image) ? offer.secondary_image : offer.image
        : offer.size switch
        {
            nameof(OfferSize.nano) => superOffer.template?.nano_image,
            nameof(OfferSize.extra_small) => superOffer.template?.extra_small_image,
            nameof(OfferSize.small) => superOffer.template?.small_image,
            nameof(OfferSize.medium) => superOffer.template?.medium_image,
            _ => superOffer.template?.large_image,
        };

    /// <summary>A player who has all emotes of a kind is told so.</summary>
    void CheckBoughtState()
    {
        var offers = (UniduxWrapper.State.GetState<StoreState>().storeItems?.GetAllOffers() ?? []).FindAll(known => known.super_offer_id == superOffer.id);
        if (offers.Count > 0 && offers.TrueForAll(static known => known.user_bought_quantity == known.max_per_user))
            PopupsScheduler.Show(new BasePopup("bought_all_offers_popup") { Header = I18n.T("offers.bought_all"), Message = I18n.T("offers.bought_all.message") });
    }

    void Thank()
    {
        if (superOffer.IsEmotesSuperOffer())
        {
            CheckBoughtState();
            return;
        }
        // What is sold once is done with.
        if (superOffer.super_offer_type == "one_item_offer" || superOffer is { offerPopup: true, super_offer_type: "sleeve_offer" })
            PopupsScheduler.DismissInQueue(OffersPopUpRenderer.IdOf(superOffer));
        if (StoreHelper.TokensPurchaseConfirmationEnabled)
            CommonPopupsHelper.ShowSuccessfulTokensPurchasePopup("offers", I18n.T("store.store_items_tokens_purchase"), I18n.T("store.store_items_tokens_offer_purchased"), null);
    }

    void Render()
    {
        var (isBought, isForMoney) = (IsBought(), !string.IsNullOrEmpty(offer.GetStoreIdentifier()));
        if (Adverts != null)
            Adverts.SetAttachedOffer(offer, isForSale: !isBought && offer.disabled != true);
        else
            RenderPrice(isBought, isForMoney);
        NewRibbon.SetActive(offer.new_ribbon && offer.disabled != true && !superOffer.static_template);
        Notes.Text = offer.size == nameof(OfferSize.large) ? RunTimeTextFixer.Fix(offer.notes?.Trim() ?? "") : "";
        Notes.Object.SetActive(Notes.Text != "");
        var hasDiscount = offer.discount_percentage > 0 && offer.disabled != true && !isBought;
        PercentageBadge.SetActive(hasDiscount);
        Percentage.Text = $"-{offer.discount_percentage}%";
        ScratchedPrice.Text = isForMoney ? OfferPrice.Undiscounted(StorePrice, offer.discount_percentage) : offer.scratched_price ?? "";
        ScratchedPrice.Object.SetActive(ScratchedPrice.Text != "" && hasDiscount);
    }

    void RenderPrice(bool isBought, bool isForMoney)
    {
        Price.Picture.Object.SetActive(!isBought && !isForMoney && offer.price > 0);
        var price = isForMoney ? StorePrice : offer.price > 0 ? ItemsHelpers.GetFormattedTokens(offer.price) : I18n.T("offers.free_offer");
        Price.Component.SetText(isBought ? I18n.T("offers.bought") : price);
        Price.Component.interactable = !isBought && offer.disabled != true && price != "";
    }

    string StorePrice => RunTimeTextFixer.Fix(UniduxWrapper.State.GetState<StoreState>().productsPrice?.GetValueOrDefault(offer.GetStoreIdentifier() ?? "") ?? "");
}
