using Newtonsoft.Json.Linq;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Games.Core;

// Whole states as the server sends them.
public static partial class GameStore
{
    /// <summary>Replaces the state, brings the table's screen up and lets every widget draw.</summary>
    /// <param name="gs">Is kept, not copied.</param>
    /// <param name="silent">The game plays no sounds and shows no bubbles.</param>
    public static void SetGS(JObject gs, bool silent)
    {
        // What still waits to be applied is older than this state.
        GameQueue.EmptyQueue();
        table.Value.Recovery.AskedOn = null;
        ForgetRequest();
        var ended = InState("after_hands") ? GameID : null;
        GameStore.gs = gs;
        SetGameModuleName();
        SetLoginsIfTranslatable();
        OnGsChanged(false);
        OnSetGS.Raise(gs);
        LocationHelper.SendLocation();
        Analytics.SendScreenVisit("InGame", gameModuleName);
        Analytics.Log($"SetGS: {gameModuleName}, {GameID}");

        if (gameModule is null)
        {
            OurSceneManager.GetBack();
            ShowNotice("error", "error", "generic.popups.game_not_in_app");
            return;
        }
        // An end that was explained leads to its summary again.
        if (ended is null || ended != GameID || !InState("after_hands"))
            gameModule.ResetPopUpBeforeGameSummary();
        if (IAmPlaying())
            Analytics.SendFirstEvent(StorageHelper.FirstJoin, gameModuleName);
        if (GoToWideScreen())
            return;

        var bus = GameEventManager.instance;
        Analytics.Log($"Is GameEventManager null? {bus is null}");
        if (bus is null && !RoutesManagerHelper.ShouldUseNewRouteManager())
        {
            OurSceneManager.ReloadScene();
            return;
        }
        try
        {
            bus?.TellWholeState();
            // Opening the table closes the popups that were there before.
            if (bus is not null)
                OfferCardsStyle();
            gameModule.OnChange(silent);
            WithdrawWayHome();
        }
        catch (Exception exception)
        {
            // The same state would fail again.
            Analytics.LogException(exception);
            OfferWayHome();
        }
    }

    /// <summary>Empties the state, unless the table is only changing its screen.</summary>
    public static void ClearGS()
    {
        if (changingOrientation)
            return;
        OnClearGS.Raise();
        (gs, oldGs, gameModule) = ([], [], null);
        OnGsChanged(false);
        randomMoveTime = 0;
        table.Value.Recovery.AskedOn = null;
        table.Value.Recovery.Next = null;
        table.Value.Recovery.IsLost = table.Value.Recovery.IsRedrawn = false;
    }

    /// <summary>Finds the game that the state belongs to, too.</summary>
    public static void SetGameModuleName()
    {
        gameModuleName = Read("module").ToText().Split("::")[^1];
        gameModule = GetGame(gameModuleName);
    }

    /// <summary>Computer players have the term of their name for a login.</summary>
    public static void SetLoginsIfTranslatable()
    {
        foreach (var player in Seats(gs).OfType<JObject>())
        {
            if (
                player["login"] is JValue { Value: string login }
                && login.StartsWith("quorzel.", StringComparison.Ordinal)
                && I18n.TermExists(login)
            )
                player["login"] = I18n.T(login, applyRTL: false);
        }
    }

    /// <summary>Works out anew whose turn it is.</summary>
    public static void OnGsChanged(bool hasStackChanges) => table.Value.IsMyTurn = IsMyTurnInternal();

    /// <summary>The player has never chosen how cards look, and this is a good moment to ask.</summary>
    public static bool CanShowCardsStylePopup() =>
        UniduxWrapper.State.GetState<SettingsState>().cardStyle == LocalConsts.CardStyle.None
        && IAmPlaying()
        && IsWaitingToStart()
        && GamesHelper.IsNewGameSystem()
        && gameModule?.ShowCardStylePopup() == true;

    internal static void OfferCardsStyle()
    {
        if (CanShowCardsStylePopup())
        {
            PopupsScheduler.Show(
                new BasePopup(ChooseCardStylePopup.Id)
                {
                    TemplatePath = "Prefabs/Popups/Games/ChooseCardStylePopup",
                    CloseBackground = false,
                    CloseButton = false,
                }
            );
        }
    }

    /// <summary>Turns the screen for a game that lies wide. True when that leads to another screen, which takes over.</summary>
    static bool GoToWideScreen()
    {
        // The newer router opens the right screen once the state is there.
        if (
            RoutesManagerHelper.ShouldUseNewRouteManager()
            || !GamesHelper.IsLandscapeGame(gameModuleName)
            || GamesHelper.IsPortraitMode(gameModuleName)
        )
            return false;
        if (Screen.Orientation is not (ScreenOrientation.LandscapeLeft or ScreenOrientation.LandscapeRight))
        {
            Screen.Orientation =
                Screen.Held == ScreenOrientation.LandscapeRight ? ScreenOrientation.LandscapeRight : ScreenOrientation.LandscapeLeft;
        }
        var scene = IsQuorzelDeal() ? "InGameArabDeal" : "InGameLandscape";
        if (OurSceneManager.GetActiveScene() == scene)
            return false;
        Routines.Start(GoTo(scene, GameID));
        return true;
    }

    /// <summary>The upright screen may still be on its way in.</summary>
    static IEnumerator<Wait> GoTo(string scene, long? game)
    {
        while (OurSceneManager.loadingScene)
            yield return Wait.NextFrame;
        if (GameID == game && IsTableOnScreen())
            OurSceneManager.GoToScene(scene);
    }

    static void ShowNotice(string id, string header, string message) =>
        PopupsScheduler.Show(new BasePopup(id) { Header = I18n.T(header), Message = I18n.T(message) });
}
