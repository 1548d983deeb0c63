using Newtonsoft.Json.Linq;

[assembly: GameModule<Quorzel.Dama>(Colour = 0xFF7C4638)]

namespace Quorzel;

/// <summary>The server knows the rules: it says which steps there are, and when nobody can win any more.</summary>
public sealed class Dama : Game
{
    public override int CompetitionSeats => 2;

    public override bool AsksForFeedback => true;

    public override bool IsScored => false;

    public override string? Table => LoadGame.GetGameTemplateName();

    public override GamesOrientationInfo Orientation(string name) => new(name, OrientationMode.Portrait, IsInNewSystem: false);

    public override TableLayout Arrange(TableLayout usual) => BoardTable.Arrange(usual);

    public override bool DealsCards => false;

    public override bool ShowsStanding => false;

    public override bool HasTwoScores => true;

    public override bool HasCardStyle() => false;

    public override bool HasBoard => true;

    public override bool ShouldHavePreDrop() => false;

    public override bool UsePreSummaryPopup => false;

    public override bool HasScoreSheet => false;

    public override List<List<JToken>> GetRoundScores() => [null!, null!];

    public override bool HasPlayerScore() => false;

    /// <summary>The last move is seen for a moment, and ends the game in ways that need a word.</summary>
    public override void OnChange(bool silent)
    {
        base.OnChange(silent);
        if (
            !silent
            && GameStore.InState("in_hand")
            && GameStore.HasChanged("hs.player_turn")
            && (int)GameStore.Read("hs.player_turn", 0) < 0
            && EndingTerm is { } term
        )
            ToastMessage.ShowText(I18n.T(term));
    }

    static string? EndingTerm
    {
        get
        {
            var men = GameStore
                .Read("table")!
                .SelectMany(static row => row)
                .Where(static cell => cell.HasValues)
                .GroupBy(static cell => (int)cell[0]!)
                .Select(static side => side.Count())
                .ToArray();
            return men is [1, 1] ? "dama.one_each"
                : men.Length < 2 || (int)GameStore.Read("moves_cnt", 0) >= DamaIdleMoves.Limit ? null
                : "dama.no_move";
        }
    }

    public override SceneObject? SeatBadge(int screenSeat) =>
        SideBadge.Build(screenSeat, BoardHelpers.PictureOf(0), BoardHelpers.PictureOf(1));
}
