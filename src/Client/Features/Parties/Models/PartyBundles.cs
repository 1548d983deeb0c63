using Quorzel.Models;

namespace Quorzel.Parties.Scripts.Models;

/// <summary>Features that a party can buy for some days.</summary>
public class PartyPaidBundle
{
    public long id;
    public string? title;
    public string? subtitle;

    /// <summary>"monthly", "weekly" or "daily".</summary>
    public string? tier;

    /// <summary>In tokens.</summary>
    public int price;
    public List<PartyPaidBundleFeature> features = [];
    public PartyPaidBundleDetails? bundle_details;
}

/// <summary>The same, for an item that the player owns.</summary>
public class PartyFreeBundle
{
    public long id;
    public string? title;
    public string? subtitle;
    public List<PartyPaidBundleFeature> features = [];
    public UserItem? user_item;
    public bool free_item;
}

public class PartyPaidBundleFeature
{
    /// <summary>Names its text and picture among the constants.</summary>
    public string? const_key;
    public int? custom_value;
}

public class PartyPaidBundleDetails
{
    public int free_comps_count;
    public int feature_duration_days;
}
