namespace Quorzel.Models;

/// <summary>What a player receives from one source of rewards. The newer form of <see cref="RewardBundle"/>.</summary>
public partial class QuorzelBundle
{
    public int? tokens;
    public int? silver_tokens;

    /// <summary>Days of premium membership.</summary>
    public int? zorva_days;
    public int? xps;
    public List<ItemInfo>? items = [];
    public XPSMultipliers? xps_multipliers;

    public bool ContainsTokens() => tokens is not (null or 0);

    public bool ContainsSilverTokens() => silver_tokens is not (null or 0);

    public bool ContainsZorva() => zorva_days is not (null or 0);

    public bool ContainsXPs() => xps is not (null or 0);

    public bool ContainsItems() => items is { Count: > 0 };

    public int? GetBoosterID() => xps_multipliers?.booster_id;

    public bool HasXPMultipliers() => GetBoosterID() != null;

    public bool HasZorvaMultipliers() => xps_multipliers?.zorva == true;

    public bool HasMultipliers() => HasXPMultipliers() || HasZorvaMultipliers();

    /// <summary>However many there are of an item, it is one reward.</summary>
    public int CountNumberOfRewardsInBundle() =>
        (items?.Count ?? 0)
        + (ContainsTokens() ? 1 : 0)
        + (ContainsSilverTokens() ? 1 : 0)
        + (ContainsZorva() ? 1 : 0)
        + (ContainsXPs() ? 1 : 0);

    /// <summary>Shares the items and the multipliers with this bundle.</summary>
    public QuorzelBundle Clone() => (QuorzelBundle)MemberwiseClone();
}

/// <summary>One item line of a bundle.</summary>
public class ItemInfo
{
    public int id;
    public MiniItem? mini_item;
    public int? amount;

    /// <summary>Days, with fractions.</summary>
    public float? duration_days;
    public string? applies_on;
    public int? transferable;
    public float? expiry_period_days;

    /// <summary>A short label on the item's card.</summary>
    public string? highlight;

    /// <summary>The item that was turned into this one.</summary>
    public MiniItem? replacement_of;
}

public class XPSMultipliers
{
    public int? added_xps;
    public bool? zorva;
    public int? booster_id;
}
