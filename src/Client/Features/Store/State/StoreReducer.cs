/*
 * Keeps the store's part of the shared state. Two reducers are registered at load and write to the
 * same StoreState: Reducer takes the Action objects made by ActionCreator, ReducerEnhanced takes a
 * bare type with a payload. Reducer handles the player's items, prices and names itself and leaves
 * changes inside the catalogue to Change, which runs only when there is one. Both change the state
 * object in place instead of copying it.
 */
using Quorzel.Models;

[assembly: AtLoad<Quorzel.StoreReducer>]

namespace Quorzel;

/// <summary>Catalogue, banner and popup name also come as typed actions, which those who follow a field hear of.</summary>
public abstract partial class StoreReducer : IAtLoad
{
    public const string name = "Store";

    public enum ActionType
    {
        SetMyItems,
        ActivateItem,
        SetStoreItems,
        SetPreviewItem,
        SetInAppProductsData,
        UpdateOffer,
        UpdateProductsPrice,
        ResetActiveItemsToOrigin,
        SetStoreWindowName,
        ClearStoreReducer,
        ChangeCurrentTab,
        UpdateReadyFreeZorva,
        ResetProductPrices,
        AddOffer,
        AddSuperOffer,
        UpdatePromoCode,
        UpdateOffers,
        UpdateOriginalOffers,
        SetAdsBanner,
        MergeOffer,
        SetStorePopupName,
        UpdateMyItem,
    }

    /// <summary>
    /// Hears of the store as a whole by its name; to watch a single field, follow the state
    /// instead.
    /// </summary>
    public static void On(Component component, SubCallback callback) => UniduxWrapper.Subscribe(component, [name], callback);

    /// <summary>
    /// Both are needed: without the second, typed actions would not reach the slice.
    /// </summary>
    public static void RegisterReducer()
    {
        UniduxWrapper.RegisterReducer(new Reducer());
        UniduxWrapper.RegisterReducer(new ReducerEnhanced());
    }

    static void IAtLoad.AtLoad() => RegisterReducer();

    /// <summary>
    /// Action here means the nested class, not the delegate of the same name in System.
    /// </summary>
    public sealed class Reducer : ReducerBase<State, Action>
    {
        public override State Reduce(State state, Action action)
        {
            var store = state.GetState<StoreState>();
            switch (action.ActionType)
            {
                case ActionType.SetMyItems:
                    store.myItems = action.UserItems;
                    // Remembers which items were worn when the list came. ActivateItem leaves this
                    // alone, so trying things on can be undone.
                    store.originalActiveItems = action.UserItems?.Where(item => item.active).Select(item => item.id).Order().ToArray();
                    break;
                case ActionType.ActivateItem when action.ItemToActive is { } chosen:
                    // Read before the items are rewritten, since the chosen one may itself be in
                    // the list.
                    var activates = !chosen.active;
                    // Items of another kind keep their flag. Say 1 and 2 apply to the same thing
                    // and 1 is worn: choosing 2 takes off 1 and puts on 2, while choosing 1 takes
                    // it off and leaves none.
                    Activate(store, item => item.applies_on == chosen.applies_on ? activates && item.id == chosen.id : item.active);
                    break;
                case ActionType.ResetActiveItemsToOrigin:
                    // With no remembered ids the comparison is false for each item, and all are
                    // taken off.
                    Activate(store, item => store.originalActiveItems?.Contains(item.id) == true);
                    break;
                case ActionType.UpdateMyItem when action.userItem is { } changed:
                    // The pattern rules out both a missing list, which gives null, and an unknown
                    // id, which gives -1. The item is swapped in the same list.
                    if (store.myItems?.FindIndex(item => item.id == changed.id) is { } place and >= 0)
                        store.myItems[place] = changed;
                    break;
                case ActionType.SetStoreItems:
                    store.storeItems = action.StoreItems;
                    break;
                case ActionType.SetPreviewItem:
                    store.previewItem = action.previewItem;
                    break;
                case ActionType.SetStoreWindowName:
                    store.storeWindowName = action.storeWindowName;
                    break;
                case ActionType.SetStorePopupName:
                    store.popupName = action.popupName;
                    break;
                case ActionType.SetAdsBanner:
                    store.storeAdsBanner = action.advertisements;
                    break;
                case ActionType.UpdateProductsPrice:
                    // Starts from an empty table, so products missing from this action lose their
                    // price.
                    store.productsPrice = [];
                    // When an id comes twice the later price wins, and products without an id
                    // share the empty key.
                    foreach (var product in action.Products ?? [])
                        store.productsPrice[product.id ?? ""] = product.price;
                    break;
                case ActionType.ResetProductPrices:
                    store.productsPrice = action.productsPrice;
                    break;
                case ActionType.ChangeCurrentTab:
                    // The one case that writes outside the store's slice; StoreTabManager follows
                    // the name there.
                    state.GetState<NotificationState>().currentTabName = action.currentTab;
                    break;
                // Popup name, window name and ad banner are not touched.
                case ActionType.ClearStoreReducer:
                    (store.storeItems, store.myItems, store.originalActiveItems, store.previewItem, store.productsPrice) = (
                        null,
                        null,
                        null,
                        null,
                        null
                    );
                    break;
                default:
                    // Guarded cases whose payload is missing end up here too, and Change has no
                    // case for them, so they do nothing.
                    if (store.storeItems is { } catalogue)
                        Change(catalogue, action);
                    break;
            }
            // The very object that came in, changed in place.
            return state;
        }

        /// <summary>Makes a new list, so that those who watch it notice.</summary>
        static void Activate(StoreState store, Predicate<UserItem> isActive)
        {
            // Only the list is new: the items in it are the same objects and change for whoever
            // else holds them. A missing list stays missing.
            store.myItems = store.myItems?.ToList();
            foreach (var item in store.myItems ?? [])
                item.active = isActive(item);
        }

        /// <summary>
        /// Changes the catalogue in place, so the state goes on holding the same object. Types
        /// without a case here are ignored.
        /// </summary>
        static void Change(StoreItems catalogue, Action action)
        {
            switch (action.ActionType)
            {
                // The offer names its own group through super_offer_id, so the caller need not
                // pass it.
                case ActionType.UpdateOffer or ActionType.MergeOffer when action.Offer is { } offer:
                    catalogue.UpdateOffer(offer.super_offer_id, offer);
                    break;
                case ActionType.AddOffer when action.Offer is { } offer:
                    catalogue.AddOffer(offer.super_offer_id, offer);
                    break;
                case ActionType.AddSuperOffer when action.superOffer is { } offers:
                    catalogue.AddSuperOffer(offers);
                    break;
                case ActionType.UpdateOffers:
                    // All offers are filed under the group of the first: if its super_offer_id is
                    // 7, group 7 gets the list. A null or empty list goes to group 0.
                    catalogue.UpdateOffers(action.offers?.FirstOrDefault()?.super_offer_id ?? 0, action.offers);
                    break;
                case ActionType.UpdateOriginalOffers:
                    catalogue.originalOffers = action.originalOffers;
                    break;
                // Both fields are set together, so that a ready reward never shows days already
                // played.
                case ActionType.UpdateReadyFreeZorva:
                    (catalogue.should_rewarded, catalogue.days_played_for_zorva) = (true, 0);
                    break;
            }
        }
    }

    /// <summary>A payload of another class clears the field.</summary>
    public sealed class ReducerEnhanced : TypedReducer<ActionType>
    {
        /// <summary>
        /// Handles three types and ignores the rest. A type added here must write the same field as
        /// its case in Reducer, or the two ways of dispatching drift apart.
        /// </summary>
        protected override void Apply(State state, ActionType type, object? payload)
        {
            var store = state.GetState<StoreState>();
            switch (type)
            {
                case ActionType.SetStoreItems:
                    // The cast gives null for a payload of the wrong class and throws nothing, so
                    // a mistaken dispatch empties the catalogue.
                    store.storeItems = payload as StoreItems;
                    break;
                case ActionType.SetAdsBanner:
                    store.storeAdsBanner = payload as Advertisements;
                    break;
                case ActionType.SetStorePopupName:
                    store.popupName = payload as string;
                    break;
            }
        }
    }
}
