using Newtonsoft.Json;

namespace Quorzel.Collectables;

/// <summary>What a loot box may hold, and how it opens.</summary>
public class LootBoxDetails
{
    [JsonProperty("seconds_to_unlock")] public int SecondsToUnlock;
    [JsonProperty("tokens_to_unlock")] public int TokensToUnlock;
    [JsonProperty("number_of_cards_info")] public string? NumberOfCardsInfo;
    [JsonProperty("cards_rarity_info")] public string? CardsRarityInfo;
    [JsonProperty("description_lines")] public List<string>? DescriptionLines;
    [JsonProperty("content")] public Content? LootboxContent;
    [JsonProperty("max_silver_tokens")] public int? MaxSilverTokens;
    [JsonProperty("min_silver_tokens")] public int? MinSilverTokens;
}

public class Content
{
    public LootboxBenefits? will_include;
    public LootboxBenefits? might_include;
}

/// <summary>How many cards of each rarity.</summary>
public partial class LootboxBenefits
{
    public RaritySlot? epic;
    public RaritySlot? rare;
    public RaritySlot? common;
    public RaritySlot? legendary;
    public RaritySlot? wild_epic;
    public RaritySlot? wild_rare;
    public RaritySlot? wild_common;
    public RaritySlot? wild_legendary;
}

/// <summary>The counts come as text.</summary>
public class RaritySlot
{
    public string? max;
    public string? min;
    public string? icon;
}
