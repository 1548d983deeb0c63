/*
 * Turns the durations of the last server answer into whole seconds left, by taking off the time
 * that has passed since it arrived. Nothing ticks here: results are computed anew from
 * Time.SinceStart at each call, so whoever shows a countdown has to ask again. SecondsLeft and
 * IsPausing choose by placement and lead to the methods of the single places, which share Left for
 * the number and IsActive for the yes or no. IsActive also asks whether the cooldown is enabled,
 * so seconds can be left while IsPausing says false.
 */
namespace Quorzel.Ads.ProgressiveAds;

/// <summary>Which place a pause belongs to.</summary>
public enum CooldownTimerPlacement
{
    PostGameRewards,
    Kobraflip,
    EventPrizes,
    Offers,
    EventLives,
}

/// <summary>How long each place still pauses between two adverts, by what the server has said last.</summary>
public static class ProgressiveAdsCooldownHelper
{
    static ProgressiveAdsCooldownTimer? Timers => UniduxWrapper.State.GetState<AdsState>().progressive_ads_timers;

    /// <summary>Seconds from the start of the application.</summary>
    public static float ReturnTimeResponseReceived() => Timers?.timeResponseReceived ?? 0;

    /// <summary>
    /// Rounds up, so a pause runs until its last fraction has passed: 30 seconds received at 100
    /// leave 18 at 112.5 (17.5 rounded up) and 0 from 130 on.
    /// </summary>
    public static int CalculateTimeLeftInSeconds(float timeLeftInSeconds, float timeResponseReceived) =>
        (int)Math.Ceiling(Math.Max(0, timeLeftInSeconds - (Time.SinceStart - timeResponseReceived)));

    /// <summary>
    /// Looks at the time alone, without the switch that IsActive asks for.
    /// </summary>
    public static bool CooldownTimerActive(float timeLeftInSeconds, float timeResponseReceived) =>
        CalculateTimeLeftInSeconds(timeLeftInSeconds, timeResponseReceived) > 0;

    public static bool OffersCooldownTimerActive() => IsActive(CalculateOffersTimeLeftInSeconds());

    public static int CalculateOffersTimeLeftInSeconds() => Left(Timers?.Offer);

    public static bool GameEventsCooldownTimerActive() => IsActive(CalculateGameEventsTimeLeftInSeconds());

    public static int CalculateGameEventsTimeLeftInSeconds() => Left(Timers?.GameEvent);

    public static bool PostGameRewardsCooldownTimerActive() => IsActive(CalculatePostGameRewardsTimeLeftInSeconds());

    public static int CalculatePostGameRewardsTimeLeftInSeconds() => Left(Timers?.PostGameRewardBundle);

    public static bool KobraflipCooldownTimerActive() => IsActive(CalculateKobraflipTimeLeftInSeconds());

    public static int CalculateKobraflipTimeLeftInSeconds() => Left(Timers?.Kobraflip);

    public static bool EventPrizesCooldownTimerActive() => IsActive(CalculateEventPrizesTimeLeftInSeconds());

    public static int CalculateEventPrizesTimeLeftInSeconds() => Left(Timers?.EventPrizes);

    /// <summary>
    /// Offers has no arm of its own and falls to the default, as would a new enum value that is not
    /// added here. EventLives reads the GameEvent timer.
    /// </summary>
    public static int SecondsLeft(CooldownTimerPlacement placement) =>
        placement switch
        {
            CooldownTimerPlacement.PostGameRewards => CalculatePostGameRewardsTimeLeftInSeconds(),
            CooldownTimerPlacement.Kobraflip => CalculateKobraflipTimeLeftInSeconds(),
            CooldownTimerPlacement.EventPrizes => CalculateEventPrizesTimeLeftInSeconds(),
            CooldownTimerPlacement.EventLives => CalculateGameEventsTimeLeftInSeconds(),
            _ => CalculateOffersTimeLeftInSeconds(),
        };

    public static bool IsPausing(CooldownTimerPlacement placement) => IsActive(SecondsLeft(placement));

    /// <summary>
    /// Before any answer is in the state, both arguments are 0; the running time makes the
    /// difference negative, and the clamp gives 0, hence no pause.
    /// </summary>
    static int Left(ProgressiveAdsCooldownTimerDetails? timer) =>
        CalculateTimeLeftInSeconds(timer?.duration_in_seconds ?? 0, ReturnTimeResponseReceived());

    static bool IsActive(int seconds) => AdsHelper.AdsCooldownTimerEnabled() && seconds > 0;
}
