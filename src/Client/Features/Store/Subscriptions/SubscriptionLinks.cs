[assembly: AtLoad<Quorzel.Store.Subscriptions.SubscriptionLinks>]

namespace Quorzel.Store.Subscriptions;

abstract class SubscriptionLinks : IAtLoad
{
    public static void AtLoad() => Routes.Answer("subscriptions_popup", static (_, _) =>
        {
            if (SubscriptionsHelper.HasPurchasableTiers())
                SubscriptionsPopUpHelper.ShowSubscriptionsPopup();
        });
}
