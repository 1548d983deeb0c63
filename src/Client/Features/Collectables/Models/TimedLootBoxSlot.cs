using Newtonsoft.Json;
using Quorzel.Models;

namespace Quorzel.Collectables;

/// <summary>Keeps a loot box until it unlocks. Moments are Unix seconds by the server's clock.</summary>
public class TimedLootBoxSlot
{
    [JsonProperty("id")]
    public long Id;

    [JsonProperty("slot_index")]
    public int SlotIndex;

    [JsonProperty("seconds_to_unlock")]
    public int SecondsToUnlock;

    /// <summary>The price before unlocking has started.</summary>
    [JsonProperty("tokens_to_unlock")]
    public int TokensToUnlock;

    [JsonProperty("unlocking_started_at")]
    public int? UnlockingStartedAt;

    [JsonProperty("user_item_id")]
    public long UserItemId;

    [JsonProperty("unlocked")]
    public bool Unlocked;

    [JsonProperty("slot_gradient")]
    public List<string>? SlotGradient;

    [JsonProperty("loot_box")]
    public Item? LootBox;

    /// <summary>How often the price falls while the box unlocks.</summary>
    [JsonProperty("seconds_for_tokens_drop")]
    public int SecondsForTokensDrop;

    [JsonProperty("number_of_cards_info")]
    public string? NumberOfCardsInfo;

    [JsonProperty("cards_rarity_info")]
    public string? CardsRarityInfo;

    [JsonProperty("tokens_to_unlock_now")]
    public int TokensToUnlockNow;

    [JsonProperty("description_lines")]
    public List<string>? DescriptionLines;

    /// <summary>False for a box that was won and waits for a free slot.</summary>
    [JsonProperty("usable")]
    public bool Usable;

    [JsonProperty("content")]
    public Content? LootboxContent;

    [JsonProperty("max_silver_tokens")]
    public int? MaxSilverTokens;

    [JsonProperty("min_silver_tokens")]
    public int? MinSilverTokens;

    // What follows is set by the client.
    [JsonIgnore]
    public bool Locked;

    [JsonIgnore]
    public bool Purchased;

    [JsonIgnore]
    public bool ReadyOnly;

    [JsonIgnore]
    public bool TimerExpired;

    /// <summary>For a box that lies in no slot yet, but is offered.</summary>
    public static TimedLootBoxSlot Of(Item box) =>
        new()
        {
            LootBox = box,
            SecondsToUnlock = box.loot_box_details?.SecondsToUnlock ?? 0,
            TokensToUnlock = box.loot_box_details?.TokensToUnlock ?? 0,
            NumberOfCardsInfo = box.loot_box_details?.NumberOfCardsInfo,
            CardsRarityInfo = box.loot_box_details?.CardsRarityInfo,
            DescriptionLines = box.loot_box_details?.DescriptionLines,
            LootboxContent = box.loot_box_details?.LootboxContent,
            MaxSilverTokens = box.loot_box_details?.MaxSilverTokens,
            MinSilverTokens = box.loot_box_details?.MinSilverTokens,
        };
}

public class TimedLootBoxSlots
{
    [JsonProperty("slots")]
    public List<TimedLootBoxSlot>? Slots;

    [JsonProperty("server_time")]
    public long ServerTime;
}

public class LootBoxSlotInfo
{
    [JsonProperty("slot")]
    public TimedLootBoxSlot? Slot;

    [JsonProperty("server_time")]
    public long ServerTime;
}

/// <summary>Tells of a box that was just won.</summary>
public class LootBoxDrawer
{
    [JsonProperty("slots")]
    public List<TimedLootBoxSlot>? Slots;

    [JsonProperty("slot_to_add")]
    public TimedLootBoxSlot? Slot;

    /// <summary>The box that has found no room.</summary>
    [JsonProperty("lost_loot_box")]
    public Item? LootBox;

    /// <summary>All slots, and the box that waits for one: it is not <see cref="TimedLootBoxSlot.Usable"/>.</summary>
    [JsonProperty("slots_with_extra")]
    public List<TimedLootBoxSlot>? SlotsWithExtra;
}

/// <summary>A loot box that the player owns.</summary>
public class LootBoxInfo
{
    public Item? loot_box;
    public long user_item_id;

    /// <summary>The server has given what was in it.</summary>
    [JsonIgnore]
    public bool IsOpened;
}
