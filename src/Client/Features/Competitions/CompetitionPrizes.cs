using Quorzel.Interface;
using Quorzel.Models;

namespace Quorzel;

/// <summary>What a competition is played for, side by side.</summary>
sealed class CompetitionPrizes : Component
{
    public required TypeStyle Type { get; init; }

    /// <summary>Off where a larger one stands beside it.</summary>
    public bool HasPictures { get; init; } = true;

    /// <summary>The last one asked for: an answer about another comes too late.</summary>
    Competition? shown;

    public static SceneObject Build(TypeStyle type, Alignment alignment = Alignment.MiddleLeft, bool hasPictures = true) =>
        new Row("Prizes", Theme.Space.BetweenTargets, alignment)
        {
            Components =
            {
                new CompetitionPrizes { Type = type, HasPictures = hasPictures },
            },
        };

    /// <param name="onlyFirst">Where there is room for one only.</param>
    /// <param name="namesItems">Where there is no room, only a single one has its name.</param>
    public void Show(Competition competition, bool onlyFirst = false, bool namesItems = true)
    {
        shown = competition;
        if (competition.reward_bundle is not { } bundle || bundle.CountNumberOfRewardsInBundle() < 1)
        {
            Clear();
            Add()
                .SetItem((competition.prize ?? 0).Grouped(), QuorzelBundleHelper.Icon(QuorzelBundleHelper.TokensIcon), addSeparator: false);
            return;
        }
        RewardBundleHelper.RenderInfo(
            bundle,
            info =>
            {
                if (this != null && shown == competition && info is not null)
                    Show(info, namesItems || info.rewardVitals.Count + info.rewardItems.Count == 1);
            },
            onlyFirst
        );
    }

    void Show(RewardBundleRenderInfo info, bool namesItems)
    {
        Clear();
        for (var i = 0; i < info.rewardVitals.Count; i++)
        {
            var vital = info.rewardVitals[i];
            Add()
                .SetItem(
                    vital.type == VitalsRenderInfo.Type.Tokens ? vital.textInfo.amount.Grouped() : vital.textInfo.itemName,
                    vital.itemSprite,
                    info.hasRewardItems || i < info.rewardVitals.Count - 1
                );
        }
        for (var i = 0; i < info.rewardItems.Count; i++)
        {
            var item = info.rewardItems[i];
            Add()
                .SetItem(
                    item.applies_on == ItemsHelpers.AppliesOn.LootBox || !namesItems ? "" : item.textInfo.itemName,
                    item.itemImageUrl,
                    i < info.rewardItems.Count - 1
                );
        }
    }

    void Clear()
    {
        Object.DestroyChildrenNow();
    }

    ItemRenderer Add()
    {
        var row = ItemRenderer.Build(Type);
        Object.Children.Add(row);
        var prize = row.Get<ItemRenderer>()!;
        prize.icon.Object.SetActive(HasPictures);
        return prize;
    }
}
