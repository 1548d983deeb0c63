[assembly: Quorzel.TableButton<Quorzel.LeaveGameButton>(Quorzel.ButtonGroup.Menu, order: 90)]

namespace Quorzel;

/// <summary>Leaves the table, or gives the game up where that is possible.</summary>
public sealed class LeaveGameButton : TableButton
{
    public override string Icon => "leave";

    public override string Term => "ingame.leave";

    public override bool IsOffered => !GameStore.IsLeaveButtonHide();

    public override void ButtonClicked() => GiveUpOrLeave();

    /// <summary>Where the rules know of giving up, that is what is meant, and costs no points.</summary>
    public static void GiveUpOrLeave()
    {
        if (GameStore.IAmPlaying() && !GameStore.IsFinished() && ResignButton.IsResignEnabled() && ResignButton.CanResign())
            GameStore.gameModule!.AskToResign();
        else
            GamesHelper.LeaveGame();
    }
}
