namespace Quorzel;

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
