using Quorzel.Shared.UI.Popups.Core;

[assembly: Quorzel.TableButton<Quorzel.ScoreTableButton>(Quorzel.ButtonGroup.Game, order: 30)]

namespace Quorzel;

/// <summary>Opens the table of scores.</summary>
public sealed class ScoreTableButton : TableButton
{
    public override string Icon => "scores";

    public override string Term => "ingame.scores";

    public override bool IsOffered => !GameStore.InState("new_game") && GameStore.gameModule is { HasScoreSheet: true };

    public static void ShowScoresPopup() =>
        PopupsScheduler.Show(new BasePopup("ingame_scores_popup") { TemplatePath = GameStore.gameModule!.ScoresPopup });

    public override void ButtonClicked() => ShowScoresPopup();
}
