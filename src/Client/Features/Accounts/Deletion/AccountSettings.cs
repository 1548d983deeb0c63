using Quorzel.Interface;
using Quorzel.Shared.UI.Popups.Core;
using Quorzel.Store.Subscriptions;
using static Quorzel.Shared.UI.Popups.Core.PopupAnimation;

[assembly: Template<Quorzel.Shared.UI.Auth.Accounts.AccountSettings>("Settings/AccountSetting")]

namespace Quorzel.Shared.UI.Auth.Accounts;

/// <summary>What players rarely need: their subscription, and the way out.</summary>
sealed class AccountSettings : Component, ITemplate
{
    public required ListRow premiumSubscription { get; init; }

    public static SceneObject Build()
    {
        var subscription = new ListRow("Subscription")
        {
            Icon = "crown",
            Term = "settings.subscription",
            Clicked = { () => SubscriptionsPopUpHelper.ShowSubscriptionsSettingsBanner() },
        };
        return new PopupSheet("AccountSettings")
        {
            Components = { new AccountSettings { premiumSubscription = subscription } },
            Frame =
            {
                Title = "settings.advanced",
                Back = { () => PopupsScheduler.Dismiss("account_setting") },
                Content =
                {
                    subscription,
                    new ListRow("DeleteAccount")
                    {
                        Icon = "remove",
                        Term = "settings.delete_account.title",
                        Clicked = { OpenDeletionAccount },
                    },
                },
            },
        };
    }

    protected override void WhenEnabled() =>
        SettingsReducer.On(this, _ =>
            premiumSubscription.Object.SetActive(
                SubscriptionsHelper.IsSubscriptionsEnabled() && SubscriptionsHelper.HasActiveSubscription()
            )
        );

    static void OpenDeletionAccount() =>
        PopupsScheduler.Show(
            new BasePopup("delete_account")
            {
                TemplatePath = "Settings/DeleteAccount",
                OpenAnimation = new(PopupAnimationTween.BottomUp),
                DismissAnimation = new(PopupAnimationTween.TopDown),
            }
        );
}
