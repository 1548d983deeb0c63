namespace Quorzel.Models;

/// <summary>The bundle of one level of a game event.</summary>
public class GameEventsRewardBundle : RewardBundle
{
    public int reward_bundle_id;
    public int lives_cnt;

    public override int CountNumberOfRewardsInBundle() => base.CountNumberOfRewardsInBundle() + (lives_cnt > 0 ? 1 : 0);

    /// <summary>Takes over the lives of the other bundle and nothing else.</summary>
    public override RewardBundle Merge(RewardBundle other)
    {
        if (other is GameEventsRewardBundle level)
            lives_cnt += level.lives_cnt;
        return this;
    }
}
