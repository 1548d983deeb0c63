using Quorzel.Shared.UI.Popups.Core;

[assembly: Quorzel.StillToCome("Missions/MissionsPopup")]

namespace Quorzel;

public static class MissionsHelper
{
    public static bool ShouldFetchMissions() => SignedIn.Settings is { mission_progression: true, should_fetch_missions: true };

    public static bool IsStateLoaded() => UniduxWrapper.State.GetState<MissionsState>() is { userMissions.Count: > 0, missionsProgressionDetails.progression: not null };

    public static void ShowMissionsPopup() => PopupsScheduler.Show(new BasePopup("missions_popup") { TemplatePath = "Missions/MissionsPopup" });
}
