using Newtonsoft.Json.Linq;
using Quorzel.Rules.Physics;

[assembly: GameModule<Quorzel.Games.ShootIt.ShootIt>(Colour = 0xFF1C4A7A)]

namespace Quorzel.Games.ShootIt;

/// <summary>
/// Football with pucks. The server simulates every shot. The client does so too, to show it at once, unless the two
/// come to different results.
/// </summary>
public sealed partial class ShootIt : Game
{
    public override int CompetitionSeats => 2;

    public override IEnumerable<TableChoice> Choices =>
        SignedIn.Settings is { shoot_it_enable_game_options_goals: true } ? [new("max_goals", 2, 3, 4, 5)] : [];

    static readonly PerRun<Match> match = new(() => new());

    public override GamesOrientationInfo Orientation(string name) => new(name, OrientationMode.Landscape, IsInNewSystem: true);

    public override TableSizes? Sizes => null;

    /// <summary>What the components of the table share. Each table begins with a new one.</summary>
    internal static Match Match
    {
        get => match.Value;
        set => match.Value = value;
    }

    public override TableLayout Arrange(TableLayout usual) =>
        // Below the goal.
        HeaderSeat.Arrange(usual) with
        {
            Call = new(1050, -400, 200, 170),
        };

    public override bool IsReplayedAsPlayed => true;

    public override bool ShowsAim => true;

    public override bool HasCardStyle() => false;

    public override string Measure => "goals";

    public override bool IsPlayedInRounds => false;

    public override bool HasSpeedOption() => false;

    public override bool ShouldHavePreDrop() => false;

    public override bool HasPlayerScore() => false;

    public override bool HasScoreSheet => false;

    public override List<List<JToken>> GetRoundScores() => throw new NotImplementedException();

    /// <summary>Whoever has no time left loses, even with more goals.</summary>
    public override string? EndReason() =>
        GameStore.Read("timers")?.Any(static left => (float)left <= 0) != true ? null
        : !GameStore.IAmPlaying() ? I18n.T("ingame.popups.game_summary.title.time_out")
        : I18n.T("game.shootit.time_used." + (GameStore.iAmWinner() ? "opponent" : "own"));

    /// <summary>The referee has already honoured the winner.</summary>
    public override bool HasConfettiPreSummary() => false;

    public override void Conclude(PreSummaryPopUp popup, float effectLasts) =>
        popup.CompletePreSummary((float)Math.Max(0, Match.CelebratesUntil - Time.Game));

    internal static bool ShouldInitializeExternalPhysics() =>
        SignedIn.Settings is { shoot_it_client_side_prediction_enabled: true } && ExternalPhysics.IsSupportedPlatform();

    internal static bool ClientSidePredictionEnabled() =>
        Match.AvailableClientSidePhysicsEngineVersions.Contains(Match.BackEndPhysicsEngineVersion)
        && ShouldInitializeExternalPhysics()
        && Match.CSPDesyncCount < SignedIn.Settings?.csp_desync_tolerance_count;
}
