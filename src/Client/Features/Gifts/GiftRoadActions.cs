using Quorzel.SocialGifting;

namespace Quorzel;

public static class GiftRoadActions
{
    const string giftRoadNotchTemplatePath = "SocialGifting/GiftsRoad/GiftRoadNotch",
        TopNotch = "gifts_road_top_notch_popup";

    /// <summary>Opens the chest of each milestone that the player has just reached.</summary>
    public static void UpdateClaimedMilestones(int[] claimedMilestoneIds)
    {
        var reached = GiftsRoadPlan
            .Milestones.Index()
            .Where(place => !place.Item.claimed && claimedMilestoneIds.Contains(place.Item.id))
            .ToList();
        UniduxWrapper.Dispatch(SocialGiftingReducer.ActionCreator.MergeClaimedPoints(claimedMilestoneIds));
        foreach (var (index, milestone) in reached)
        {
            if (milestone.reward is { } reward)
                GiftsRoadRewardClaimPopup.Serve(reward, index, after: TopNotch);
        }
    }

    /// <summary>Shows the player's points rise, and then lets go of the place in the queue.</summary>
    public static void RenderGiftTopNotch(int prevUserPoints, int newPointsValue)
    {
        var (content, panel) = TopNotchToast.RenderTemplateInHand(giftRoadNotchTemplatePath);
        content.Get<GiftRoadTopNotchUI>()!.ShowTopNotch(prevUserPoints, newPointsValue, panel, () => PopupButler.UnServePopup(TopNotch));
    }
}
