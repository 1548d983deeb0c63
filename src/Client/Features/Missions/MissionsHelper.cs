using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel;

public static class MissionsHelper
{
    internal const string Popup = "missions_popup";

    public static bool ShouldFetchMissions() => SignedIn.Settings is { mission_progression: true, should_fetch_missions: true };

    public static bool IsStateLoaded() =>
        UniduxWrapper.State.GetState<MissionsState>() is { userMissions.Count: > 0, missionsProgressionDetails.progression: not null };

    /// <summary>The rewards that wait: of missions, and of chests on their road.</summary>
    public static int CountClaimable()
    {
        var missions = UniduxWrapper.State.GetState<MissionsState>();
        var (road, user) = (missions.missionsProgressionDetails?.progression, missions.missionsProgressionDetails?.progression_user);
        return missions.userMissions.Count(mission => mission.ShowClaim)
            + Enumerable
                .Range(0, road?.milestones.Length ?? 0)
                .Count(index => road!.FinishedMilestone(user, index) && !road.ClaimedMilestone(user, index));
    }

    public static void ShowMissionsPopup() => PopupsScheduler.Show(new BasePopup(Popup) { TemplatePath = "Missions/MissionsPopup" });
}
