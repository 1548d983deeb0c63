using Newtonsoft.Json.Linq;

[assembly: GameModule<Quorzel.Dama>(Colour = 0xFF7C4638)]

namespace Quorzel;

/// <summary>The server knows the rules: it says which steps there are, and when nobody can win any more.</summary>
public sealed class Dama : Game
{
    public override TableLayout Arrange(TableLayout usual) => BoardTable.Arrange(usual);

    public override bool HasCardStyle() => false;

    public override bool ShouldHavePreDrop() => false;

    public override bool UsePreSummaryPopup => false;

    public override bool HasScoreSheet => false;

    public override List<List<JToken>> GetRoundScores() => [null!, null!];

    public override bool HasPlayerScore() => false;

    public override SceneObject? SeatBadge(int screenSeat) => SideBadge.Build(screenSeat, BoardHelpers.PictureOf(0), BoardHelpers.PictureOf(1));
}
