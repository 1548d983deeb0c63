[assembly: Quorzel.TableButton<Quorzel.LeaveGameButton>(Quorzel.ButtonGroup.Menu, order: 10)]

namespace Quorzel;

/// <summary>Leaves the table, or gives the game up where that is possible.</summary>
public sealed class LeaveGameButton : TableButton
{
    public override string Icon => "leave";

    public override void ButtonClicked()
    {
        if (GameStore.IAmPlaying() && !GameStore.IsFinished() && ResignButton.IsResignEnabled() && ResignButton.CanResign())
            ResignButton.ShowResignPopup();
        else
            GamesHelper.LeaveGame();
    }
}
