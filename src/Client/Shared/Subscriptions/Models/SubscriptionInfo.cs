namespace Quorzel.Store.Subscriptions;

/// <summary>A player's subscription. Without a tier there is none.</summary>
public class SubscriptionInfo
{
    public string? tier;
    public long? valid_until_timestamp;
    public long? next_reward_timestamp;
    public int? available_rewards_count;
}
