using Quorzel.Shared.UI.Popups.Core;
using static Quorzel.Shared.UI.Popups.Core.PopupAnimation;

[assembly: Quorzel.StillToCome("Subscriptions/SubscriptionSettingsBanner")]

namespace Quorzel.Store.Subscriptions;

public static partial class SubscriptionsPopUpHelper
{
    /// <summary>Shows the player's subscription, and how to change or end it.</summary>
    public static void ShowSubscriptionsSettingsBanner(Action? onDismiss = null) =>
        PopupsScheduler.Show(new BasePopup<SubscriptionBannerParameters>("subscription_settings_banner_PopUp")
        {
            TemplatePath = "Subscriptions/SubscriptionSettingsBanner",
            OpenAnimation = new(PopupAnimationTween.BottomUp),
            DismissAnimation = new(PopupAnimationTween.TopDown),
            Parameters = { Info = SubscriptionsHelper.GetActiveSubscription(), DismissAction = onDismiss },
        });
}

public sealed class SubscriptionBannerParameters
{
    public SubscriptionInfo? Info { get; set; }
    public Action? DismissAction { get; set; }
}
