using Quorzel.Collectables.Helpers;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Collectables;

/// <summary>What the collectables' screens ask of the server. Whatever fails is told to the player, unless it says otherwise.</summary>
public static partial class CollectablesActions
{
    /// <summary>Shows a collection in the popup that is open, or will be.</summary>
    public static void GetItemCollection(int id, Action<ItemCollection>? onSuccess = null, Action? onFailure = null) =>
        QuorzelAPI.Ask(
            "get",
            $"item_collections/{id}",
            onSuccess: answer =>
            {
                if (Json.Read<ItemCollection>(answer["item_collection"]) is not { } collection)
                {
                    onFailure?.Invoke();
                    return;
                }
                Preview(collection);
                onSuccess?.Invoke(collection);
            },
            onFailure: onFailure
        );

    /// <summary>Pays for the next level of the collection on display, and shows what it has brought.</summary>
    /// <param name="itemCollectionLevelId">Of the level to be reached.</param>
    public static void AdvanceItemCollectionLevel(int itemCollectionLevelId, Action? onFailure = null)
    {
        // The popup may be closed before the answer.
        var before = UniduxWrapper.State.GetState<CollectablesState>().previewItemCollection;
        QuorzelAPI.Ask(
            "post",
            "item_collection_levels/advance",
            new() { ["id"] = itemCollectionLevelId },
            answer =>
            {
                if (Json.Read<ItemCollection>(answer["item_collection"]) is { } after)
                    Present(before ?? after, after, itemCollectionLevelId);
            },
            () =>
            {
                onFailure?.Invoke();
                // Only the answer may have been lost.
                if (before is not null && UniduxWrapper.State.GetState<CollectablesState>().previewItemCollection?.id == before.id)
                    GetItemCollection(before.id);
            }
        );
    }

    /// <param name="onComplete">Gets none when it failed.</param>
    public static void GetCollectionStore(Action<CollectableStore?> onComplete) =>
        QuorzelAPI.Ask(
            "get",
            "special_items_store",
            onSuccess: answer => onComplete(Json.Read<CollectableStore>(answer)),
            onFailure: () => onComplete(null)
        );

    public static void GetPoolCues(Action<List<ItemCollection>> onSuccess, Action? onFailure = null) =>
        QuorzelAPI.Ask(
            "get",
            "special_items_store/pool_cues_index",
            onSuccess: answer => onSuccess(Json.Read<List<ItemCollection>>(answer["pool_cues_item_collections"]) ?? []),
            onFailure: onFailure
        );

    /// <summary>Turns wild cards into shards.</summary>
    public static void ConvertWildCards(int neededShardId, int targetCount, Action? onFailure = null) =>
        QuorzelAPI.Ask(
            "post",
            "items/convert_wild_collectables",
            new() { ["shard_id"] = neededShardId, ["target_count"] = targetCount },
            _ =>
            {
                CollectablesPopupsHelper.DismissWildCardConsumePopup();
                PopupsScheduler.Show(
                    new BasePopup("wild_card_convert_success_popup") { Message = I18n.T("collectables.wild_card_convert_success") }
                );
            },
            onFailure
        );

    static void Present(ItemCollection before, ItemCollection after, int levelId)
    {
        var reached = before.levels?.Find(level => level.id == levelId)
            ?? before.levels?.ElementAtOrDefault(
                CollectablesHelper.GetCurrentLevelIndex(before.current_level_number, before.number_of_levels)
            );
        ItemsHelpers.GetItem(reached?.item, item =>
        {
            if (item is null)
                Refresh();
            else
                CollectablesPopupsHelper.ShowClaimMomentPopup(reached!.item!, before.name, item.rarity, Refresh);
        });

        // Another collection, or none, may be on display by now.
        void Refresh()
        {
            var shown = UniduxWrapper.State.GetState<CollectablesState>().previewItemCollection;
            Preview(shown?.id == after.id ? after : shown);
        }
    }

    static void Preview(ItemCollection? collection)
    {
        UniduxWrapper.Dispatch(CollectablesReducer.ActionType.UpdatePreviewItemCollection, collection);
        UniduxWrapper.Dispatch(CollectablesReducer.ActionCreator.UpdatePreviewItemCollection(collection));
    }
}
