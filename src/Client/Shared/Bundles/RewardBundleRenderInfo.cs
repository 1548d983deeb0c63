using Quorzel.Models;

namespace Quorzel;

/// <summary>What a <see cref="RewardBundle"/> shows of itself: first what is counted, then the items.</summary>
public class RewardBundleRenderInfo
{
    public List<VitalsRenderInfo> rewardVitals = [];
    public List<ItemRenderInfo> rewardItems = [];

    public bool hasRewardVitals => rewardVitals.Count > 0;

    public bool hasRewardItems => rewardItems.Count > 0;
}

public record struct VitalsRenderInfo(VitalsRenderInfo.Type type, Sprite? itemSprite, RewardTextInfo textInfo)
{
    public bool hasXpsMultipliers;
    public bool hasZorvaMultipliers;
    public RewardMultipliers? xps_multipliers;

    public enum Type
    {
        XP,
        Zorva,
        Tokens,
    }
}

public record struct ItemRenderInfo(string? itemImageUrl, string? applies_on, RewardTextInfo textInfo, Item? item = null);

/// <param name="itemName">The first line.</param>
/// <param name="itemAdditionalInfo">The second line, with tags.</param>
/// <param name="quantity">How many of an item.</param>
/// <param name="amount">Of what is counted.</param>
public record struct RewardTextInfo(string itemName, string? itemAdditionalInfo = null, int quantity = 0, int amount = 0);
