using Quorzel.Models;

namespace Quorzel;

/// <summary>What adverts ask of the server.</summary>
public static partial class AdsActions
{
    /// <summary>How often the player may still leave a game early. Without an answer nobody is called.</summary>
    public static void GetLeavingGamesStats(Action<bool, AdsModels.LeaverAdsStats> onComplete) =>
        QuorzelAPI.Ask("get", "users/user_games_leaving_stats", onSuccess: answer =>
            onComplete(true, Json.Read<AdsModels.LeaverAdsStats>(answer)!)
        );

    /// <summary>Learns how long the pause between two adverts still lasts. If the server doesn't say, what was known holds.</summary>
    public static void UpdateCooldownTimers(Action onComplete) => Routines.Start(AskForTimers(onComplete));

    static IEnumerator<Wait> AskForTimers(Action onComplete)
    {
        // The view that has just ended must have been counted.
        yield return Wait.Seconds(SignedIn.Settings?.ads_cooldown_timers_request_delay ?? 0);
        QuorzelAPI.Ask(
            "get",
            "progressive_ads_modules/timers",
            onSuccess: answer =>
            {
                var timers = Json.Read<ProgressiveAdsCooldownTimer>(answer)!;
                timers.timeResponseReceived = (float)Time.SinceStart;
                UniduxWrapper.Dispatch(AdsReducer.ActionCreator.UpdateAdsCooldownTimers(timers));
                onComplete();
            },
            onFailure: onComplete,
            isSilent: true
        );
    }
}
