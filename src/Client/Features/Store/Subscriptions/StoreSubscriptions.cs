using System.Globalization;
using Quorzel.Helpers;
using Quorzel.Interface;

namespace Quorzel.Store.Subscriptions;

/// <summary>The store's place for subscriptions: it invites to one, and later holds the rewards of each day.</summary>
sealed class StoreSubscriptions : Component, ITemplate
{
    bool invites;

    static bool CanOpen => Purchaser.Instance.IsInitialized() && SubscriptionsHelper.HasPurchasableTiers();

    public static SceneObject Build() =>
        new Column("Subscriptions")
        {
            Object = { ActiveSelf = false },
            ExpandsWidth = true,
            Components = { new StoreSubscriptions() },
        };

    /// <summary>Shown where there is something to subscribe to.</summary>
    public void Render() => Object.SetActive(SubscriptionsHelper.IsSubscriptionsEnabled() && SubscriptionsHelper.HasPurchasableTiers());

    protected override void WhenEnabled() => UniduxWrapper.Follow(this, static _ => SubscriptionsHelper.GetActiveSubscription(), Draw);

    void Draw(SubscriptionInfo? mine)
    {
        var hasNone = string.IsNullOrEmpty(mine?.tier);
        if (hasNone && invites)
            return;
        invites = hasNone;
        Object.DestroyChildrenNow();
        Object.Children.Add(hasNone ? Invitation() : Rewards(mine!));
    }

    static SceneObject Invitation()
    {
        var banner = new SubscriptionBanner("SubscribeBanner") { Clicked = { Open } };
        banner.Show(
            Array.FindLast(SignedIn.Settings?.subscriptions ?? [], static tier => tier is { purchasable: true }),
            I18n.T("subscriptions.invitation")
        );
        banner.Children.Add(
            SubscriptionsHelper.ShouldShowLearnMoreBtn()
                ? new GenericButton("LearnMore")
                {
                    Surface = Theme.Buttons.SolidGrey,
                    Type = Theme.ButtonS,
                    Term = "subscriptions.learn_more",
                    Height = Theme.ButtonHeight.Small,
                    Clicked = { SubscriptionsPopup.OpenInfo },
                }
                : new Icon("arrow-right", Theme.BrassLight, Theme.IconSize.Small)
        );
        return banner;
    }

    static SceneObject Rewards(SubscriptionInfo mine)
    {
        var (time, waiting) = (Theme.Body2_Bold.Label(Theme.Ivory), new SceneObject("Countdown"));
        time.Wraps = false;
        var claim = new GenericButton("ClaimReward")
        {
            Surface = Theme.Buttons.Play,
            Type = Theme.ButtonM,
            Height = Theme.ButtonHeight.Medium,
            Clicked = { SubscriptionsActions.ClaimPrizes },
        };
        var timer = new CountDownTimer { endsAtText = time };
        waiting.Components.Add(new VerticalGroup { Alignment = Alignment.MiddleCenter });
        waiting.Components.Add(timer);
        waiting.Children.Add(new Words("Word", Theme.Caption2, Theme.Ivory, wraps: true) { Term = "subscriptions.next_reward" });
        waiting.Children.Add(new Words("Time", time));
        var banner = new SubscriptionBanner("StoreSubscriptionBanner", waiting, claim) { Clicked = { Open } };
        banner.Show(SubscriptionsHelper.GetSubscription(mine));
        var ready = mine.available_rewards_count ?? 0;
        ShowClaim(ready >= 1);
        if (ready < 1 && mine.next_reward_timestamp is { } next)
            timer.StartTimer(next, () => ShowClaim(true));
        else if (ready < 1)
            banner.Object.SetActive(false);
        return banner;

        void ShowClaim(bool isReady)
        {
            claim.Text =
                ready > 1
                    ? I18n.T("subscriptions.claim_one_of", "COUNT", ready.ToString(CultureInfo.InvariantCulture))
                    : I18n.T("subscriptions.claim");
            claim.Object.SetActive(isReady);
            waiting.SetActive(!isReady);
        }
    }

    static void Open()
    {
        if (CanOpen)
            SubscriptionsPopUpHelper.ShowSubscriptionsPopup();
    }
}
