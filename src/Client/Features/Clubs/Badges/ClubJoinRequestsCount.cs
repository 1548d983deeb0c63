using Quorzel.Interface;

namespace Quorzel;

/// <summary>How many players ask to join the open club, for those who may let them in. It lies on a <see cref="Badge"/>'s parent.</summary>
sealed class ClubJoinRequestsCount : Component
{
    public required CountBadge requestsBubble { get; init; }

    /// <summary>For the corner of a button: `Children = { badge }, Components = { ClubJoinRequestsCount.On(badge) }`.</summary>
    public static ClubJoinRequestsCount On(Badge badge) => new() { requestsBubble = badge.Component };

    protected override void WhenEnabled() =>
        UniduxWrapper.Subscribe(
            this,
            [ClubsReducer.name, "Settings"],
            state =>
                requestsBubble.Count = ClubsHelper.Can(ClubsHelper.ACCEPT_MEMBER, state)
                    ? ClubsHelper.GetJoinRequests(state.GetState<ClubsState>().currentGroup).Count
                    : 0,
            useTakeUntilDisable: true
        );
}
