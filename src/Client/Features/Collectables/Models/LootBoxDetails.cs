/*
 * Describes the contents of a loot box and what it takes to open it, as read from JSON. Content
 * separates sure cards from possible ones, and each side has one slot for each rarity, plain or
 * wild. GetAllSlots lists these under their keys, IsValid tells which have counts to show, and
 * GetDisplayName turns a key into the name used for texts and icons.
 */
using Newtonsoft.Json;

namespace Quorzel.Collectables;

/// <summary>What a loot box may hold, and how it opens.</summary>
public class LootBoxDetails
{
    [JsonProperty("seconds_to_unlock")]
    public int SecondsToUnlock;

    [JsonProperty("tokens_to_unlock")]
    public int TokensToUnlock;

    [JsonProperty("number_of_cards_info")]
    public string? NumberOfCardsInfo;

    [JsonProperty("cards_rarity_info")]
    public string? CardsRarityInfo;

    [JsonProperty("description_lines")]
    public List<string>? DescriptionLines;

    [JsonProperty("content")]
    public Content? LootboxContent;

    /// <summary>
    /// Null when the JSON gives no limit, whereas the seconds and tokens above fall back to 0.
    /// </summary>
    [JsonProperty("max_silver_tokens")]
    public int? MaxSilverTokens;

    [JsonProperty("min_silver_tokens")]
    public int? MinSilverTokens;
}

public class Content
{
    public LootboxBenefits? will_include;
    public LootboxBenefits? might_include;
}

/// <summary>How many cards of each rarity.</summary>
public class LootboxBenefits
{
    /// <summary>
    /// Only keys whose name differs are listed: "wild_epic" becomes "epic_wild", while "epic" is
    /// not found and comes back as it is.
    /// </summary>
    static readonly Dictionary<string, string> DisplayNames = new()
    {
        ["wild_epic"] = "epic_wild",
        ["wild_rare"] = "rare_wild",
        ["wild_uncommon"] = "uncommon_wild",
        ["wild_common"] = "common_wild",
        ["wild_legendary"] = "legendary_wild",
    };

    /// <summary>
    /// These fields have no attribute, so their names must match the JSON. Another rarity needs a
    /// field here and a line in GetAllSlots, or it will not be listed.
    /// </summary>
    public RaritySlot? epic;
    public RaritySlot? rare;
    public RaritySlot? uncommon;
    public RaritySlot? common;
    public RaritySlot? legendary;
    public RaritySlot? wild_epic;
    public RaritySlot? wild_rare;
    public RaritySlot? wild_uncommon;
    public RaritySlot? wild_common;
    public RaritySlot? wild_legendary;

    /// <summary>By their keys. Those that the box has nothing of are none.</summary>
    public IEnumerable<KeyValuePair<string, RaritySlot?>> GetAllSlots() =>
        [
            new("epic", epic),
            new("rare", rare),
            new("uncommon", uncommon),
            new("common", common),
            new("legendary", legendary),
            new("wild_epic", wild_epic),
            new("wild_rare", wild_rare),
            new("wild_uncommon", wild_uncommon),
            new("wild_common", wild_common),
            new("wild_legendary", wild_legendary),
        ];

    /// <summary>What the texts and icons of a key are named after.</summary>
    public static string GetDisplayName(string key) => DisplayNames.GetValueOrDefault(key, key);
}

/// <summary>The counts come as text.</summary>
public class RaritySlot
{
    public string? max;
    public string? min;
    public string? icon;
}

public static class RaritySlotExtension
{
    /// <summary>
    /// Needs both counts as non-empty text; a null slot fails. Only the length is looked at, so "0"
    /// passes.
    /// </summary>
    public static bool IsValid(this RaritySlot? slot) => slot is { max.Length: > 0, min.Length: > 0 };
}
