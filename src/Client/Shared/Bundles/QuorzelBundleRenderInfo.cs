using Quorzel.Models;

namespace Quorzel;

/// <summary>What a <see cref="QuorzelBundle"/> shows of itself: first what is counted, then the items.</summary>
public class QuorzelBundleRenderInfo
{
    public List<QuorzelVitalsRenderInfo> rewardVitals = [];
    public List<QuorzelItemRenderInfo> rewardItems = [];
}

public record struct QuorzelVitalsRenderInfo(QuorzelVitalsRenderInfo.Type type, Sprite? itemSprite, QuorzelRewardTextInfo textInfo)
{
    public bool hasXpsMultipliers;
    public bool hasZorvaMultipliers;
    public XPSMultipliers? xps_multipliers;

    public enum Type
    {
        XP,
        Zorva,
        Tokens,
        SilverTokens,
    }
}

public record struct QuorzelItemRenderInfo(string? itemImageUrl, QuorzelRewardTextInfo textInfo);

/// <param name="itemName">The first line.</param>
/// <param name="itemAdditionalInfo">The second line.</param>
/// <param name="amount">How many of an item; 0 where the lines tell it.</param>
public record struct QuorzelRewardTextInfo(string itemName, string? itemAdditionalInfo = null, int amount = 0);
