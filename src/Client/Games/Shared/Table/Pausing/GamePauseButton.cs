/*
 * Two buttons by which the table's creator opens the pause dialog, one in the menu and one among
 * the other actions. They share everything but the dialog: the first opens the one with plus and
 * minus, the second the one with a list.
 */
using Quorzel.Shared.UI.Popups.Core;

[assembly: Quorzel.TableButton<Quorzel.GamePauseButton>(Quorzel.ButtonGroup.Menu, order: 60)]
[assembly: Quorzel.TableButton<Quorzel.PauseAction>(Quorzel.ButtonGroup.MoreActions, order: 30)]

namespace Quorzel;

/// <summary>Lets whoever has opened the table halt the game.</summary>
public class GamePauseButton : TableButton
{
    public override string Icon => "pause";

    public override string Term => "ingame.pause";

    /// <summary>
    /// Covers only who may see the button and when. Whether the table allows pausing is asked at
    /// the press, so that the player gets a reason instead of a missing button.
    /// </summary>
    public override bool IsOffered =>
        GameStore.IAmCreator() && !GameStore.IsWaitingToStart() && !GameStore.IsFinished() && !GameStore.InState("paused");

    private protected virtual string Dialog => PauseGamePopup.Path;

    public override void ButtonClicked()
    {
        // Both dialogs open under the same id, "pause_popup", which PauseDialog uses to close
        // whichever is open.
        if (GameStore.AllowPausing())
            PopupsScheduler.Show(new BasePopup("pause_popup") { TemplatePath = Dialog });
        else
            ToastMessage.ShowText(I18n.T("ingame.pausing_not_allowed"));
    }
}

/// <summary>The same among the table's other actions.</summary>
public sealed class PauseAction : GamePauseButton
{
    private protected override string Dialog => PauseGame.Path;
}
