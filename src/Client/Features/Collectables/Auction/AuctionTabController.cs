using Quorzel.Collectables.Helpers;
using Quorzel.Interface;

namespace Quorzel.Collectables;

/// <summary>Puts the auction beside the collections, for players who may use it. Its lots are still to come.</summary>
static class AuctionTabController
{
    public static SceneObject[] Around(SceneObject storeContent)
    {
        if (!CollectablesHelper.IsAuctionEnabled() || !CollectablesHelper.DidUserFinishOnBoarding())
            return [storeContent];
        SceneObject auction = new NothingHere("store", "collectables.auction.none");
        return
        [
            new TabBar(
                "Tabs",
                new Tab("Store", storeContent) { Term = "collectables.tutorial.collection" },
                new Tab("Auction", auction) { Term = "collectables.auction.title" }
            ),
            storeContent,
            auction,
        ];
    }
}
