namespace Quorzel.Models;

/// <summary>What multiplies the experience points of a bundle.</summary>
public class RewardMultipliers
{
    public bool? zorva;
    public int? booster_id;
    public int? booster_item_version;

    public RewardMultipliers() { }

    public RewardMultipliers(bool? zorva, int? booster_id)
    {
        this.zorva = zorva;
        this.booster_id = booster_id;
    }

    public RewardMultipliers Clone() => (RewardMultipliers)MemberwiseClone();
}
