using Newtonsoft.Json.Linq;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Games.Core;

// Ways out of a game, and for others into it.
public static partial class GamesHelper
{
    /// <summary>The table that the player has last left for good.</summary>
    static readonly PerRun<long?> closed = new(() => null);

    /// <summary>Asks first if a game is being played.</summary>
    public static void LeaveGame() => LeaveGameFor(null);

    /// <param name="next">What the player wants to do instead.</param>
    public static void LeaveGameFor(Action? next)
    {
        PunishableGamePopUp.Next = next;
        if (IsInMidGame())
        {
            PopupsScheduler.Show(new BasePopup(PunishableGamePopUp.Id) { TemplatePath = "Prefabs/Popups/Games/LeavingPunishmentPopup" });
            return;
        }
        CloseTable();
        next?.Invoke();
    }

    /// <summary>Asks before the window closes on a game that is being played. False when there is nothing to ask.</summary>
    public static bool AskBeforeClosing()
    {
        const string question = "close_in_game";
        if (!IsInMidGame() && TableLeft is null)
            return false;
        if (!PopupsScheduler.ContainsPopup(question))
        {
            PopupsScheduler.Show(
                new BasePopup(question)
                {
                    Header = I18n.T("ingame.popups.leave_title"),
                    // Whoever only closes the window keeps his seat, and may come back.
                    Title = I18n.T(GameStore.IsArena() ? "zirovav.close_round" : PunishableGamePopUp.Consequence),
                    Buttons =
                    [
                        new() { Title = I18n.T(PunishableGamePopUp.Staying), Callback = () => PopupsScheduler.Dismiss(question) },
                        new() { Title = I18n.T("ingame.popups.leave"), Callback = GameHost.Current.Quit },
                    ],
                }
            );
        }
        return true;
    }

    /// <summary>For a table that is left already, or gone: the screen before it, with nothing asked.</summary>
    public static void CloseTable()
    {
        GameStore.ForgetRequest();
        closed.Value = GameStore.GameID;
        PopupsScheduler.Dismiss(Loading);
        UniduxWrapper.Dispatch(GameListReducer.ActionType.ClearGame, new JObject());
        OurSceneManager.GetBack();
    }

    /// <summary>The table that the player waits for will not come.</summary>
    internal static void StayHere()
    {
        GameStore.ForgetRequest();
        PopupsScheduler.Dismiss(Loading);
        if (GameStore.GameID is { } shown)
            UniduxWrapper.Dispatch(GameListReducer.ActionType.UpdateGoToGame, new JObject { ["gameID"] = shown });
    }

    /// <summary>Leaves one table for another.</summary>
    public static void ForceLeaveGame(long joiningGID, long leavingGID)
    {
        OurWebSocket.Instance?.Send("engine", "update_game_state", new JArray(leavingGID, new JObject { ["action"] = "leave" }));
        UniduxWrapper.Dispatch(GameListReducer.ActionType.ClearGame, new JObject());
        PopupsScheduler.Dismiss();
    }

    /// <summary>Lets the player choose whom to invite, here or through a messenger.</summary>
    public static void InviteToGame(bool whatsapp)
    {
        if (whatsapp)
        {
            var password = GameStore.Read("password").ToText();
            ShareSheetController.Sharing.ShareTextWhatsApp(
                Invitation(
                    "?" + (password == "" ? "" : $"password={Uri.EscapeDataString(password)}&") + "utm_source=whatsapp&utm_medium=share"
                )
            );
            return;
        }
        var isWide = OurSceneManager.GetActiveScene() is "InGameLandscape" or "InGameArabDeal";
        PopupsScheduler.Show(
            new BasePopup("sharing")
            {
                TemplatePath = isWide ? "SharingPopUpLandscape" : "SharingPopUp",
                Parameters = new PopupParams().Set("Source", "game"),
            }
        );
    }

    /// <summary>Asks somebody outside to the open table, as typed.</summary>
    /// <param name="query">Of the link.</param>
    public static string Invitation(string query) =>
        I18n.T(
            "inviting_you_to_a_game_gm",
            new Dictionary<string, string>
            {
                ["USER"] = SignedIn.User?.login ?? "",
                ["gm"] = I18n.T("games." + GameStore.gameModuleName, maxLineLength: 0, applyRTL: false),
                ["url"] = $"{Publisher.Current.WebSite}en/games/{GameStore.GameID}{query}",
            },
            maxLineLength: 0,
            applyRTL: false
        );

    /// <summary>The player's game goes on, and he looks at something else.</summary>
    internal static bool IsAwaited() => TableLeft is { } game && game["state"].ToText() is not ("new_game" or "game_ready");

    /// <summary>The player still sits there, and looks at something else: a bar leads back.</summary>
    static JObject? TableLeft =>
        GameStore.IsTableOnScreen() ? null
        : GameStore.IAmPlaying() && !GameStore.IsFinished() && GameStore.GameID != closed.Value ? GameStore.gs
        : UniduxWrapper.State.GetState<GameListState>().currentGame is { } game && (long?)game["id"] > 0 ? game
        : null;

    static bool IsInMidGame() => GameStore.IAmPlaying() && !GameStore.IsFinished() && GameStore.IsTableOnScreen();

    /// <summary>Until the server has said where the player sits, it is known from the table that goes.</summary>
    static void KeepSeat()
    {
        if (TableLeft is { } game && game == GameStore.gs)
            UniduxWrapper.Dispatch(GameListReducer.ActionType.UpdateCurrentGame, game.DeepClone());
    }
}
