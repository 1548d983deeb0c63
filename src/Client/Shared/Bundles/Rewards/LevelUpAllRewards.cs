using System.Numerics;
using Quorzel.Models;

namespace Quorzel.LevelUp.Obsolete;

/// <summary>All that a chest has held, at once: `LevelUpAllRewards.Build()`, then <see cref="Render"/>.</summary>
sealed class LevelUpAllRewards : Component
{
    static readonly Vector2 size = new(320, 300);

    readonly Dictionary<int, LevelUpRewardPanel> items = [];

    public required RewardRows Rows { get; init; }

    public static SceneObject Build()
    {
        var rows = new RewardRows("AllRewards");
        rows.Components.Add(new LevelUpAllRewards { Rows = rows });
        return rows;
    }

    /// <summary>Shrinks what would not find room. Items that the catalogue does not know yet come last.</summary>
    public void Render(RewardBundle rewardBundle)
    {
        Object.SetActive(true);
        var rows = (rewardBundle.CountNumberOfRewardsInBundle() + RewardRows.InRow - 1) / RewardRows.InRow;
        var scale = Math.Clamp(Transform.Size.Y / Math.Max(1, rows * (size.Y + RewardRows.Gap)), 0.3f, 1);
        Transform.LocalScale = new(scale);
        // As wide as ever, so that long names stay large enough to read.
        var place = size with { X = size.X / scale };
        rewardBundle.GetItemsWithDetails(found =>
        {
            if (this == null)
                return;
            foreach (var (item, details) in found)
            {
                if (items.TryGetValue(item.id, out var known))
                    known.AddItem(details?.amount ?? 1);
                else
                    (items[item.id] = Rows.Place(place)).Render(item, details);
            }
        });
        if (rewardBundle.ContainsTokens())
            Rows.Place(place).Render(RewardBundleHelper.GetTokenRewardInfo(rewardBundle.tokens));
        if (rewardBundle.ContainsZorva())
            Rows.Place(place).Render(RewardBundleHelper.GetZorvaRewardInfo(rewardBundle.zorva_days));
        if (rewardBundle.ContainsXPs())
            Rows.Place(place).Render(RewardBundleHelper.GetXpsRewardInfo(rewardBundle, rewardBundle.xps));
    }
}
