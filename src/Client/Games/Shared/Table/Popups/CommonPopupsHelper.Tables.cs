using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Shared.UI.Popups;

public static partial class CommonPopupsHelper
{
    public static void ShowGameSettingsPopup() =>
        PopupsScheduler.Show(
            new BasePopup("settings_popup")
            {
                TemplatePath = GameStore.gameModule?.SettingsPopup,
                OpenAnimation = new(PopupAnimation.PopupAnimationTween.None),
            }
        );

    public static void ShowCreateGamePopup() =>
        PopupsScheduler.Show(new BasePopup("new_game_popup") { TemplatePath = "Games/NewGamePopUp" });

    public static void ShowAlreadyInGamePopup(long gameId) =>
        PopupsScheduler.Show(
            new BasePopup("already_ingame_popup")
            {
                Header = I18n.T("error"),
                Message = I18n.T("ingame.errors.already_in_game"),
                Buttons = [Button("ingame.popups.back_to_game", () => GamesHelper.RedirectToGame(gameId, recording: false))],
            }
        );
}
