using Quorzel.Shared.UI.Popups.Core;

[assembly: Quorzel.StillToCome("Prefabs/Popups/Games/ResignPopUp")]
[assembly: Quorzel.TableButton<Quorzel.LeaveGameButton>(Quorzel.ButtonGroup.Menu, order: 10)]

namespace Quorzel;

/// <summary>Leaves the table, or gives the game up where that is possible.</summary>
public sealed class LeaveGameButton : TableButton
{
    public override string Icon => "leave";

    public static bool IsResignEnabled() => (bool)GameStore.Read("show_resign_button", false);

    public static bool CanResign() => (bool)GameStore.Read("can_resign", false);

    public static void ShowResignPopup() => PopupsScheduler.Show(new BasePopup("resign_popup") { TemplatePath = "Prefabs/Popups/Games/ResignPopUp" });

    public override void ButtonClicked()
    {
        if (GameStore.IAmPlaying() && IsResignEnabled() && CanResign())
            ShowResignPopup();
        else
            GamesHelper.LeaveGame();
    }
}
