/*
 * Keeps the gift data of the global state: leaderboards, the gifts road and the gifts received.
 * Two reducers, registered at load, write to the same SocialGiftingState: Reducer takes Action
 * objects, and ReducerEnhanced takes a type with a payload. Both change the slice in place and
 * ignore types they do not handle. Components learn of changes by subscribing through On.
 */
using static Quorzel.Models.SocialGiftingModels;

[assembly: AtLoad<Quorzel.SocialGiftingReducer>]

namespace Quorzel;

/// <summary>Leaderboards and the gifts road come as untyped actions, the gifts of a profile as typed ones.</summary>
public abstract partial class SocialGiftingReducer : IAtLoad
{
    public const string name = "SocialGifting";

    /// <summary>
    /// Shared by both reducers: the first six belong to Reducer, the last three to ReducerEnhanced.
    /// A new member has no effect until one of them gets a case for it.
    /// </summary>
    public enum ActionType
    {
        UpdateSocialGiftingSentLeaderboards,
        UpdateSocialGiftingReceivedLeaderboards,
        ClearReducer,
        UpdateCurrentGiftRoadPoints,
        UpdateGiftRoad,
        MergeClaimedPoints,
        UpdateReceivedGifts,
        UpdateReceivedGiftDetails,
        UpdateReceivedGift,
    }

    public static void On(Component component, SubCallback callback) => UniduxWrapper.Subscribe(component, [name], callback);

    public static void RegisterReducer()
    {
        UniduxWrapper.RegisterReducer(new Reducer());
        UniduxWrapper.RegisterReducer(new ReducerEnhanced());
    }

    static void IAtLoad.AtLoad() => RegisterReducer();

    public sealed class Reducer : ReducerBase<State, Action>
    {
        public override State Reduce(State state, Action action)
        {
            var slice = state.GetState<SocialGiftingState>();
            switch (action.ActionType)
            {
                case ActionType.UpdateSocialGiftingSentLeaderboards:
                    slice.sentLeaderboards = action.socialGiftingSentLeaderboards;
                    break;
                case ActionType.UpdateSocialGiftingReceivedLeaderboards:
                    slice.receivedLeaderboards = action.socialGiftingReceivedLeaderboards;
                    break;
                case ActionType.ClearReducer:
                    // Clears the leaderboards only; the road and the received gifts stay.
                    slice.sentLeaderboards = slice.receivedLeaderboards = null;
                    break;
                // Points that arrive before any road is loaded are dropped, since there is nothing
                // to hold them.
                case ActionType.UpdateCurrentGiftRoadPoints when slice.giftsRoadDetails is { } road:
                    road.user_points = action.currentGiftRoadPoints;
                    road.topNotchAnimationEnabled = action.topNotchAnimationEnabled;
                    break;
                case ActionType.UpdateGiftRoad:
                    slice.giftsRoadDetails = action.giftsRoadDetails;
                    break;
                // Only ever sets the mark, never removes it. With milestones 1 to 3 and the ids 2
                // and 9, milestone 2 becomes claimed and 9 is passed over.
                case ActionType.MergeClaimedPoints when slice.giftsRoadDetails?.milestones is { } milestones:
                    foreach (var id in action.claimedMilestoneId ?? [])
                    {
                        if (Array.Find(milestones, milestone => milestone.id == id) is { } claimed)
                            claimed.claimed = true;
                    }
                    break;
            }
            // The same state object comes back, with its slice changed.
            return state;
        }
    }

    public sealed class ReducerEnhanced : TypedReducer<ActionType>
    {
        protected override void Apply(State state, ActionType type, object? payload)
        {
            var slice = state.GetState<SocialGiftingState>();
            switch (type)
            {
                case ActionType.UpdateReceivedGifts:
                    // A payload of another type, or null, empties the list; the details below
                    // behave alike.
                    slice.receivedGifts = payload as List<GiftReceived>;
                    break;
                case ActionType.UpdateReceivedGiftDetails:
                    slice.receivedGiftDetails = payload as ReceivedGiftDetails;
                    break;
                // Here a payload of another type is ignored, and the list stays as it is.
                case ActionType.UpdateReceivedGift when payload is GiftReceived gift:
                    Replace(slice, gift);
                    break;
            }
        }

        /// <summary>Makes a new list, so that those who watch it notice.</summary>
        static void Replace(SocialGiftingState slice, GiftReceived changed)
        {
            // Finds the first entry with the same gift id. Without a list or a match the place is
            // -1 and nothing changes, so a gift not yet listed is not added.
            var place = slice.receivedGifts?.FindIndex(gift => gift.gift?.id == changed.gift?.id) ?? -1;
            if (place < 0)
                return;
            // The copy must come before the replacement, or the list that watchers already hold
            // would change under them.
            slice.receivedGifts = [.. slice.receivedGifts!];
            slice.receivedGifts[place] = changed;
        }
    }
}
