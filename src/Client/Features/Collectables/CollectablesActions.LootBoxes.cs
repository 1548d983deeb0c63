/*
 * Sends the requests for loot boxes and their timed slots, and reports through callbacks, which
 * may be null. A failed request gives false and null; a successful one gives the parsed answer.
 * Where the answer carries the server's time, the clock hears it before the callback runs. Both
 * changes to a slot go through ChangeSlot.
 */
using Quorzel.Models;

namespace Quorzel.Collectables;

// Callbacks are told whether it worked.
public static partial class CollectablesActions
{
    /// <param name="lootBoxUserItemId">Opened once, it gives the same however often it is asked for.</param>
    public static void OpenLootBox(long lootBoxUserItemId, Action<bool, QuorzelBundle?>? onComplete) =>
        QuorzelAPI.Ask(
            "post",
            "my_items/open_loot_box",
            new() { ["user_item_id"] = lootBoxUserItemId },
            answer => onComplete?.Invoke(true, Json.Read<QuorzelBundle>(answer)),
            () => onComplete?.Invoke(false, null)
        );

    public static void GetTimedLootBoxes(Action<bool, TimedLootBoxSlots?>? onComplete) =>
        QuorzelAPI.Ask(
            "get",
            "loot_box_slots",
            onSuccess: answer =>
            {
                var found = Json.Read<TimedLootBoxSlots>(answer)!;
                // Comes before the callback, so that whatever it works out from ServerClock
                // already rests on this answer's time.
                ServerClock.Hear(found.ServerTime);
                onComplete?.Invoke(true, found);
            },
            onFailure: () => onComplete?.Invoke(false, null)
        );

    public static void GetLootboxSlotInfo(long slotId, Action<bool, LootBoxSlotInfo?>? onComplete) =>
        QuorzelAPI.Ask(
            "get",
            $"loot_box_slots/{slotId}",
            onSuccess: answer =>
            {
                var found = Json.Read<LootBoxSlotInfo>(answer)!;
                ServerClock.Hear(found.ServerTime);
                // An answer without a slot is reported as false although the object is passed
                // along, so callers must go by the flag and not by null alone.
                onComplete?.Invoke(found.Slot is not null, found);
            },
            onFailure: () => onComplete?.Invoke(false, null)
        );

    public static void LootboxStartTimer(long slotId, Action<bool, TimedLootBoxSlot?>? onComplete) =>
        ChangeSlot(slotId, "start_unlocking", onComplete);

    public static void LootboxUnlockByTokens(long slotId, Action<bool, TimedLootBoxSlot?>? onComplete) =>
        ChangeSlot(slotId, "unlock_by_tokens", onComplete);

    /// <summary>
    /// The change is the last part of the path: slot 7 with "start_unlocking" posts to
    /// loot_box_slots/7/start_unlocking. The answer is read as the slot itself, without the wrapper
    /// that GetLootboxSlotInfo reads.
    /// </summary>
    static void ChangeSlot(long slotId, string change, Action<bool, TimedLootBoxSlot?>? onComplete) =>
        QuorzelAPI.Ask(
            "post",
            $"loot_box_slots/{slotId}/{change}",
            onSuccess: answer => onComplete?.Invoke(true, Json.Read<TimedLootBoxSlot>(answer)),
            onFailure: () => onComplete?.Invoke(false, null)
        );
}
