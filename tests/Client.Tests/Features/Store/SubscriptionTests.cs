using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Log;
using Quorzel.Shared.UI.Popups.Core;
using Quorzel.Store.Subscriptions;

namespace Quorzel.Client.Tests.Store;

public sealed class SubscriptionTests : PlayerAtHome
{
    static IEnumerable<QuorzelGenericButton> Prices =>
        Scenes.FindAll<QuorzelGenericButton>().Where(static button => button.Object is { Name: "Subscribe", IsActive: true });

    int Orders(string path) =>
        Server.Log.Entries.Count(entry => entry.Kind == TrafficKind.Request && entry.Name.EndsWith(path, StringComparison.Ordinal));

    [Fact]
    public void A_subscription_is_confirmed_once_the_server_has_it_and_its_first_gift_leads_to_the_profile()
    {
        Host.Click("Store");
        Host.Until(() => Scenes.Find("SubscribeBanner") is not null, "the invitation");
        Host.Seconds(1);
        Host.Click("SubscribeBanner");
        Host.Until(() => Prices.Count() == 3, "the prices");
        Host.Seconds(1);
        Host.Click(Prices.First().Object);
        Host.Until(() => Prices.Count() == 4, "the tier");
        Host.Seconds(0.5);
        Host.Click(Prices.Single(static button => button.Object.GetInParents<SubscriptionTierPopup>() is not null).Object);
        Host.Until(() => PopupsScheduler.ContainsPopup("practice_shop"), "the shop");
        Host.Seconds(0.5);
        Server.Control.Fail("in_app_purchases/subscriptions", 500);
        Host.Click(
            Scenes
                .FindAll<RichLabel>()
                .First(static label => label.Object.IsActive && label.Text == "Buy")
                .Object.GetInParents<Button>()!
                .Object
        );
        Host.Until(
            () => Orders("in_app_purchases/subscriptions") == 1 && !PopupsScheduler.ContainsPopup("inapp_purchase_loading_popup"),
            "the failure"
        );
        Assert.False(SubscriptionsHelper.HasActiveSubscription());

        var before = SignedIn.User!.game_tokens;
        OurSceneManager.ResetToSplash([], writeCookie: false);
        Host.Until(() => SubscriptionsHelper.GetActiveSubscription()?.tier == "silver", "the subscription", 20);
        Host.Until(() => SignedIn.User!.game_tokens == before + 500, "the gift");
        Host.Until(() => Orders("/confirm") == 1, "the confirmation");
        Host.Until(() => Scenes.Find("Skip") is { IsActive: true }, "the gift in sight");
        Host.Seconds(1);
        Host.Click("Skip");
        Host.Seconds(2);
        PopupsScheduler.Dequeue();
        Host.Until(
            () => OurSceneManager.GetActiveScene() == "Home" && Scenes.Find("TierCover") is { IsActive: true },
            "the profile in its new look"
        );
    }

    [Fact]
    public void The_store_offers_no_more_gifts_once_a_subscription_is_over()
    {
        Host.Click("Store");
        Host.Until(() => Scenes.Find("SubscribeBanner") is not null, "the invitation");
        Tell(new() { ["tier"] = "silver", ["available_rewards_count"] = 1 });
        Host.Until(() => Scenes.Find("ClaimReward") is not null, "the gift");
        Tell(null);
        Host.Until(() => Scenes.Find("SubscribeBanner") is not null, "the invitation");
        Assert.Null(Scenes.Find("ClaimReward"));

        void Tell(JObject? subscription) => Server.Control.Push(["mergeUser", new JObject { ["my_subscription"] = subscription }]);
    }
}
