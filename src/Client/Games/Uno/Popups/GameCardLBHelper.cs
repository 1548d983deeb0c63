using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel;

static class GameCardLBHelper
{
    public static void ShowUnoPlusTutorial() =>
        PopupsScheduler.Show(
            new BasePopup("uno_plus_tutorial_popup") { Header = I18n.T("games.UnoPlus"), Message = I18n.T("home.popups.tutorials.unoplus") }
        );
}
