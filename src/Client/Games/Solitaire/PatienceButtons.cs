using Quorzel.Shared.UI.Popups.Core;

[assembly: Quorzel.TableButton<Quorzel.UndoMoveButton>(Quorzel.ButtonGroup.Game, order: 20)]
[assembly: Quorzel.TableButton<Quorzel.FinishGameButton>(Quorzel.ButtonGroup.Game, order: 30)]

namespace Quorzel;

public sealed class UndoMoveButton : TableButton
{
    public override string Icon => "undo";

    public override string Term => "ingame.solitaire.undo";

    public override bool IsOffered => GameStore.IsSolitaireFamily() && FinishGameButton.IsRacing;

    public override void ButtonClicked()
    {
        if ((bool)GameStore.ReadFromArray($"can_undo.{GameStore.GetMyIndex()}", false)!)
            PatienceModule.UndoMove();
        else
            Remark.Say("can_undo", IsAlone ? "ingame.solitaire.nothing_to_undo" : "ingame.solitaire.can_undo");
    }

    static bool IsAlone => GameStore.IsSolitaire() && SolitaireHelper.IsSinglePlayerGame();
}

/// <summary>Ends the race for the player alone.</summary>
public sealed class FinishGameButton : TableButton
{
    public override string Icon => "finish";

    public override string Term => "ingame.solitaire.finish";

    public override bool IsOffered =>
        (GameStore.IsSolitaireFamily() || (GameStore.IsMineSweeper() && SignedIn.Settings is { minesweeper_finish_button: true }))
        && IsRacing;

    internal static bool IsRacing => GameStore.InState("in_hand") && GameStore.IAmPlaying() && !GamesHelper.AmIFinished();

    public override void ButtonClicked() =>
        Confirmation.AskToDestroy("finish_the_game", "are_you_sure", "ingame.solitaire.are_you_finish", ("yes", Finish));

    static void Finish()
    {
        PopupsScheduler.DismissAll();
        RaceModule.FinishGame();
        if (GameStore.IsSolitaire())
            SolitaireHelper.LogGameFinished();
    }
}
