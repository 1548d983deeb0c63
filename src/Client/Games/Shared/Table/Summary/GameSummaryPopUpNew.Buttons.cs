/*
 * Decides which ways lead on from the summary and binds their clicks. Event games offer only the
 * challenge page, competitions only the way home, and other games both playing and going home.
 * Render calls RenderButtons each time the popup is enabled.
 */
using Newtonsoft.Json.Linq;

namespace Quorzel;

sealed partial class GameSummaryPopUpNew
{
    public static void LoggingInterface(string trigger) =>
        QuorzelHandlers.VarduneLog(new InterfaceEvent(new(trigger, InterfaceEvent.ComponentType.game_summary)));

    /// <summary>A later game at the same table binds them anew.</summary>
    void RenderButtons()
    {
        var (isPlaying, isEvent) = (GameStore.IAmPlaying(), GameStore.IsEventGame() || GameStore.IsPowerEventGame());
        // Play is hidden for events and competitions alike, but its term and click are set
        // regardless.
        playButton.Object.SetActive(!isEvent && !GameStore.IsCompetition());
        playTerm.Term = isPlaying ? "ingame.popup.play_again" : "PLAY NOW";
        // A player goes on through GameStore.PlayAgain; a watcher starts a game of the same module
        // instead.
        playButton.Component.OnClick(isPlaying ? PlayAgain : () => RegularGamesActions.PlayNow(GameStore.GetGameModuleName(), null));

        challengePageButton.Object.SetActive(isEvent);
        challengePageButton.Component.OnClick(() =>
        {
            ClearGame();
            OurSceneManager.GetBack();
        });

        // A host may supply its own wording for the way back, which then comes with a trophy;
        // otherwise EndingBody's term and icon are used.
        homeButton.Object.SetActive(!isEvent);
        (homeTerm.Term, homeButton.Icon) = TableHost.Ask(host => host.BackTerm) is { } back ? (back, "trophy") : EndingBody.WayBack;
        homeButton.Component.OnClick(() =>
        {
            LoggingInterface("game_summary_popup_home_button_clicked");
            OurSceneManager.GetBack();
            ClearGame();
        });
    }

    void PlayAgain()
    {
        GameStore.PlayAgain();
        LoggingInterface("game_summary_popup_play_again_button_clicked");
    }

    static void ClearGame() => UniduxWrapper.Dispatch(GameListReducer.ActionType.ClearGame, new JObject());
}
