using Quorzel.Models;

[assembly: Template<Quorzel.LeaderboardRewardTooltip>("Rewards/LeaderboardRewardTooltip")]

namespace Quorzel;

/// <summary>The same bubble for what a place in a ranking wins.</summary>
sealed class LeaderboardRewardTooltip : RewardBundleTooltip, ITemplate
{
    /// <summary>Items tell for how long they are won.</summary>
    public bool renderDurationsOnPrizes { get; set; }

    public static new SceneObject Build() => Build(new LeaderboardRewardTooltip(), PowerEventReward.Size);

    protected override void RenderPrizes(RewardBundle rewardBundle, Func<bool> isWanted) =>
        PowerEventReward.AddAll(content.Object, rewardBundle, renderDurationsOnPrizes);
}
