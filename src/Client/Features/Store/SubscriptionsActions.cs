namespace Quorzel.Store.Subscriptions;

/// <summary>What is asked of the server about subscriptions.</summary>
public static partial class SubscriptionsActions
{
    public static void ClaimPrizes() => NotYet.Tell("The daily reward of a subscription");
}
