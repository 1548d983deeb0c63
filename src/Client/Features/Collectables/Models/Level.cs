using Quorzel.Models;

namespace Quorzel.Collectables;

/// <summary>One level of a collection of items.</summary>
public class Level
{
    public int id;
    public int item_collection_id;
    public int level;
    public int item_id;
    public bool claimed;
    public bool upgradable;
    public long? user_item_id;
    public CollectablePaymentDetails? collectable_payment_details;

    /// <summary>What the level grants.</summary>
    public MiniItem? item;
    public int? number_of_shards;
    public int? price_in_silver_tokens;
    public MiniItem? shard;

    /// <summary>How many of each card it takes, by the cards' items.</summary>
    public Dictionary<int, int> RequiredCards =>
        shard is { } one && number_of_shards is > 0 and var count
            ? new() { [one.id] = count }
            : collectable_payment_details?.required_collectable_items ?? [];

    /// <summary>In silver tokens.</summary>
    public int Price => price_in_silver_tokens ?? collectable_payment_details?.silver_tokens_amount ?? 0;

    public Level Clone()
    {
        var copy = (Level)MemberwiseClone();
        copy.collectable_payment_details = collectable_payment_details?.Clone();
        copy.item = item?.Clone();
        copy.shard = shard?.Clone();
        return copy;
    }
}

/// <summary>What a level costs.</summary>
public class CollectablePaymentDetails
{
    /// <summary>Counts by the item ids of the collectables.</summary>
    public Dictionary<int, int>? required_collectable_items;
    public int? silver_tokens_amount;

    public CollectablePaymentDetails Clone() =>
        new()
        {
            required_collectable_items = required_collectable_items == null ? null : new(required_collectable_items),
            silver_tokens_amount = silver_tokens_amount,
        };
}
