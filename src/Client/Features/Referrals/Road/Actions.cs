using Quorzel.Shared.UI.Popups.ReferralProgression.Models;

namespace Quorzel.Shared.UI.Popups.ReferralProgression.Scripts;

static class Actions
{
    /// <param name="callback">Takes the road that the player is on; none if there is no such road now.</param>
    /// <param name="onFailure">The player is told, too.</param>
    public static void LoadReferralProgressionDetails(Action<ReferralProgressionDetails?> callback, Action onFailure) =>
        QuorzelAPI.Ask(
            "get",
            "referral_progressions/show_active",
            onSuccess: answer => callback(Json.Read<ReferralProgressionDetails>(answer)),
            onFailure: onFailure
        );
}
