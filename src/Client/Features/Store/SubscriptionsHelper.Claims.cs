namespace Quorzel.Store.Subscriptions;

// What follows a purchase.
public static partial class SubscriptionsHelper
{
    /// <summary>The first reward comes at once, and then the profile in its new look.</summary>
    public static void PostSubscriptionAction()
    {
        if (ShouldRedirectToProfileOnClaim())
            SubscriptionsActions.ClaimPrizes();
    }

    public static void RedirectToProfileOnClaim()
    {
        OurSceneManager.GoToHome();
        if (SignedIn.User is { } user)
            CoplayersHelper.GetUser(user.id);
    }
}
