namespace Quorzel.Models;

public class PurchasableItemDuration
{
    /// <summary>In days.</summary>
    public float duration;
    public int price;
}

public class PartyPaidFeatureDetails
{
    public int id;
    public int feature_duration_days;
    public int free_comps_count;
}
