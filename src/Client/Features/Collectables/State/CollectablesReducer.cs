/*
 * Keeps the shared state of the collectables and lets components follow it. At load, two reducers
 * are registered: one takes the typed Action that ActionCreator makes, the other an ActionType
 * with a loose payload. Both write into the CollectablesState slice of the state they are given.
 * Components subscribe through On, as the shelves' question does to load anew.
 */
using Quorzel.Collectables;

[assembly: AtLoad<Quorzel.CollectablesReducer>]

namespace Quorzel;

public abstract class CollectablesReducer : IAtLoad
{
    public const string name = "Collectables";

    /// <summary>
    /// Reducer has cases for the preview, the store and the upgradable list. The other types pass
    /// through it and leave the slice as it was.
    /// </summary>
    public enum ActionType
    {
        UpdatePreviewItemCollection,
        UpdateCollectableStore,
        UpdateOnboardingShown,
        HomeNotificationOpened,
        UpdateUpgradableItemCollectionsFullList,
        UpdatePermanentStoreCollections,
    }

    /// <summary>
    /// The subscription is made for the given component and limited to this one name.
    /// </summary>
    public static void On(Component component, SubCallback callback) => UniduxWrapper.Subscribe(component, [name], callback);

    public static void RegisterReducer()
    {
        UniduxWrapper.RegisterReducer(new Reducer());
        UniduxWrapper.RegisterReducer(new ReducerEnhanced());
    }

    static void IAtLoad.AtLoad() => RegisterReducer();

    /// <summary>
    /// Inside CollectablesReducer this class hides the System delegate of the same name.
    /// ActionCreator fills just the field that belongs to the type, and the rest stay null.
    /// </summary>
    public sealed class Action
    {
        public ActionType ActionType;
        public CollectableStore? collectableStore;
        public ItemCollection? previewItemCollection;
        public List<ItemCollection>? upgradableItemCollections;
        public List<ItemCollection>? permanentStoreCollections;
    }

    public static class ActionCreator
    {
        public static Action UpdatePreviewItemCollection(ItemCollection? previewItemCollection) =>
            new() { ActionType = ActionType.UpdatePreviewItemCollection, previewItemCollection = previewItemCollection };

        public static Action UpdateCollectableStore(CollectableStore? collectableStore) =>
            new() { ActionType = ActionType.UpdateCollectableStore, collectableStore = collectableStore };

        public static Action UpdateUpgradableItemCollectionsFullList(List<ItemCollection>? itemCollections) =>
            new() { ActionType = ActionType.UpdateUpgradableItemCollectionsFullList, upgradableItemCollections = itemCollections };

        /// <summary>Only tells the subscribers: the list keeps its pages itself.</summary>
        public static Action UpdatePermanentStoreCollections(List<ItemCollection>? itemCollections) =>
            new() { ActionType = ActionType.UpdatePermanentStoreCollections, permanentStoreCollections = itemCollections };
    }

    public sealed class Reducer : ReducerBase<State, Action>
    {
        public override State Reduce(State state, Action action)
        {
            // The slice is changed in place and the same state object is returned, so a reference
            // to the old state shows the new values too.
            var slice = state.GetState<CollectablesState>();
            switch (action.ActionType)
            {
                case ActionType.UpdatePreviewItemCollection:
                    slice.previewItemCollection = action.previewItemCollection;
                    break;
                case ActionType.UpdateCollectableStore:
                    slice.collectableStore = action.collectableStore;
                    break;
                // The full list lives inside the store, so without a store there is no place for
                // it and the action changes nothing. The store has to be set first, and setting
                // another one replaces the list along with it.
                case ActionType.UpdateUpgradableItemCollectionsFullList when slice.collectableStore is { } store:
                    store.upgradable_item_collections_full_list = action.upgradableItemCollections;
                    break;
            }
            return state;
        }
    }

    /// <summary>
    /// Handles the preview alone. A payload that is null or of another type becomes null through
    /// the cast, which clears the preview instead of throwing.
    /// </summary>
    public sealed class ReducerEnhanced : TypedReducer<ActionType>
    {
        protected override void Apply(State state, ActionType type, object? payload)
        {
            if (type == ActionType.UpdatePreviewItemCollection)
                state.GetState<CollectablesState>().previewItemCollection = payload as ItemCollection;
        }
    }
}
