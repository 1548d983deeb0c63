using Quorzel.Interface;
using Quorzel.Shared.UI.Popups;

[assembly: Template<Quorzel.Store.Subscriptions.SubscriptionTierPopup>("Subscriptions/SubscriptionTierHorizontal")]

namespace Quorzel.Store.Subscriptions;

/// <summary>One tier, to subscribe to it or to change to it.</summary>
sealed class SubscriptionTierPopup : Component, ITemplate
{
    public required PopupPanel Panel { get; init; }

    public static SceneObject Build()
    {
        var panel = new PopupPanel("SubscriptionTier", "crown", Theme.CanvasWidth - 2 * Theme.Space.BetweenTargets);
        panel.Components.Add(new SubscriptionTierPopup { Panel = panel });
        panel.Children.Add(PopupPanel.Header("subscriptions.premium_subscription_title"));
        return panel;
    }

    public void Init(Subscription tier, string price)
    {
        var card = new SubscriptionTier(tier);
        card.SetTierPrice(price, () => Subscribe(tier));
        Panel.Children.Add(card);
    }

    static void Subscribe(Subscription tier)
    {
        if (!tier.purchasable)
        {
            CommonPopupsHelper.ShowSomethingWentWrongPopup();
            return;
        }
        if (!SubscriptionsHelper.IsSubscriptionsPurchaseEnabled() || tier.in_app_product?.store_identifier is not { } product)
            return;
        SubscriptionsPopUpHelper.DismissSubscriptionTier();
        // This purchase leads to the profile.
        SubscriptionsHelper.SetRedirectedToProfile(isDone: false);
        SubscriptionsActions.CheckPurchasableSubscription(() =>
        {
            if (!SubscriptionsHelper.HasActiveSubscription())
                Purchaser.Instance.PurchaseProduct(product);
            else if (
                SubscriptionsHelper.GetSubscription(SubscriptionsHelper.GetActiveSubscription())?.in_app_product?.store_identifier is
                { } current
            )
                Purchaser.Instance.ChangeSubscription(current, product);
            else
                ToastMessage.ShowText(I18n.T("subscriptions.cannot_change"));
        });
    }
}
