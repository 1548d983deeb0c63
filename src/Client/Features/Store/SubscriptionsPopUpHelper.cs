using Quorzel.Shared.UI.Popups;
using Quorzel.Shared.UI.Popups.Core;
using static Quorzel.Shared.UI.Popups.Core.PopupAnimation.PopupAnimationTween;

namespace Quorzel.Store.Subscriptions;

/// <summary>The ways to subscriptions.</summary>
static class SubscriptionsPopUpHelper
{
    public const string SubscriptionsPopUpId = "subscriptions_popUp",
        SubscriptionTierPopUpId = "subscription_tier_PopUp",
        SubscriptionSettingsBannerPopUpId = "subscription_settings_banner_PopUp";

    /// <summary>Shows all tiers as they are now.</summary>
    public static void ShowSubscriptionsPopup()
    {
        DismissSubscriptionsPopup();
        if (SignedIn.Settings?.subscriptions is not { Length: > 0 })
            return;
        if (SubscriptionsHelper.HasPurchasableTiers())
            PopupsScheduler.Show(
                new BasePopup(SubscriptionsPopUpId)
                {
                    TemplatePath = "Subscriptions/SubscriptionsPopup",
                    OpenAnimation = new(BottomUp),
                    DismissAnimation = new(TopDown),
                }
            );
        else
            CommonPopupsHelper.ShowSomethingWentWrongPopup();
    }

    public static void DismissSubscriptionsPopup() => PopupsScheduler.Dismiss(SubscriptionsPopUpId);

    /// <param name="tierPrice">As the list shows it.</param>
    public static void ShowHorizontalTierPopup(Subscription tier, string tierPrice) =>
        PopupsScheduler
            .Show<SubscriptionTierPopup>(
                new BasePopup(SubscriptionTierPopUpId) { TemplatePath = "Subscriptions/SubscriptionTierHorizontal" }
            )
            .OrNull()
            ?.Init(tier, tierPrice);

    public static void DismissSubscriptionTier() => PopupsScheduler.Dismiss(SubscriptionTierPopUpId);

    /// <summary>Shows the player's subscription, and how to change or end it.</summary>
    public static void ShowSubscriptionsSettingsBanner(Action? onDismiss = null) =>
        PopupsScheduler.Show(
            new BasePopup<SubscriptionBannerParameters>(SubscriptionSettingsBannerPopUpId)
            {
                TemplatePath = "Subscriptions/SubscriptionSettingsBanner",
                Parameters = { Info = SubscriptionsHelper.GetActiveSubscription(), DismissAction = onDismiss },
            }
        );
}

sealed class SubscriptionBannerParameters
{
    public SubscriptionInfo? Info { get; set; }
    public Action? DismissAction { get; set; }
}
