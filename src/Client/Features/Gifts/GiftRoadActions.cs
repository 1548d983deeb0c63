using Quorzel.Models;
using Quorzel.SocialGifting;

namespace Quorzel;

public static class GiftRoadActions
{
    const string giftRoadNotchTemplatePath = "SocialGifting/GiftsRoad/GiftRoadNotch", TopNotch = "gifts_road_top_notch_popup";
    const float Comes = 1.4f, Stays = 1.5f, Leaves = 0.55f;

    static SocialGiftingModels.GiftsRoadMileStoneDetails[] Milestones => UniduxWrapper.State.GetState<SocialGiftingState>().giftsRoadDetails?.milestones ?? [];

    /// <summary>Celebrates what the player has just reached.</summary>
    public static void UpdateClaimedMilestones(int[] claimedMilestoneIds)
    {
        var reached = Milestones.Where(milestone => !milestone.claimed && claimedMilestoneIds.Contains(milestone.id)).ToList();
        UniduxWrapper.Dispatch(SocialGiftingReducer.ActionCreator.MergeClaimedPoints(claimedMilestoneIds));
        foreach (var reward in reached.Select(milestone => milestone.reward).OfType<RewardBundle>())
            QuorzelBundleClaimingPopup.Show(reward.ConvertToQuorzelBundle(), I18n.T("social_gifting.gifts_road.reached"));
    }

    /// <summary>Shows the player's points rise, and then lets go of the place in the queue.</summary>
    public static void RenderGiftTopNotch(int prevUserPoints, int newPointsValue)
    {
        if (Milestones.FirstOrDefault(milestone => milestone.points_needed > prevUserPoints) is not { } next)
        {
            PopupButler.UnServePopup(TopNotch);
            return;
        }
        var (content, panel) = TopNotchToast.RenderTemplateInHand(giftRoadNotchTemplatePath);
        content.Get<GiftRoadTopNotchUI>()!.Count(prevUserPoints, newPointsValue, next.points_needed, after: Comes);
        panel.ShowTopNotch();
        Tweens.Sequence().Interval(Comes + Stays).Call(() => panel.OrNull()?.HideTopNotch(0)).Interval(Leaves).Call(() => PopupButler.UnServePopup(TopNotch));
    }
}
