/*
 * Describes eight-ball to the rest of the program and decides whether the client may simulate
 * shots itself. The table's classes ask ClientSidePredictionEnabled; BallsSpawner reports a ball
 * that lay elsewhere to OnClientSidePredictionDeSyncOccured, which counts up to the tolerated
 * number and then asks the server for its physics. The count and the engine versions are held in
 * one static Prediction, not in the game object. At the end of a match, Conclude leaves it to the
 * table to release the summary.
 */
using Newtonsoft.Json.Linq;
using Quorzel.Games.Pool;
using Quorzel.Rules.Physics;

[assembly: GameModule<Quorzel.Pool>(Colour = 0xFF1C4A7A)]

namespace Quorzel;

/// <summary>
/// Eight-ball. The server simulates every shot. The client simulates the player's own too, to show it at once, unless the
/// two have come to different results too often.
/// </summary>
public sealed class Pool : Game
{
    /// <summary>Lasts as long as the program: a device that came to other results once will do so again.</summary>
    sealed class Prediction
    {
        public int Differences,
            BackEndVersion;
        /// <summary>
        /// Empty until it is set, and no version is found in an empty list, so prediction stays off
        /// until then.
        /// </summary>
        public int[] Versions = [];
    }

    static readonly PerRun<Prediction> prediction = new(() => new());

    public static int CSPDesyncCount
    {
        get => prediction.Value.Differences;
        private set => prediction.Value.Differences = value;
    }

    public static int[] AvailableClientSidePhysicsEngineVersions
    {
        get => prediction.Value.Versions;
        set => prediction.Value.Versions = value;
    }

    public static int BackEndPhysicsEngineVersion
    {
        get => prediction.Value.BackEndVersion;
        set => prediction.Value.BackEndVersion = value;
    }

    public override int CompetitionSeats => 2;

    public override bool ExplainsItself => true;

    public override GamesOrientationInfo Orientation(string name) => new(name, OrientationMode.Landscape, IsInNewSystem: true);

    public override TableSizes? Sizes => new(0.79f, 0.7f, 0.73f, 0.94f);

    public override string SettingsPopup => "Prefabs/Popups/Games/GameSettingsLandscape";

    public override bool IsReplayedAsPlayed => true;

    public override bool ShowsAim => true;

    /// <summary>
    /// Without settings this is 0, and as no count is below 0, prediction is off.
    /// </summary>
    static int Tolerated => SignedIn.Settings?.csp_desync_tolerance_count ?? 0;

    /// <summary>
    /// Looks only at the setting and the platform. The versions and the count of differences come
    /// in with ClientSidePredictionEnabled.
    /// </summary>
    public static bool ShouldInitializeExternalPhysics() =>
        SignedIn.Settings is { pool_client_side_prediction_enabled: true } && ExternalPhysics.IsSupportedPlatform();

    /// <summary>
    /// With a tolerance of 3, prediction stays on at counts of 0, 1 and 2 and goes off at 3.
    /// </summary>
    public static bool ClientSidePredictionEnabled() =>
        AvailableClientSidePhysicsEngineVersions.Contains(BackEndPhysicsEngineVersion)
        && ShouldInitializeExternalPhysics()
        && CSPDesyncCount < Tolerated;

    public static void UseBackendPhysics() => GameStore.UpdateGameState(new JObject { ["action"] = "use_backend_physics" });

    /// <summary>A ball lay elsewhere than the own simulation had it.</summary>
    public static void OnClientSidePredictionDeSyncOccured(int ballNumber, float diffDelta)
    {
        // Nothing is counted or logged once prediction is off. With a tolerance of 3, the third
        // difference asks for the server's physics and a fourth ends here, so the request is not
        // repeated.
        if (!ClientSidePredictionEnabled())
            return;
        // Counted before the comparison below, so the difference that reaches the limit is the one
        // that sends the request.
        CSPDesyncCount++;
        LogCSPDeSyncEvent(ballNumber, diffDelta);
        if (CSPDesyncCount >= Tolerated)
            UseBackendPhysics();
    }

    public static void LogCSPDeSyncEvent(int bodyId, float diffDelta)
    {
        if (GameStore.GameID is { } game)
            QuorzelHandlers.VarduneLog(
                new PoolEvent("pool_csp_desync") { desyncevent = new(game, BackEndPhysicsEngineVersion, bodyId, diffDelta) }
            );
    }

    public override TableLayout Arrange(TableLayout usual) =>
        // Between the table and the wheel.
        HeaderSeat.Arrange(usual) with
        {
            Call = new(927, -150, 170, 170),
        };

    public override bool ShouldHavePreDrop() => false;

    public override bool HasCardStyle() => false;

    /// <summary>Whoever loses by the black ball hears what was wrong with it.</summary>
    public override string? EndReason() =>
        GameStore.Read("foul").ToText() is { Length: > 0 } foul
        && GameStore.Read("potted_ball_ids")?.Any(static ball => (int)ball == GameManager.BlackBall) == true
            ? I18n.T("games.pool.messages." + foul)
            : null;

    public override string Measure => "racks";

    public override bool IsPlayedInRounds => false;

    public override bool HasSpeedOption() => false;

    public override bool HasPlayerScore() => false;

    public override bool HasScoreSheet => false;

    public override List<List<JToken>> GetRoundScores() => throw new NotImplementedException();

    public override bool HasCustomEffect() => true;

    public override bool HasConfettiPreSummary() => false;

    /// <summary>The summary waits until the last ball has come to rest.</summary>
    public override void Conclude(PreSummaryPopUp popup, float effectLasts) =>
        popup.CallLater(
            () =>
            {
                // Looked up when the half second is over, since the table may have gone by then.
                // Without a table nobody else would complete the summary, so it is done at once.
                if (PoolGameController.Instance is { } table)
                    table.GameOver(popup.CompletePreSummary, popup.PlayConfetti);
                else
                    popup.CompletePreSummary();
            },
            0.5
        );

    public override void PlaySounds(bool suppressOwn)
    {
        // A missing "total_turns" reads as -1 and so counts as the start of a rack too.
        if (GameStore.HasChanged("state") && GameStore.InState("in_hand") && (int)GameStore.Read("total_turns", -1) < 1)
            PoolGameController.PlayPreparingTriangle();
        if (GameStore.Exists("hs") && GameStore.HasChanged("hs.player_turn") && GameStore.IsMyTurn())
            PlayGameSound("turn", false, 0);
        // Only the difference in number counts: from one player to two gives 1 and the sound of an
        // arrival. If one leaves and another comes in the same update, it is 0 and nothing is
        // heard.
        var more = Seated(GameStore.Read("players_info")) - Seated(GameStore.ReadOld("players_info"));
        if (more != 0)
            PlayGameSound(more > 0 ? "new_player" : "leave_game", false, 0);
    }

    /// <summary>
    /// A seat counts only if it holds an object with an "id"; a missing list counts as 0, so the
    /// first state is compared with an empty table.
    /// </summary>
    static int Seated(JToken? players) => players?.Count(player => player is JObject seated && seated.ContainsKey("id")) ?? 0;
}
