using Quorzel.Models;

namespace Quorzel;

/// <summary>What contests between teams ask of the server.</summary>
public static class PowerEventActions
{
    public static void GetPowerEvents() => GetPowerEvents(isSilent: false);

    /// <param name="isSilent">The player is not told of a failure.</param>
    public static void GetPowerEvents(bool isSilent) =>
        QuorzelAPI.Ask(
            "get",
            "power_events",
            onSuccess: answer =>
                UniduxWrapper.Dispatch(PowerEventReducer.ActionCreator.UpdatePowerEventsList(Json.Read<MiniPowerEventsApi>(answer)!)),
            isSilent: isSilent
        );

    public static void GetPowerEvent(int id, Action? onSuccess = null, Action? onFailure = null) =>
        QuorzelAPI.Ask(
            "get",
            $"power_events/{id}",
            onSuccess: answer =>
            {
                UniduxWrapper.Dispatch(PowerEventReducer.ActionCreator.UpdateCurrentPowerEvent(Json.Read<PowerEventApi>(answer)!));
                LocationHelper.SendLocation();
                onSuccess?.Invoke();
            },
            onFailure: onFailure
        );

    public static void Clear() => UniduxWrapper.Dispatch(PowerEventReducer.ActionCreator.ClearReducer());

    /// <param name="userEventId">The player's record in the event.</param>
    public static void GetLeaderBoard(int eventId, long userEventId, Action? callBack) =>
        QuorzelAPI.Ask("get", $"power_events/{eventId}/leaderboard", new() { ["power_event_user_id"] = userEventId }, answer =>
        {
            UniduxWrapper.Dispatch(PowerEventReducer.ActionCreator.UpdateLeaderBoard(Json.Read<PowerEventLeaderBoardData>(answer)));
            callBack?.Invoke();
        });

    public static void ClaimGamePrize(int id, long userEventId, int teamId, Action? onSuccess = null, Action? onFailure = null) =>
        Claim("claim_game_prize", id, userEventId, teamId, onSuccess, onFailure);

    public static void ClaimFinalPrize(int id, long userEventId, int teamId, Action? onSuccess = null, Action? onFailure = null) =>
        Claim("claim_prizes", id, userEventId, teamId, onSuccess, onFailure);

    public static void JoinTeam(int id, int teamId, Action? callback, Action? onFailure = null) =>
        QuorzelAPI.Ask(
            "post",
            $"power_events/{id}/power_event_users",
            new() { ["power_event_team_id"] = teamId },
            _ => callback?.Invoke(),
            onFailure
        );

    static void Claim(string prize, int id, long userEventId, int teamId, Action? onSuccess, Action? onFailure) =>
        QuorzelAPI.Ask(
            "post",
            $"power_events/{id}/power_event_users/{userEventId}/{prize}",
            new() { ["power_event_team_id"] = teamId },
            answer =>
            {
                UniduxWrapper.Dispatch(PowerEventReducer.ActionCreator.UpdateCurrentPowerEvent(Json.Read<PowerEventApi>(answer)!));
                if (SignedIn.Settings is { } settings)
                    EventsCount.TakeOne(ref settings.power_events_count);
                onSuccess?.Invoke();
            },
            onFailure
        );
}
