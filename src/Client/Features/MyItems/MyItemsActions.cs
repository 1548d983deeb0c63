using Newtonsoft.Json.Linq;

namespace Quorzel.MyItems;

/// <summary>What the player's inventory asks of the server. Whatever fails is told to the player after the callback.</summary>
public static class MyItemsActions
{
    /// <param name="onComplete">Told whether it worked, like those below.</param>
    public static void GetMyItemsCategories(Action<bool, MyItemsModels.ItemsCategories?> onComplete) =>
        QuorzelAPI.Ask(
            "get",
            "item_categories",
            onSuccess: answer => onComplete(true, Json.Read<MyItemsModels.ItemsCategories>(answer)),
            onFailure: () => onComplete(false, null)
        );

    public static void GetSelectedCategoryItems(
        MyItemsModels.ItemCategory category,
        Action<bool, MyItemsModels.CategoryItems?> onComplete
    ) =>
        QuorzelAPI.Ask(
            "get",
            "my_items",
            new() { ["applies_on"] = category.applies_on },
            answer =>
            {
                var items = Json.Read<MyItemsModels.CategoryItems>(answer)!;
                items.itemCategory = category;
                onComplete(true, items);
            },
            () => onComplete(false, null)
        );

    /// <summary>Wears items and takes others off. The lists are to be fetched anew afterwards, whether it worked or not.</summary>
    public static void ActivateItems(long[]? activateUserItems, long[]? deactivateUserItems, Action<bool>? onComplete)
    {
        var ids = new JObject();
        AddIds(ids, "activate_users_item_ids", activateUserItems);
        AddIds(ids, "deactivate_users_item_ids", deactivateUserItems);
        Post("update_active_items", ids, onComplete);
    }

    public static void SendItem(long userItemId, long recipientId, Action<bool>? onComplete) =>
        Post("send_item", new() { ["receiver_id"] = recipientId, ["users_item_id"] = userItemId }, onComplete);

    /// <param name="receivers">How many each of them gets.</param>
    /// <param name="userItemIds">The first of them are sent, as many as are needed.</param>
    public static void SendBulkItem(Dictionary<long, int> receivers, long[] userItemIds, Action<bool>? onComplete)
    {
        var needed = receivers.Values.Sum();
        Post(
            "bulk_send_items",
            new()
            {
                ["receivers_info"] = new JArray(
                    receivers.Select(receiver => new JObject { ["receiver"] = receiver.Key, ["amount"] = receiver.Value })
                ),
                ["users_item_ids"] = new JArray(needed > 0 ? userItemIds.Take(needed) : userItemIds),
            },
            onComplete
        );
    }

    public static void MarkItemsAsSeen(long[]? userItemIds, Action<bool>? onComplete)
    {
        var ids = new JObject();
        AddIds(ids, "users_item_ids", userItemIds);
        Post("mark_seen", ids, onComplete);
    }

    static void AddIds(JObject data, string key, long[]? ids)
    {
        if (ids is { Length: > 0 })
            data[key] = new JArray(ids);
    }

    static void Post(string action, JObject data, Action<bool>? onComplete) =>
        QuorzelAPI.Ask("post", $"my_items/{action}", data, _ => onComplete?.Invoke(true), () => onComplete?.Invoke(false));
}
