using System.Globalization;
using Quorzel.Models;
using Quorzel.Utilities;

namespace Quorzel.Store.Subscriptions;

/// <summary>The tiers that players subscribe to, and what others see of them.</summary>
public static partial class SubscriptionsHelper
{
    const string Done = "Completed";

    public static bool IsSubscriptionsEnabled() => SignedIn.Settings is { premium_subscriptions: true };

    public static bool IsSubscriptionsPurchaseEnabled() =>
        IsSubscriptionsEnabled() && SignedIn.Settings is { premium_subscriptions_purchasing: true };

    public static bool HasPurchasableTiers() => Array.Exists(Tiers, entry => entry is { purchasable: true });

    public static bool ShouldShowLearnMoreBtn() => SignedIn.Settings is { show_learn_more_btn_subscriptions_banner: true };

    public static bool HasActiveSubscription() => !string.IsNullOrEmpty(GetActiveSubscription()?.tier);

    public static bool HasActiveSubscription(MinUser user) => !string.IsNullOrEmpty(user.subscription_tier);

    /// <summary>What is known of the player's own subscription. Without a tier there is none.</summary>
    public static SubscriptionInfo? GetActiveSubscription() => SignedIn.User?.my_subscription;

    /// <summary>None without a subscription. The player's own is known best from <see cref="GetActiveSubscription"/>.</summary>
    public static string? TierOf(User player) =>
        (UserHelper.IsMyUser(player) ? GetActiveSubscription()?.tier : player.subscription_tier) is { Length: > 0 } tier ? tier : null;

    public static Subscription? GetSubscription(SubscriptionInfo? info) => GetSubscription(info?.tier);

    public static Subscription? GetSubscription(string? tier) => tier == null ? null : Array.Find(Tiers, entry => entry?.tier == tier);

    /// <summary>Gives a name the colours of its tier, if that has two.</summary>
    public static void SetLoginColor(TextLabel text, Subscription? tier)
    {
        if (tier?.login_gradient is { Length: 2 } colors)
            text.Gradient = GradientUtils.SetGradientColors(colors);
    }

    /// <summary>The player has yet to see what a subscription does to his profile.</summary>
    public static bool ShouldRedirectToProfileOnClaim() => IsSubscriptionsEnabled() && StorageHelper.ReadStorage(RedirectKey) == "";

    /// <param name="isDone">False to show it once more, after the next purchase.</param>
    public static void SetRedirectedToProfile(bool isDone) => StorageHelper.WriteStorage(RedirectKey, isDone ? Done : "");

    /// <summary>Only the store can end a subscription.</summary>
    public static void OpenSubscriptionSettings() =>
        SystemBrowser.Open(Publisher.Current.Subscriptions is { Length: > 0 } page ? page : Publisher.Current.WebSite);

    static Subscription?[] Tiers => SignedIn.Settings?.subscriptions ?? [];

    static string RedirectKey => StorageHelper.SubscriptionRedirectToProfile + SignedIn.User?.id.ToString(CultureInfo.InvariantCulture);
}
