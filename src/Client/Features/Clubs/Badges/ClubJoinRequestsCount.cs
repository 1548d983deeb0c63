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

/// <summary>Hides a way of the club's screen from whoever may not go there.</summary>
sealed class ClubTabs : Component
{
    /// <summary>"info", "posts", "requests" or "activities".</summary>
    public required string tabName { get; init; }

    protected override void WhenStarted() =>
        Object.SetActive(
            SignedIn.User is { } player && ClubsHelper.CanSeeTab(UniduxWrapper.State.GetState<ClubsState>().currentGroup, player, tabName)
        );
}
