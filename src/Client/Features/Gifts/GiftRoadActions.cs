namespace Quorzel;

public static class GiftRoadActions
{
    public static void UpdateClaimedMilestones(int[] claimedMilestoneIds) =>
        UniduxWrapper.Dispatch(SocialGiftingReducer.ActionCreator.MergeClaimedPoints(claimedMilestoneIds));

    /// <summary>Shows the player's points rise, and then lets go of the place in the queue.</summary>
    public static void RenderGiftTopNotch(int prevUserPoints, int newPointsValue)
    {
        NotYet.Say("The rise on the gifts road");
        PopupButler.UnServePopup("gifts_road_top_notch_popup");
    }
}
