[assembly: Quorzel.TableButton<Quorzel.ViewBoardButton>(Quorzel.ButtonGroup.Game, order: 20)]

namespace Quorzel;

/// <summary>Lets the players of a board game look at the last position once more.</summary>
sealed class ViewBoardButton : TableButton
{
    public override string Icon => "eye";

    public override string Term => "ingame.view_board";

    public override bool IsOftenUsed => true;

    public override bool IsOffered =>
        GameStore.gameModule is { HasBoard: true, preSummaryDisplayed: true } && GameStore.InState("after_hands") && !GameStore.recording;

    public override void ButtonClicked() => Scenes.FindFirst<EndingBody>()?.LookAtTable();
}
