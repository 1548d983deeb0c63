using System.Globalization;
using Newtonsoft.Json.Linq;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel;

/// <summary>What events ask of the server. Answers go to the store, and to the event's screen while it is there.</summary>
public static partial class GameEventActions
{
    /// <summary>The one whose screen is open: an answer about another comes too late.</summary>
    static readonly PerRun<string?> wanted = new(() => null);

    static GameEvent? Open => UniduxWrapper.State.GetState<GameEventState>().currentEvent;

    public static void GetGameEventsList() =>
        GetGameEventsList(events => UniduxWrapper.Dispatch(GameEventReducer.ActionCreator.UpdateGameEventsList(events.game_events)));

    /// <param name="onLoaded">Takes the answer in place of the store.</param>
    public static void GetGameEventsList(Action<MinGameEventsApi>? onLoaded) =>
        QuorzelAPI.Ask("get", "game_events", onSuccess: answer => onLoaded?.Invoke(Json.Read<MinGameEventsApi>(answer)!));

    public static void GetGameEvent(long id) => GetGameEvent(id.ToString(CultureInfo.InvariantCulture));

    public static void GetGameEvent(string id)
    {
        wanted.Value = id;
        QuorzelAPI.Ask("get", $"game_events/{Uri.EscapeDataString(id)}", onSuccess: answer =>
        {
            if (wanted.Value != id)
                return;
            var found = Json.Read<GameEventApi>(answer)!;
            UniduxWrapper.Dispatch(GameEventReducer.ActionCreator.UpdateCurrentGameEventAndEventUser(found.game_event, found.event_user));
            LocationHelper.SendLocation();
        });
    }

    /// <summary>The screen of the event is gone.</summary>
    internal static void Leave()
    {
        wanted.Value = null;
        UniduxWrapper.Dispatch(GameEventReducer.ActionCreator.UpdateCurrentGameEventAndEventUser(null, null));
    }

    /// <param name="inEventScene">Hidden while the ranking that opens covers it; none opens nothing.</param>
    public static void GetLeaderboard(int id, SceneObject? inEventScene) =>
        QuorzelAPI.Ask("get", $"game_events/{id}/leaderboard", onSuccess: answer =>
        {
            if (Open?.id != id)
                return;
            UniduxWrapper.Dispatch(GameEventReducer.ActionCreator.UpdateLeaderboard(Json.Read<GameEventLeaderboardApi>(answer)!));
            // The player may be elsewhere by now.
            if (inEventScene == null || !inEventScene.IsActive)
                return;
            PopupsScheduler.Show(
                new BasePopup("game_events_leaderboard")
                {
                    TemplatePath = "GameEvents/GameEventsLeaderboard",
                    OpenAnimation = new(PopupAnimation.PopupAnimationTween.BottomUp)
                    {
                        OnComplete = _ => inEventScene.OrNull()?.SetActive(false),
                    },
                    DismissAnimation = new(PopupAnimation.PopupAnimationTween.TopDown)
                    {
                        OnStart = () => inEventScene.OrNull()?.SetActive(true),
                    },
                }
            );
        });

    /// <param name="paymentMethod">"tokens", "generic_ticket" or "game_module_ticket".</param>
    /// <param name="code">None where the event asks for none.</param>
    /// <param name="gameModule">A game with its number of seats, where there is a choice.</param>
    public static void JoinEvent(int eventID, string paymentMethod, string? code, IReadOnlyList<string>? gameModule)
    {
        var request = new JObject { ["payment_method"] = paymentMethod, ["entry_code"] = code };
        if (gameModule is [var game, var seats, ..])
            (request["game_module"], request["num_seats"]) = (game, seats);
        var path = $"game_events/{eventID}/game_event_users";
        if (!PendingChanges.Begin(path))
            return;
        QuorzelAPI.HTTPRequest(
            new()
            {
                [QuorzelAPI.URL] = path,
                [QuorzelAPI.REQUEST_METHOD] = "post",
                [QuorzelAPI.DATA] = request,
                [QuorzelAPI.ON_SUCCESS_CALLBACK] = new QuorzelAPICallBack(
                    (_, text) =>
                    {
                        PendingChanges.End(path);
                        TakeUser(Json.TryParse(text, out var answer) ? answer["event_user"] : null);
                        InEventRenderer.Instance?.DisableInitJoining();
                        if (!string.IsNullOrEmpty(code))
                            PopupsScheduler.DismissAll();
                    }
                ),
                [QuorzelAPI.ON_FAILURE_CALLBACK] = new QuorzelAPICallBack(response =>
                {
                    PendingChanges.End(path);
                    TellWhy(response, isAboutCode: !string.IsNullOrEmpty(code));
                }),
            }
        );
    }

    /// <param name="rewardBundleId">The one that the player has chosen; -1 where there is no choice.</param>
    public static void ClaimPrize(int eventId, long userId, int rewardBundleId) =>
        Claim(
            $"game_events/{eventId}/game_event_users/claim_prize",
            rewardBundleId == -1 ? [] : new() { ["reward_bundle_id"] = rewardBundleId },
            "event_user"
        );

    /// <summary>Takes the prize that was paid by watching adverts.</summary>
    public static void ClaimAdsPrize(long moduleId) =>
        Claim(
            "progressive_ads_reward_bundles/redeem",
            new()
            {
                ["module"] = new JObject { ["module_type"] = "GameEventAdsRewardBundle", ["module_id"] = moduleId },
            },
            "game_event_user"
        );

    /// <summary>Starts again from the first level.</summary>
    public static void RetakeChallenge(int eventId, long eventUserId, string paymentMethod, Action? onFailure = null) =>
        QuorzelAPI.Ask(
            "put",
            $"game_events/{eventId}/game_event_users/retake_event",
            new() { ["payment_method"] = paymentMethod },
            answer =>
            {
                InEventRenderer.Instance?.RetakeChallenge();
                TakeUser(answer["event_user"]);
            },
            onFailure
        );

    static void Claim(string path, JObject data, string user) =>
        QuorzelAPI.Ask(
            "post",
            path,
            data,
            answer =>
            {
                TakeUser(answer[user]);
                if (SignedIn.Settings is { } settings)
                    EventsCount.TakeOne(ref settings.events_count);
                InEventRenderer.Instance?.RenderCompleteLevelWithPrize();
            },
            () =>
            {
                CommonPopupsHelper.ShowSomethingWentWrongPopup();
                GameEventPrizes.Instance?.PressButtonAgain();
            },
            isSilent: true
        );

    /// <summary>What has become of another event than the open one, such as a game that the player has left, is not for its screen.</summary>
    internal static void TakeUser(JToken? told)
    {
        var user = Json.Read<GameEventUser>(told);
        if (Open is null || user is null or { game_event_id: 0 } || user.game_event_id == Open.id)
            UniduxWrapper.Dispatch(GameEventReducer.ActionCreator.UpdateCurrentEventUser(user));
    }

    /// <summary>What is wrong with a code stands below it.</summary>
    static void TellWhy(HTTPResponse? response, bool isAboutCode)
    {
        var reason =
            isAboutCode && Json.TryParse(response?.Text, out var tree) && tree is JObject answer && answer["error"] is JObject error
                ? error["msg"].ToText()
                : "";
        if (reason == "")
            CommonPopupsHelper.ShowSomethingWentWrongPopup();
        else
            EventsCodePopup.Instance?.WrongCode(reason);
    }
}
