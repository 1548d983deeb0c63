using System.Numerics;
using Quorzel.Interface;
using Quorzel.Models;

namespace Quorzel.LevelUp.Obsolete;

/// <summary>All that a chest has held, at once: `LevelUpAllRewards.Build()`, then <see cref="Render"/>.</summary>
sealed class LevelUpAllRewards : Component
{
    /// <summary>Texts of smaller ones would be hard to read.</summary>
    const float MostShrunk = 0.66f;

    static readonly Vector2 size = new(320, 300);

    readonly Dictionary<int, LevelUpRewardPanel> items = [];

    public required RewardRows Rows { get; init; }

    public static SceneObject Build()
    {
        var rows = new RewardRows("Rows")
        {
            Transform =
            {
                AnchorMin = new(0, 1),
                AnchorMax = new(1, 1),
                Pivot = new(0.5f, 1),
            },
            Components = { new ContentFitter { Height = Fit.Preferred } },
        };
        return new SceneObject("AllRewards")
        {
            Components =
            {
                new Image { Color = SkiaSharp.SKColors.Transparent },
                // The counts reach beyond the first row.
                new RectangleMask
                {
                    Enabled = false,
                    Padding = new(-Theme.Space.ScreenMargin, -Theme.Space.ScreenMargin, -Theme.Space.ScreenMargin, 0),
                },
                new ScrollView { Content = rows.Transform, Horizontal = false },
                new LevelUpAllRewards { Rows = rows },
            },
            Children = { rows },
        };
    }

    /// <summary>Shrinks what would not find room; very many scroll. Items that the catalogue does not know yet come last.</summary>
    public void Render(RewardBundle rewardBundle)
    {
        Object.SetActive(true);
        var rows = (rewardBundle.CountNumberOfRewardsInBundle() + RewardRows.InRow - 1) / RewardRows.InRow;
        var fit = Transform.Size.Y / Math.Max(1, rows * (size.Y + RewardRows.Gap));
        var scale = Math.Clamp(fit, MostShrunk, 1);
        Rows.Transform.LocalScale = new(scale);
        Object.Get<RectangleMask>()!.Enabled = fit < MostShrunk;
        // As wide as ever, so that long names stay large enough to read.
        var place = size with { X = size.X / scale };
        Rows.Transform.SizeDelta = new(Transform.Size.X * (1 / scale - 1), 0);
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
