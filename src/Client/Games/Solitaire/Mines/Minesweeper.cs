[assembly: GameModule<Quorzel.Minesweeper>(Colour = 0xFF2D5063)]

namespace Quorzel;

/// <summary>Two players clear the same field of mines.</summary>
public sealed class Minesweeper : RaceModule
{
    /// <summary>The field is as high as that.</summary>
    public override bool KeepsTallCanvas => true;

    /// <summary>The players sit above the cloth, and the leader's crown above them.</summary>
    public override float? BroadHeight => TableLayout.TallestWithoutFrame + 120;

    public override TableLayout Arrange(TableLayout usual) => base.Arrange(usual.WithTallTable);

    public override int NumOfCards => 0;

    public override bool TellsEveryLead => true;

    protected override string ResultPopup => "MinesweeperGameSummary";

    public override void PlayGameSound(string sound, bool lang, float delay)
    {
        if (sound != "turn")
            base.PlayGameSound(sound, lang, delay);
    }

    public override void TellLead(bool isMine)
    {
        MinesweeperHelper.PlayVariant("CrownMove");
        MinesweeperHelper.PlaySound(isMine ? "LeadPlayer" : "LeadOpponent");
    }
}
