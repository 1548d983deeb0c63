using Newtonsoft.Json.Linq;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Store.Subscriptions;

/// <summary>What is asked of the server about subscriptions.</summary>
static class SubscriptionsActions
{
    const string Path = "in_app_purchases/subscriptions";

    /// <summary>Hands over a subscription that was paid for.</summary>
    /// <param name="body">The receipt, and who sends it.</param>
    /// <param name="onComplete">Told whether the server has it: only then it may be confirmed to the shop.</param>
    public static void Subscribe(JObject body, Action<bool> onComplete) =>
        Post(
            "inapp_purchase_loading_popup",
            Path,
            body,
            answer =>
            {
                SubscriptionsPopUpHelper.DismissSubscriptionsPopup();
                var info = Json.Read<SubscriptionInfo>(answer);
                onComplete(true);
                if (string.IsNullOrEmpty(info?.tier) || SignedIn.User?.Clone() is not { } user)
                {
                    CommonPopupsHelper.ShowSomethingWentWrongPopup();
                    return;
                }
                (user.my_subscription, user.subscription_tier) = (info, info.tier);
                if (info.tier == "royal" && SignedIn.Settings is { } settings)
                {
                    settings.can_appears_offline = true;
                    UniduxWrapper.Dispatch(SettingsReducer.ActionCreator.MergeUserSettings(settings));
                }
                UniduxWrapper.Dispatch(SettingsReducer.ActionCreator.MergeUser(user));
                SubscriptionsHelper.PostSubscriptionAction();
            },
            () => onComplete(false)
        );

    /// <param name="onComplete">Called if a subscription may be bought now.</param>
    public static void CheckPurchasableSubscription(Action onComplete) =>
        Post("check_subscription_loading_popup", Path + "/check_subscribe", new() { ["device_id"] = DeviceHelper.GetUDID() }, _ =>
            onComplete()
        );

    /// <summary>Takes one of the daily rewards.</summary>
    public static void ClaimPrizes() => QuorzelAPI.Ask("post", "user_subscription_rewards/claim_one", onSuccess: answer =>
        {
            if (
                Json.Read<SubscriptionDailyRewards>(answer) is not { } claimed
                || SignedIn.User?.Clone() is not { my_subscription: { } mine } user
            )
                return;
            user.my_subscription = new()
            {
                tier = mine.tier,
                valid_until_timestamp = mine.valid_until_timestamp,
                next_reward_timestamp = claimed.next_reward_timestamp,
                available_rewards_count = claimed.available_rewards_count,
            };
            UniduxWrapper.Dispatch(SettingsReducer.ActionCreator.MergeUser(user));
            if (claimed.reward_revealer_data is not { } rewards)
                return;
            var title = SubscriptionsHelper.GetSubscription(mine)?.translated_tier is { } tier
                ? RunTimeTextFixer.Fix(tier)
                : I18n.T("subscriptions.premium_subscription_title");
            QuorzelBundleClaimingPopup.Show(rewards, title, callback: static () =>
            {
                if (!SubscriptionsHelper.ShouldRedirectToProfileOnClaim())
                    return;
                SubscriptionsHelper.SetRedirectedToProfile(isDone: true);
                SubscriptionsHelper.RedirectToProfileOnClaim();
            });
        });

    /// <param name="popup">Covers the screen until the answer.</param>
    static void Post(string popup, string path, JObject body, Action<JObject> onSuccess, Action? onFailure = null)
    {
        PopupsScheduler.Show(
            new BasePopup(popup)
            {
                TemplatePath = "LoadingPopup",
                CloseBackground = false,
                CloseButton = false,
            }
        );
        QuorzelAPI.Ask(
            "post",
            path,
            body,
            answer =>
            {
                PopupsScheduler.Dismiss(popup);
                onSuccess(answer);
            },
            () =>
            {
                PopupsScheduler.Dismiss(popup);
                onFailure?.Invoke();
            }
        );
    }
}

sealed class SubscriptionDailyRewards
{
    public long? next_reward_timestamp;
    public int available_rewards_count;
    public QuorzelBundle? reward_revealer_data;
}
