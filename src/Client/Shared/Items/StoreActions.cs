using Newtonsoft.Json.Linq;
using Quorzel.Models;

namespace Quorzel;

/// <summary>What the store asks of the server. Here: what tables ask for, too.</summary>
public static partial class StoreActions
{
    /// <param name="duration">In days; none for ever.</param>
    /// <param name="customCallback">Takes the place of the message that thanks the player.</param>
    public static void PurchaseItem(Item item, float? duration, bool isEmote = false, Action? customCallback = null) => Purchase(item, duration, answer =>
    {
        if (customCallback is null)
            SuccessfulPurchaseCallback(answer, isEmote, item);
        else
            customCallback();
    }, onFailure: null);

    /// <param name="duration">In days; none for ever.</param>
    /// <param name="onResponseReceived">Told whether it worked. No failure is told to the player.</param>
    public static void PurchaseItem(Item item, float? duration, Action<bool> onResponseReceived) => Purchase(item, duration, answer =>
    {
        SuccessfulPurchaseCallback(answer, isEmote: false, item: null);
        onResponseReceived(true);
    }, () => onResponseReceived(false));

    /// <param name="userItemId">Of a worn-out cue.</param>
    /// <param name="callback">Takes it as good as new.</param>
    /// <param name="onFailure">The player is told, too.</param>
    public static void RepairItem(long userItemId, Action<UserItem>? callback, Action? onFailure = null) =>
        QuorzelAPI.Ask("post", "items/repair_item", new() { ["user_item_id"] = userItemId }, answer =>
        {
            if (Json.Read<UserItem>(answer["user_item"]) is { } repaired)
                callback?.Invoke(repaired);
        }, onFailure);

    /// <summary>Fetches what the player owns.</summary>
    /// <param name="callback">Called once it is in the store, with all its items known.</param>
    /// <param name="onFailure">The player is told, too.</param>
    public static void GetMyItems(Action? callback, Action? onFailure = null) => QuorzelAPI.Ask("get", "items/my_items", onSuccess: answer =>
    {
        var owned = Json.Read<List<UserItem>>(answer["my_items"]) ?? [];
        var versions = owned.DistinctBy(item => item.item_id).ToDictionary(item => item.item_id, item => item.item_version);
        ItemsHelpers.CheckItems(versions, () =>
        {
            UniduxWrapper.Dispatch(StoreReducer.ActionCreator.SetMyItems(owned));
            callback?.Invoke();
        });
    }, onFailure: onFailure);

    /// <param name="onFailure">None has the player told.</param>
    static void Purchase(Item item, float? duration, Action<JObject> onSuccess, Action? onFailure) =>
        QuorzelAPI.Ask("post", "items/purchase_item", new() { ["item_id"] = item.id, ["duration"] = duration }, answer =>
        {
            Analytics.SendEvent("PurchasedItem", new() { ["item_id"] = item.id, ["item_name"] = item.name, ["applies_on"] = item.applies_on });
            onSuccess(answer);
            ForgetMyItems();
        }, onFailure, isSilent: onFailure is not null);
}
