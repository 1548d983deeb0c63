[assembly: Quorzel.TableButton<Quorzel.ViewBoardButton>(Quorzel.ButtonGroup.Game, order: 20)]

namespace Quorzel;

/// <summary>Lets the players of a board game look at the last position once more, and leads back to the result from any table.</summary>
sealed class ViewBoardButton : TableButton
{
    public override string Icon => "eye";

    public override string Term => IsLooking ? "ingame.view_result" : "ingame.view_board";

    public override bool IsOftenUsed => true;

    public override bool IsOffered =>
        GameStore.gameModule is { } game
        && (game.preSummaryDisplayed || !game.UsePreSummaryPopup)
        && GameStore.InState("after_hands")
        && !GameStore.recording
        && (game.HasBoard || IsLooking);

    static bool IsLooking => Scenes.FindFirst<EndingBody>() is { IsHidden: true };

    public override void Change()
    {
        if (Object.GetInChildren<LocalizedText>() is { } word)
            word.Term = Term;
    }

    public override void ButtonClicked() => Scenes.FindFirst<EndingBody>()?.LookAtTable();
}
