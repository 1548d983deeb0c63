namespace Quorzel.Collectables;

/// <summary>How the player may swap cards for others now.</summary>
public class UserItemExchange
{
    /// <summary>Swaps that are left.</summary>
    public int exchange_limit;
    public ItemExchange? item_exchange;

    public UserItemExchange Clone() => new() { exchange_limit = exchange_limit, item_exchange = item_exchange?.Clone() };
}

public class ItemExchange
{
    public long start_time;
    public long end_time;

    /// <summary>In seconds.</summary>
    public long remaining_time;
    public int exchange_limit;
    public int exchange_window_hours;

    /// <summary>By the rarity of the card wanted, or by its name.</summary>
    public Dictionary<string, RarityExchangeRequirements>? requirements_by_rarity;

    public ItemExchange Clone()
    {
        var copy = (ItemExchange)MemberwiseClone();
        copy.requirements_by_rarity = requirements_by_rarity == null ? null : new(requirements_by_rarity);
        return copy;
    }
}

public class RarityExchangeRequirements
{
    public int items_count;
    public int silver_tokens;
    public string[]? rarities_to_pay;
}
