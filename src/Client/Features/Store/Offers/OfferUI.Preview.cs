using Quorzel.Collectables;
using Quorzel.Collectables.Helpers;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Store;

// One thing of an offer, seen more closely. All of them can be bought from there.
sealed partial class OfferUI
{
    void Preview(Item item)
    {
        var price = IsForSale && !offer.IsProgressiveAdOffer() ? PriceText : "";
        var isInTokens = !IsForMoney && !IsFree;
        if (item.applies_on == ItemsHelpers.AppliesOn.LootBox)
        {
            var box = TimedLootBoxSlot.Of(item);
            CollectablesPopupsHelper.ShowLootboxDetailsPopup(
                box,
                _ => BuyFrom($"lootbox_details_popup_{box.Id}"),
                price: price,
                tokens: isInTokens
            );
        }
        else if (price == "" || !OffersHelper.IsOfferItemPreviewPurchaseBtnEnabled())
            ItemPreviewPopup.PreviewItem(item, showPriceData: false);
        else if (isInTokens)
            ItemPreviewPopup.PreviewItem(
                item,
                new ItemPreviewPopup.OfferPreviewDetails(
                    I18n.T("store.store_items.offers.confirm_purchase", "TOKENS", price),
                    I18n.T("confirm"),
                    () => BuyFrom(ItemPreviewPopup.LBOfferItemPreviewId)
                )
            );
        else
            ItemPreviewPopup.PreviewItem(
                item,
                new ItemPreviewPopup.OfferPreviewDetails("", price, () => BuyFrom(ItemPreviewPopup.LBOfferItemPreviewId), IsInTokens: false)
            );
    }

    void BuyFrom(string preview)
    {
        if (!IsForMoney && !UserHelper.HasSufficientTokens(offer.price))
        {
            CommonPopupsHelper.ShowNotEnoughTokensPopup("BuyOffer", offer.price);
            return;
        }
        PopupsScheduler.Dismiss(preview);
        if (IsForMoney)
            OfferClick(offer);
        else
            BuyForTokens(offer);
    }
}
