namespace Quorzel.Models;

/// <summary>What the server grants or promises for an achievement.</summary>
public partial class RewardBundle
{
    public List<ItemDetails>? items_details = [];
    public int? tokens;

    /// <summary>Days of premium membership.</summary>
    public int? zorva_days;
    public int? xps;
    public List<MiniItem>? mini_items = [];
    public RewardMultipliers? xps_multipliers;

    public static RewardBundle operator +(RewardBundle left, RewardBundle right) => left.Merge(right);

    /// <summary>Copies the amounts and the references to the items, not their details.</summary>
    public RewardBundle Clone() =>
        new()
        {
            tokens = tokens,
            zorva_days = zorva_days,
            xps = xps,
            xps_multipliers = xps_multipliers,
            mini_items = (mini_items ?? []).Select(item => new MiniItem { id = item.id, item_version = item.item_version }).ToList(),
        };

    public bool ContainsItems() => mini_items is { Count: > 0 };

    public bool ContainsTokens() => tokens is not (null or 0);

    public bool ContainsZorva() => zorva_days is not (null or 0);

    public bool ContainsXPs() => xps is not (null or 0);

    public virtual int CountNumberOfRewardsInBundle() =>
        (mini_items?.Count ?? 0) + (ContainsTokens() ? 1 : 0) + (ContainsZorva() ? 1 : 0) + (ContainsXPs() ? 1 : 0);

    public int? GetBoosterID() => xps_multipliers?.booster_id;

    public bool HasXPMultipliers() => GetBoosterID() != null;

    public bool HasZorvaMultipliers() => xps_multipliers?.zorva == true;

    public bool HasMultipliers() => HasXPMultipliers() || HasZorvaMultipliers();

    /// <summary>Gives both bundles in one; an item that both grant becomes one line.</summary>
    public virtual RewardBundle Merge(RewardBundle other)
    {
        var lines = new OrderedDictionary<int, ItemDetails>();
        foreach (var line in items_details ?? [])
            lines[line.id] = line.WithoutVersion();
        foreach (var line in other.items_details ?? [])
            lines[line.id] = lines.TryGetValue(line.id, out var mine) ? mine.WithAmount(mine.amount + line.amount) : line;

        return new()
        {
            tokens = (tokens ?? 0) + (other.tokens ?? 0),
            zorva_days = (zorva_days ?? 0) + (other.zorva_days ?? 0),
            xps = (xps ?? 0) + (other.xps ?? 0),
            items_details = [.. lines.Values],
        };
    }

    public QuorzelBundle ConvertToQuorzelBundle() =>
        new()
        {
            tokens = tokens,
            zorva_days = zorva_days,
            xps = xps,
            items = (items_details ?? [])
                .Select(line => new ItemInfo
                {
                    id = line.id,
                    mini_item = line.mini_item,
                    amount = line.amount,
                    duration_days = line.duration_days,
                    transferable = line.transferable,
                    expiry_period_days = line.expiry_period_days,
                })
                .ToList(),
        };
}
