using System.Globalization;
using Newtonsoft.Json.Linq;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel;

/// <summary>Asks for the season, and joins its games.</summary>
public static class LeagueActions
{
    const string Claimed = "league_prize_claimed";

    static League? Season => UniduxWrapper.State.GetState<LeagueState>().league;

    /// <summary>That of the game on display. Without one, the slice says so.</summary>
    public static void GetLeague()
    {
        var game = UniduxWrapper.State.GetState<GameListState>().gameName ?? "";
        QuorzelHandlers.HTTPRequestHandler(
            "api/v3/mawsems/active_zozura",
            "GET",
            new Dictionary<string, string> { ["game_module"] = game },
            (_, response) =>
            {
                // Another game may have been chosen meanwhile.
                if (game != UniduxWrapper.State.GetState<GameListState>().gameName)
                    return;
                if (response is { StatusCode: 200 } && Read<LeagueApi>(response) is { zozura: { } season })
                {
                    GetLeaderboard(season.id);
                    UniduxWrapper.Dispatch(LeagueReducer.ActionCreator.UpdateLeague(season));
                }
                else if (response is { StatusCode: 200 or 304 or 404 })
                    UniduxWrapper.Dispatch(LeagueReducer.ActionCreator.ChangeFound(false));
                else
                    Log.Info("FAILURE: " + response?.StatusCode);
            }
        );
    }

    public static void GetLeaderboard(int id) =>
        Ask<LeagueLeaderboard>("leaderboard", "GET", "id", id, ranking =>
            UniduxWrapper.Dispatch(LeagueReducer.ActionCreator.UpdateLeagueLeaderboard(ranking))
        );

    /// <param name="id">Of the player's season.</param>
    /// <param name="onEnd">Told in any case, and until when the prize is taken.</param>
    public static void claimPrize(int id, Action<int?> onEnd) =>
        Ask<ClaimPrizeResp>(
            "claim_tokens",
            "POST",
            "zozura_user_id",
            id,
            answer =>
            {
                UniduxWrapper.Dispatch(GlobalReducer.ActionCreator.UpdateClaimedUntil(answer.claimed_until));
                onEnd(answer.claimed_until);
                PopupsScheduler.Show(new BasePopup(Claimed) { Message = I18n.T("You claimed the prize successfully") });
            },
            () => onEnd(null)
        );

    /// <param name="then">Called once the season of that player is known.</param>
    public static void GetProfile(int id, Action<LeagueApi> then) => Ask("show_stats", "GET", "user_id", id, then);

    /// <param name="extraArgs">None, or a "promo_code".</param>
    public static void JoinZozura(JObject? extraArgs)
    {
        if (Season is { } season)
            GameStore.AskForSeat("zozura", "join", [season.id, extraArgs ?? (JToken)JValue.CreateNull()]);
    }

    public static void CancelZozuraGame(int leagueId) => OurWebSocket.Instance?.Send("zozura", "cancel", new JArray(leagueId));

    public static void CancelRankedGame() => OurWebSocket.Instance?.Send("matchmaking", "cancel", new JArray());

    static void Ask<T>(string what, string method, string field, int id, Action<T> then, Action? onFailure = null)
        where T : class =>
        QuorzelHandlers.HTTPRequestHandler(
            "api/v3/mawsems/" + what,
            method,
            new Dictionary<string, string> { [field] = id.ToString(CultureInfo.InvariantCulture) },
            (_, response) =>
            {
                if (response is { IsSuccess: true } && Read<T>(response) is { } answer)
                {
                    then(answer);
                    return;
                }
                Log.Info("FAILURE: " + response?.StatusCode);
                onFailure?.Invoke();
                // The player has pressed something.
                if (method == "POST")
                    QuorzelAPI.HandleErrors(response);
            }
        );

    static T? Read<T>(HTTPResponse response)
        where T : class => Json.TryParse(response.Text, out var tree) && tree is JObject ? Json.Read<T>(tree) : null;
}
