using Newtonsoft.Json.Linq;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Quorzel.StillToCome("Chat/NewQuickChat")]

namespace Quorzel;

sealed partial class GameSummaryPopUpNew
{
    const string QuickChat = "Chat/NewQuickChat";

    public static void LoggingInterface(string trigger) =>
        QuorzelHandlers.VarduneLog(new InterfaceEvent(new(trigger, InterfaceEvent.ComponentType.game_summary)));

    /// <summary>A later game at the same table binds them anew.</summary>
    void RenderButtons()
    {
        var (isPlaying, isEvent) = (GameStore.IAmPlaying(), GameStore.IsEventGame() || GameStore.IsPowerEventGame());
        playButton.Object.SetActive(!isEvent && !GameStore.IsCompetition());
        playTerm.Term = isPlaying ? "ingame.popup.play_again" : "PLAY NOW";
        playButton.Component.OnClick(isPlaying ? PlayAgain : () => RegularGamesActions.PlayNow(GameStore.GetGameModuleName(), null));

        challengePageButton.Object.SetActive(isEvent);
        challengePageButton.Component.OnClick(() =>
        {
            ClearGame();
            OurSceneManager.GetBack();
        });

        homeButton.Object.SetActive(!isEvent);
        homeButton.Component.OnClick(() =>
        {
            LoggingInterface("game_summary_popup_home_button_clicked");
            OurSceneManager.GetBack();
            ClearGame();
        });

        quickChatButton.Object.SetActive(!isEvent && isPlaying && !GameStore.IsCompetition() && Resources.HasTemplate(QuickChat));
        quickChatButton.Component.OnClick(OpenQuickChat);
    }

    void PlayAgain()
    {
        GameStore.PlayAgain();
        LoggingInterface("game_summary_popup_play_again_button_clicked");
    }

    static void OpenQuickChat()
    {
        if (GameStore.HasQuickChat())
            PopupsScheduler.Show(new BasePopup("quick_chat") { TemplatePath = QuickChat, OpenAnimation = new(PopupAnimation.PopupAnimationTween.None) });
        else
            ToastMessage.ShowText(I18n.T("chat.disabled_quick_chat"));
        LoggingInterface("game_summary_popup_quick_chat_button_clicked");
    }

    static void ClearGame() => UniduxWrapper.Dispatch(GameListReducer.ActionType.ClearGame, new JObject());
}
