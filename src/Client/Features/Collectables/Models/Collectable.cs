/*
 * Adds to an item a count and the details that tell, by their type text, which kind of card or
 * shard it is.
 */
using Quorzel.Models;

namespace Quorzel.Collectables;

/// <summary>A card, a shard or a wild card.</summary>
public class Collectable : Item
{
    public CollectableDetails? collectable_details;
    public int count;
}

public class CollectableDetails
{
    public int id;
    public int sort_index;
    public string? type;
    public string? value;
    public string? rarity;

    /// <summary>
    /// Like the checks below, an exact match with regard to case, so a null or unknown type makes
    /// them all false.
    /// </summary>
    public bool IsWildCard => type == "wild";

    public bool IsCueShard => type == "pool_shard";

    public bool IsTableShard => type == "game_table_shard";

    public bool IsCardShard => type == "card_back_shard";

    public bool IsOldCard => type == "old_card";
}
