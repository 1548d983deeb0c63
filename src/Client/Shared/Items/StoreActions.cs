using Newtonsoft.Json.Linq;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups;

namespace Quorzel;

/// <summary>What the store asks of the server. Here: what tables ask for, too.</summary>
public static partial class StoreActions
{
    static readonly PerRun<Signal<JObject>> boughtAtTable = new(() => new());

    /// <summary>Told the answer to a purchase outside the store.</summary>
    internal static Signal<JObject> BoughtAtTable => boughtAtTable.Value;

    /// <param name="duration">In days; none for ever.</param>
    /// <param name="onResponseReceived">Told whether it worked. No failure is told to the player.</param>
    public static void PurchaseItem(Item item, float? duration, Action<bool> onResponseReceived) =>
        Purchase(
            item,
            duration,
            answer =>
            {
                BoughtAtTable.Raise(answer);
                onResponseReceived(true);
            },
            () => onResponseReceived(false)
        );

    /// <param name="userItemId">Of a worn-out cue.</param>
    /// <param name="callback">Takes it as good as new.</param>
    /// <param name="onFailure">The player is told, too.</param>
    public static void RepairItem(long userItemId, Action<UserItem>? callback, Action? onFailure = null) =>
        QuorzelAPI.Ask(
            "post",
            "items/repair_item",
            new() { ["user_item_id"] = userItemId },
            answer =>
            {
                if (Json.Read<UserItem>(answer["user_item"]) is { } repaired)
                    callback?.Invoke(repaired);
            },
            onFailure
        );

    /// <param name="onFailure">None has the player told.</param>
    static void Purchase(Item item, float? duration, Action<JObject> onSuccess, Action? onFailure) =>
        QuorzelAPI.Ask(
            "post",
            "items/purchase_item",
            new() { ["item_id"] = item.id, ["duration"] = duration },
            answer =>
            {
                Analytics.SendEvent(
                    "PurchasedItem",
                    new()
                    {
                        ["item_id"] = item.id,
                        ["item_name"] = item.name,
                        ["applies_on"] = item.applies_on,
                    }
                );
                onSuccess(answer);
            },
            onFailure,
            isSilent: onFailure is not null,
            onNoAnswer: onFailure is null ? CommonPopupsHelper.ShowMayBePaidPopup : null
        );
}
