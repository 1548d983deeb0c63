/*
 * Defines the one message that the store's reducer takes, and a factory method for each kind. A
 * factory sets the type and the fields that belong to it; the reducer picks its case by the type
 * and reads just those fields. The factories change nothing themselves: the result has to be
 * dispatched. Offer actions take effect only while the state holds a catalogue.
 */
using Quorzel.Models;

namespace Quorzel;

public abstract partial class StoreReducer
{
    /// <summary>Carries what its type needs; the rest keeps its default.</summary>
    public sealed class Action
    {
        public ActionType ActionType;
        public Item? previewItem;
        public Offer? Offer;
        public StoreItems? StoreItems;
        public InAppProduct[]? InAppProducts;
        public JProduct[]? Products;
        public List<UserItem>? UserItems;
        /// <summary>
        /// Carries the item as it is now: the reducer inverts its active flag, so do not flip it
        /// beforehand.
        /// </summary>
        public UserItem? ItemToActive;
        public string? storeWindowName;
        public string? currentTab;

        /// <summary>By the id of the offer that it reveals.</summary>
        public Dictionary<int, string>? promoCode;
        /// <summary>
        /// By product identifier; a price may be null.
        /// </summary>
        public Dictionary<string, string?>? productsPrice;
        /// <summary>
        /// The reducer takes the super offer's id from the first of these.
        /// </summary>
        public List<Offer>? offers;
        public SuperOffer? superOffer;
        /// <summary>
        /// Kept apart from the offers above: this list replaces the catalogue's originalOffers as a
        /// whole.
        /// </summary>
        public List<Offer>? originalOffers;
        public Advertisements? advertisements;
        public string? popupName;
        public UserItem? userItem;
    }

    /// <summary>
    /// Using these keeps type and payload together. The reducer's guarded cases ignore an action
    /// whose payload is null.
    /// </summary>
    public static class ActionCreator
    {
        /// <summary>
        /// Also sets the origin to which ResetActiveItemsToOrigin returns, taken from the items
        /// that are active in this list.
        /// </summary>
        public static Action SetMyItems(List<UserItem>? UserItems) => new() { ActionType = ActionType.SetMyItems, UserItems = UserItems };

        /// <summary>Wears an owned item in place of others of its kind, or takes it off.</summary>
        public static Action ActivateItem(UserItem userItem) => new() { ActionType = ActionType.ActivateItem, ItemToActive = userItem };

        public static Action SetStoreItems(StoreItems? storeItems) =>
            new() { ActionType = ActionType.SetStoreItems, StoreItems = storeItems };

        /// <summary>
        /// Null ends the preview.
        /// </summary>
        public static Action SetPreviewItem(Item? item) => new() { ActionType = ActionType.SetPreviewItem, previewItem = item };

        public static Action SetInAppProductsData(InAppProduct[]? InAppProducts) =>
            new() { ActionType = ActionType.SetInAppProductsData, InAppProducts = InAppProducts };

        public static Action UpdateOffer(Offer offer) => new() { ActionType = ActionType.UpdateOffer, Offer = offer };

        /// <summary>
        /// Replaces the whole price table and does not add to it; null leaves an empty table.
        /// </summary>
        public static Action UpdateProductsPrice(JProduct[]? products) =>
            new() { ActionType = ActionType.UpdateProductsPrice, Products = products };

        /// <summary>
        /// Needs no payload, because the ids of the items first worn are kept in the state.
        /// </summary>
        public static Action ResetActiveItemsToOrigin() => new() { ActionType = ActionType.ResetActiveItemsToOrigin };

        public static Action SetStoreWindowName(string? windowName) =>
            new() { ActionType = ActionType.SetStoreWindowName, storeWindowName = windowName };

        public static Action ClearStoreReducer() => new() { ActionType = ActionType.ClearStoreReducer };

        /// <summary>
        /// The name is stored in NotificationState and not in the store's slice; null makes the
        /// next store begin at its first tab.
        /// </summary>
        public static Action ChangeCurrentTab(string? tab) => new() { ActionType = ActionType.ChangeCurrentTab, currentTab = tab };

        /// <summary>
        /// Marks the reward as ready and sets the days played for it back to zero.
        /// </summary>
        public static Action UpdateReadyFreeZorva() => new() { ActionType = ActionType.UpdateReadyFreeZorva };

        /// <summary>
        /// Puts a table back just as it is given, null included, where UpdateProductsPrice builds a
        /// new one from products.
        /// </summary>
        public static Action ResetProductPrices(Dictionary<string, string?>? oldPrice) =>
            new() { ActionType = ActionType.ResetProductPrices, productsPrice = oldPrice };

        /// <summary>
        /// The offer's own super_offer_id says which super offer it joins.
        /// </summary>
        public static Action AddOffer(Offer offer) => new() { ActionType = ActionType.AddOffer, Offer = offer };

        public static Action AddSuperOffer(SuperOffer superOffer) =>
            new() { ActionType = ActionType.AddSuperOffer, superOffer = superOffer };

        public static Action UpdatePromoCode(Dictionary<int, string> promoCode) =>
            new() { ActionType = ActionType.UpdatePromoCode, promoCode = promoCode };

        /// <param name="offers">All of one super offer.</param>
        public static Action UpdateOffers(List<Offer> offers) => new() { ActionType = ActionType.UpdateOffers, offers = offers };

        public static Action UpdateOriginalOffers(List<Offer> OriginalOffers) =>
            new() { ActionType = ActionType.UpdateOriginalOffers, originalOffers = OriginalOffers };

        public static Action SetAdsBanner(Advertisements? advertisements) =>
            new() { ActionType = ActionType.SetAdsBanner, advertisements = advertisements };

        /// <summary>
        /// The reducer treats this just like UpdateOffer.
        /// </summary>
        public static Action MergeOffer(Offer offer) => new() { ActionType = ActionType.MergeOffer, Offer = offer };

        /// <summary>
        /// A name is a request to open that category; null or an empty name means that none is
        /// waiting.
        /// </summary>
        public static Action SetStorePopupName(string? popupName) =>
            new() { ActionType = ActionType.SetStorePopupName, popupName = popupName };

        /// <summary>
        /// Takes the place of the owned item with the same id; without such an item nothing
        /// happens.
        /// </summary>
        public static Action UpdateMyItem(UserItem userItem) => new() { ActionType = ActionType.UpdateMyItem, userItem = userItem };
    }
}
