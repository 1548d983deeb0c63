/*
 * Defines the message that the untyped Reducer understands, and the methods that build it. The
 * type decides which fields the reducer reads, so a creator sets the type together with the fields
 * belonging to it. Apart from UpdateGiftRoad, which also stamps the details it is given, the
 * creators only pack their arguments.
 */
using static Quorzel.Models.SocialGiftingModels;

namespace Quorzel;

public abstract partial class SocialGiftingReducer
{
    /// <summary>Carries what its type needs; the rest keeps its default.</summary>
    public sealed class Action
    {
        /// <summary>
        /// Must be set: the default is the first member, UpdateSocialGiftingSentLeaderboards, and
        /// with no leaderboards given that would empty the sent ones.
        /// </summary>
        public ActionType ActionType;
        public TopUsersLeaderboards? socialGiftingSentLeaderboards;
        public TopUsersLeaderboards? socialGiftingReceivedLeaderboards;
        public int currentGiftRoadPoints;
        public bool topNotchAnimationEnabled;
        public GiftsRoadDetails? giftsRoadDetails;
        public int[]? claimedMilestoneId;
    }

    public static class ActionCreator
    {
        public static Action UpdateSocialGiftingSentLeaderboards(TopUsersLeaderboards? sentLeaderboards) =>
            new() { ActionType = ActionType.UpdateSocialGiftingSentLeaderboards, socialGiftingSentLeaderboards = sentLeaderboards };

        public static Action UpdateSocialGiftingReceivedLeaderboards(TopUsersLeaderboards? receivedLeaderboards) =>
            new()
            {
                ActionType = ActionType.UpdateSocialGiftingReceivedLeaderboards,
                socialGiftingReceivedLeaderboards = receivedLeaderboards,
            };

        /// <summary>
        /// The points are the new total, not an increase, as the reducer overwrites the old number.
        /// </summary>
        public static Action UpdateCurrentGiftRoadPoints(int currentPoints, bool playTopNotchAnimation) =>
            new()
            {
                ActionType = ActionType.UpdateCurrentGiftRoadPoints,
                currentGiftRoadPoints = currentPoints,
                topNotchAnimationEnabled = playTopNotchAnimation,
            };

        /// <param name="timeResponseReceived">Seconds since the application started.</param>
        public static Action UpdateGiftRoad(GiftsRoadDetails receivedGiftsRoadDetails, float timeResponseReceived)
        {
            // Written into the object received, not into a copy, so the caller's reference sees
            // these values as well.
            receivedGiftsRoadDetails.timeResponseReceived = timeResponseReceived;
            receivedGiftsRoadDetails.topNotchAnimationEnabled = true;
            // The owner is 0 when nobody is signed in.
            receivedGiftsRoadDetails.ownerId = SignedIn.User?.id ?? 0;
            return new() { ActionType = ActionType.UpdateGiftRoad, giftsRoadDetails = receivedGiftsRoadDetails };
        }

        /// <summary>
        /// Null is allowed and marks nothing as claimed.
        /// </summary>
        public static Action MergeClaimedPoints(int[]? receivedClaimedMilestoneId) =>
            new() { ActionType = ActionType.MergeClaimedPoints, claimedMilestoneId = receivedClaimedMilestoneId };
    }
}
