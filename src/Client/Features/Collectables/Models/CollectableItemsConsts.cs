/*
 * Holds lists, caps and picture addresses for collectables, and finds the picture that belongs to
 * a rarity.
 */
namespace Quorzel.Collectables;

public class CollectableItemsConsts
{
    public List<string>? rarities;
    public List<Collectable>? collectables;
    public Dictionary<string, int>? wild_caps;
    public List<string>? types_allowed_for_wild_conversion;
    public List<string>? types_allowed_for_permanent_store;
}

/// <summary>Pictures of the card backs in a loot box.</summary>
public class LootboxRarityBackCards
{
    public string? common;
    public string? uncommon;
    public string? legendary;
    public string? rare;
    public string? epic;

    /// <summary>
    /// The match is exact: "rare" gives the rare picture, "Rare" or null gives null. A known rarity
    /// gives null too when its picture is not set.
    /// </summary>
    public string? GetRarityUrl(string? rarity) =>
        rarity switch
        {
            "common" => common,
            "uncommon" => uncommon,
            "rare" => rare,
            "epic" => epic,
            "legendary" => legendary,
            _ => null,
        };
}
