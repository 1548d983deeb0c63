using Quorzel.Models;

namespace Quorzel;

/// <summary>What missions ask of the server.</summary>
public static class MissionsApi
{
    /// <summary>The answer comes as the command "userMissions".</summary>
    public static void GetOrCreateMissions()
    {
        OurWebSocket.Instance?.Send("web", "get_or_create_user_missions", []);
        UniduxWrapper.Dispatch(MissionsReducer.ActionType.SetSyncMissions, false);
    }

    /// <param name="callback">Takes the mission as it stands now.</param>
    /// <param name="onFailure">The player is told, too.</param>
    public static void ClaimUserMission(UserMission userMission, Action<UserMission> callback, Action? onFailure = null) =>
        QuorzelAPI.Ask(
            "post",
            $"user_missions/{userMission.id}/claim_rewards",
            [],
            answer => callback(Json.Read<UserMission>(answer)!),
            onFailure
        );

    /// <summary>Takes what a milestone of the road gives.</summary>
    public static void ClaimMissionsProgression(
        MissionsProgressionDetails details,
        int milestoneId,
        Action<MissionsProgressionDetails> callback,
        Action? onFailure = null
    ) =>
        QuorzelAPI.Ask(
            "post",
            $"mission_progression_users/{details.progression_user?.id}/claim_rewards",
            new() { ["mission_progression_milestone_id"] = milestoneId },
            answer => callback(Json.Read<MissionsProgressionDetails>(answer)!),
            onFailure
        );
}
