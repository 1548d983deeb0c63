using Quorzel.Helpers;
using Quorzel.Interface;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.Store.Subscriptions.SettingsSubscriptionBanner>("Subscriptions/SubscriptionSettingsBanner")]

namespace Quorzel.Store.Subscriptions;

/// <summary>The player's subscription, how long it is paid for, and the ways to another one or out of it.</summary>
sealed class SettingsSubscriptionBanner : PopupRenderer<SubscriptionBannerParameters>, ITemplate
{
    Action? dismissAction;

    public required SubscriptionBanner Banner { get; init; }
    public required CountDownTimer timeCounter { get; init; }
    public required GenericButton changeSubscriptionBtn { get; init; }

    public static SceneObject Build()
    {
        var time = Theme.Title2.Label(Theme.BrassLight);
        time.Wraps = false;
        var timer = new CountDownTimer { endsAtText = time };
        var popup = new SettingsSubscriptionBanner
        {
            Banner = new("MySubscription") { Interactable = true },
            timeCounter = timer,
            changeSubscriptionBtn = new("ChangeSubscription")
            {
                Surface = Theme.Buttons.Green,
                Term = "subscriptions.change",
                Clicked = { SubscriptionsPopUpHelper.ShowSubscriptionsPopup },
            },
        };
        var panel = new PopupPanel("SubscriptionSettings", "crown")
        {
            Components = { popup },
            Children =
            {
                PopupPanel.Header("settings.subscription"),
                popup.Banner,
                new Row("PaidUntil", Theme.Space.BetweenTargets, Alignment.MiddleCenter)
                {
                    Components = { timer },
                    Children =
                    {
                        new Words("Word", Theme.Body2, Theme.Mist, wraps: true) { Term = "subscriptions.paid_until" },
                        new Words("Time", time),
                    },
                },
                popup.changeSubscriptionBtn,
                new GenericButton("CancelSubscription")
                {
                    Term = "subscriptions.cancel",
                    Clicked = { SubscriptionsHelper.OpenSubscriptionSettings },
                },
                SubscriptionsPopup.Terms(),
            },
        };
        panel.Group.Spacing = Theme.Space.BetweenBlocks;
        return panel;
    }

    public override void OnPopupLoaded(SubscriptionBannerParameters parameters)
    {
        dismissAction = parameters.DismissAction;
        changeSubscriptionBtn.Object.SetActive(SubscriptionsHelper.HasPurchasableTiers());
        InitSubscription(parameters.Info);
        UniduxWrapper.Follow(this, static _ => SubscriptionsHelper.GetActiveSubscription(), InitSubscription);
    }

    public override void OnPopupDismissed() => dismissAction?.Invoke();

    void InitSubscription(SubscriptionInfo? info)
    {
        if (string.IsNullOrEmpty(info?.tier))
            return;
        Banner.Show(SubscriptionsHelper.GetSubscription(info));
        if (info.valid_until_timestamp is { } end)
            timeCounter.StartTimer(end, null);
    }
}
