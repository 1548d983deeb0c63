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

    const float Spent = 0.55f;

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

    /// <summary>It is shown where tokens are missing, and that place closes when it is bought.</summary>
    public bool IsInstant { get; set; }

    public bool IsBought() => offer.user_bought_quantity == offer.max_per_user;

    public void SetOffer(Offer offer, SuperOffer superOffer)
    {
        (this.offer, this.superOffer) = (offer, superOffer);
        // One that brings a picture of its own shows on it what it holds, all but emotes, which move.
        OfferGridItem.Fill(
            Grid,
            offer,
            Preview,
            onlyEmotes: superOffer.static_template,
            OffersHelper.IsOfferQuantityBadgeEnabled() ? superOffer.quantity_badge : null
        );
        if (GetOfferImageURL() is { Length: > 0 } url)
            ImageLoader.LoadSpriteToTarget(url, Picture);
        Price.Component.OnClick(Press, throttleDuration: RestsFor);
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

    /// <summary>A button that has rested can be pressed again, though the offer may be used up since.</summary>
    void Press()
    {
        if (!IsForSale)
            return;
        if (Adverts != null)
            Adverts.OnButtonClick();
        else
            OfferClick(offer);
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
                if (IsInstant)
                    PopupsScheduler.Dismiss(PopupsScheduler.GetPopupAround(Object)?.ID ?? "");
                Purchaser.Instance.PurchaseProduct(
                    product,
                    now.id.ToString(CultureInfo.InvariantCulture),
                    now.super_offer_id,
                    onPurchaseSuccess: Thank,
                    instantTokensPurchase: IsInstant
                );
            }
            else if (now.IsProgressiveAdOffer())
                Buy(
                    now,
                    SignedIn.Settings is { progressive_ads_middle_screen: true } ? () => ProgressiveAdsOffer.ShowClaimMoment(now) : Thank
                );
            else if (now.price != 0)
                new SpendingQuestion(
                    "offers",
                    "confirm_offer_purchase",
                    "store.store_items.offers.confirm_purchase",
                    "TOKENS",
                    now.price
                ).Ask("BuyOffer", () => BuyForTokens(now));
            else
                Buy(now, Thank);
        });
    }

    /// <summary>An offer in a popup need not be in the store, whose copy would tell that it is used up.</summary>
    void Buy(Offer wanted, Action next) => StoreActions.PurchaseOffer(wanted, null, bought =>
        {
            if (this != null)
            {
                offer = bought;
                Render();
            }
            next();
        });

    void BuyForTokens(Offer wanted) => Buy(wanted, superOffer.IsEmotesSuperOffer() ? CheckBoughtState : Thank);

    string? GetOfferImageURL() =>
        superOffer.static_template
            ? string.IsNullOrEmpty(offer.image)
                ? offer.secondary_image
                : offer.image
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
        var offers = (UniduxWrapper.State.GetState<StoreState>().storeItems?.GetAllOffers() ?? []).FindAll(known =>
            known.super_offer_id == superOffer.id
        );
        if (offers.Count > 0 && offers.TrueForAll(static known => known.user_bought_quantity == known.max_per_user))
            PopupsScheduler.Show(
                new BasePopup("bought_all_offers_popup")
                {
                    Header = I18n.T("offers.bought_all"),
                    Message = I18n.T("offers.bought_all.message"),
                }
            );
    }

    void Thank()
    {
        // What is sold once is done with.
        if (superOffer.super_offer_type == "one_item_offer" || superOffer is { offerPopup: true, super_offer_type: "sleeve_offer" })
            PopupsScheduler.DismissInQueue(OffersPopUpRenderer.IdOf(superOffer));
        if (StoreHelper.TokensPurchaseConfirmationEnabled && superOffer.super_offer_type != "sleeve_offer")
            CommonPopupsHelper.ShowSuccessfulTokensPurchasePopup(
                "offers",
                I18n.T("store.store_items_tokens_purchase"),
                I18n.T("store.store_items_tokens_offer_purchased"),
                null
            );
    }

    void Render()
    {
        if (Adverts != null)
            Adverts.SetAttachedOffer(offer, IsForSale);
        else
            RenderPrice();
        Object.GetOrAdd<TransparencyGroup>().Alpha = IsForSale ? 1 : Spent;
        if (superOffer.static_template)
            return;
        NewRibbon.SetActive(offer.new_ribbon && offer.disabled != true);
        Notes.Text = offer.size == nameof(OfferSize.large) ? RunTimeTextFixer.Fix(offer.notes?.Trim() ?? "") : "";
        Notes.Object.SetActive(Notes.Text != "");
        PercentageBadge.SetActive(offer.discount_percentage > 0 && offer.disabled != true);
        Percentage.Text = $"-{offer.discount_percentage}%";
        ScratchedPrice.Text = IsForMoney ? OfferPrice.Undiscounted(StorePrice, offer.discount_percentage) : offer.scratched_price ?? "";
        ScratchedPrice.Object.SetActive(ScratchedPrice.Text != "" && !SaysBought);
    }

    /// <summary>Larger ones that are used up go on telling their price.</summary>
    void RenderPrice()
    {
        Price.Picture.Object.SetActive(!SaysBought && !IsForMoney && !IsFree);
        Price.Component.SetText(SaysBought ? I18n.T("offers.bought") : PriceText);
        Price.Component.interactable = IsForSale && PriceText != "";
        // The whole card is paler then.
        Price.Button.IsResting = !IsForSale;
        if (IsFree && OffersHelper.GetFreeOfferGradientColor() is [var top, var bottom])
            Price.Surface = new(top, bottom, Theme.Ivory);
    }

    bool IsForSale => !IsBought() && offer.disabled != true;

    bool SaysBought => IsBought() && offer.IsOneItemOffer();

    bool IsForMoney => !string.IsNullOrEmpty(offer.GetStoreIdentifier());

    bool IsFree => !IsForMoney && offer.price == 0 && OffersHelper.ShowFreeOfferLabel();

    /// <summary>Empty until the shop has told it.</summary>
    string PriceText =>
        IsForMoney ? StorePrice
        : IsFree ? I18n.T("offers.free_offer")
        : ItemsHelpers.GetFormattedTokens(offer.price);

    string StorePrice =>
        RunTimeTextFixer.Fix(
            UniduxWrapper.State.GetState<StoreState>().productsPrice?.GetValueOrDefault(offer.GetStoreIdentifier() ?? "") ?? ""
        );
}
