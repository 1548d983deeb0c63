using Quorzel.Models;
using Quorzel.Utilities;

namespace Quorzel.Store.Subscriptions;

/// <summary>The tiers that players subscribe to, and what others see of them.</summary>
public static partial class SubscriptionsHelper
{
    public static bool IsSubscriptionsEnabled() => SignedIn.Settings is { premium_subscriptions: true };

    public static bool HasActiveSubscription(MinUser user) => !string.IsNullOrEmpty(user.subscription_tier);

    public static Subscription? GetSubscription(string? tier) => Array.Find(SignedIn.Settings?.subscriptions ?? [], entry => entry?.tier == tier);

    /// <summary>Gives a name the colours of its tier, if that has two.</summary>
    public static void SetLoginColor(TextLabel text, Subscription? tier)
    {
        if (tier?.login_gradient is { Length: 2 } colors)
            text.Gradient = GradientUtils.SetGradientColors(colors);
    }
}
