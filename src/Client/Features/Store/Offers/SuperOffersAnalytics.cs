/*
 * Sends each view and press of a super offer as an analytics event with its id, and for a press
 * also the id of the offer; the event names tell the store from the popup.
 */
namespace Quorzel;

/// <summary>Which offers players see and press.</summary>
static class SuperOffersAnalytics
{
    public static void StoreView(int super_offer_id) => Analytics.SendEvent("StoreViewSO", new() { ["super_offer_id"] = super_offer_id });

    public static void PopupView(int super_offer_id) => Analytics.SendEvent("PopupViewSO", new() { ["super_offer_id"] = super_offer_id });

    public static void OfferPopupClick(int super_offer_id, int offer_id) =>
        Analytics.SendEvent("OfferPopupClick", new() { ["super_offer_id"] = super_offer_id, ["offer_id"] = offer_id });

    public static void OfferStoreClick(int super_offer_id, int offer_id) =>
        Analytics.SendEvent("OfferStoreClick", new() { ["super_offer_id"] = super_offer_id, ["offer_id"] = offer_id });
}
