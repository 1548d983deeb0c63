using System.Globalization;
using Newtonsoft.Json.Linq;
using Quorzel.Games.Common.Scripts;
using Quorzel.Shared.UI.Popups.Core;

[assembly: AtLoad<Quorzel.Games.Core.GamesHelper.Links>]

namespace Quorzel.Games.Core;

// Ways into a game.
public static partial class GamesHelper
{
    internal const string Loading = "load_game_popup";

    /// <summary>Asks for a seat. Where leaving is punished, the player is warned first.</summary>
    /// <param name="index">The screen seat.</param>
    /// <param name="password">None for an open table.</param>
    public static void SendJoinRequest(long id, int index, string? password)
    {
        if (!(bool)GameStore.Read("game_options.punishable", false))
        {
            ValidateJoinRequestAndSend(id, index, password);
            return;
        }
        Confirmation.Ask(
            "send_join_request",
            "Warning",
            "ingame.enter_punishable_game",
            ("ingame.sit_here", () => ValidateJoinRequestAndSend(id, index, password)),
            ("cancel", () => OurSceneManager.GetBack())
        );
    }

    public static void ValidateJoinRequestAndSend(long id, int index, string? password)
    {
        if (SignedIn.User?.level < (int?)GameStore.Read("by_level"))
        {
            PopupsScheduler.Show(new BasePopup("level_insufficient_popup") { Message = I18n.T("ingame.errors.level_too_low") });
        }
        else if (GameStore.IsGroupGame() && !GameStore.CanSitInClubGame())
        {
            PopupsScheduler.Show(new BasePopup("club_cant_sit") { Header = I18n.T("Error"), Message = I18n.T("inclub.cant_sit") });
        }
        else
        {
            if (GameStore.IsVoiceGame() && !GameStore.PlayedInGameBefore())
                PopupsScheduler.Dismiss();
            _SendJoinRequest(id, index, password);
        }
    }

    public static void _SendJoinRequest(long id, int index, string? password) =>
        GameStore.JoinGame(new JArray(id, new JValue(password), GameStore.MapIndexToRealIndex(index), JValue.CreateNull(), new JObject()));

    /// <summary>Takes the player to a table, or to the recording of one.</summary>
    public static void RedirectToGame(long id, bool recording)
    {
        OurWebSocket.EndAsking();
        foreach (var info in gamesOrientationInfo.Values)
            info.FollowWindow();
        closed.Value = null;
        GameStore.ForgetRecording();
        UniduxWrapper.Dispatch(GameListReducer.ActionType.UpdateGoToGame, new JObject { ["gameID"] = id, ["fromRecording"] = recording });
        if (!RoutesManagerHelper.ShouldUseNewRouteManager())
        {
            if (OurSceneManager.loadingScene && !GameStore.IsTableOnScreen())
                Routines.Start(OpenOnceStill(id));
            else
                OpenGameScene();
            return;
        }
        ShowLoadingPopup();
        RequestGameState(id);
    }

    /// <summary>The server may call to a table while screens change, and nobody would follow.</summary>
    static IEnumerator<Wait> OpenOnceStill(long id)
    {
        while (OurSceneManager.loadingScene)
            yield return Wait.NextFrame;
        if (!GameStore.IsTableOnScreen() && UniduxWrapper.State.GetState<GameListState>().goToGame == id)
            OpenGameScene();
    }

    /// <summary>Covers the screen until the table is there.</summary>
    public static void ShowLoadingPopup()
    {
        PopupsScheduler.DismissAll();
        PopupsScheduler.Show(
            new BasePopup(Loading)
            {
                TemplatePath = "Popups/LoadGamePopup",
                CloseBackground = false,
                CloseButton = false,
            }
        );
    }

    public static void RequestGameState(long id) => Events.RequestGameState.Raise(id);

    /// <summary>The table's screen fetches what it is to show by itself.</summary>
    public static void OpenGameScene() =>
        OurSceneManager.GoToScene(
            OurSceneManager.routesArray[^1] is "InGameLandscape" or "InGameArabDeal" ? OurSceneManager.routesArray[^1] : "InGame"
        );

    /// <summary>The players who are seated are enough.</summary>
    public static bool CanStartWithOnePlayer() =>
        !int.TryParse(GameStore.Read("players_to_start").ToText(), out var needed) || CountAllPlayerInTheGame() >= needed;

    public static int CountAllPlayerInTheGame() =>
        GameStore.Read("players_info")?.Count(player => GameStore.IsRealPlayer(player) && (long)player["id"]! != -1) ?? 0;

    public static bool DisableJoiningAfterGameStarts() =>
        !GameStore.InState("new_game") && (bool)GameStore.Read("disable_joining_after_start", false);

    internal abstract class Links : IAtLoad
    {
        public static void AtLoad()
        {
            GameStore.OnClearGS.Add(KeepSeat);
            // The newer router opens games by an event.
            SharedEvents.RedirectToGame.Add(game =>
            {
                if (!RoutesManagerHelper.ShouldUseNewRouteManager())
                    return;
                RedirectToGame(game.Id, game.FromRecording);
                UniduxWrapper.Dispatch(GameListReducer.ActionType.SetGamePassword, game.Password);
            });
            Routes.Answer("games/:game_module", (queries, param) =>
            {
                if (!long.TryParse(param, CultureInfo.InvariantCulture, out var game))
                {
                    OurSceneManager.GoToGameIndex(param!, directToHome: true);
                    return;
                }
                UniduxWrapper.Dispatch(GameListReducer.ActionType.UpdateGoToGame, new JObject { ["gameID"] = game });
                UniduxWrapper.Dispatch(GameListReducer.ActionType.SetGamePassword, Uri.UnescapeDataString(queries["password"] ?? ""));
                OurSceneManager.GoToScene("InGame");
            });
        }
    }
}
