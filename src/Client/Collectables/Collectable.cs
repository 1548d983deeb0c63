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
}
