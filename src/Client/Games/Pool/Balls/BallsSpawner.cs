/*
 * Keeps the balls on the table in step with the state's "scene_state" and "potted_ball_ids".
 * Change events lead to OnTurnChanged, or to OnWholeState when the state comes as a whole. The
 * first layout of a rack goes through LayOut and SpawnAll; later states move the balls that are
 * there through UpdatePositions. SharedMemory.QuickMatchArguments tells the two cases apart: it is
 * null before LayOut and again after ResetScene. While isAnimating holds, a change of turn leaves
 * the balls to the playback.
 */
using System.Numerics;
using Newtonsoft.Json.Linq;
using Ball = Quorzel.Rules.Physics.ExternalPhysics.Pool.Ball;
using SceneInfo = Quorzel.Rules.Physics.ExternalPhysics.Pool.SceneInfo;

namespace Quorzel.Games.Pool;

/// <summary>Owns the balls: lays them out as the state has them, and plays every shot.</summary>
sealed partial class BallsSpawner : Component
{
    static readonly string[] turnEvents =
    [
        "change:gs:physics_retries",
        "change:gs:scene_state:balls",
        "change:gs:shot_status",
        "change:gs:players_called_pockets",
        "change:gs:physics_received_at",
        "change:gs:physics_response",
        "change:gs:waiting_for_physics",
        "change:gs:foul",
        "change:gs:state",
    ];

    /// <summary>
    /// By ball number. The cue ball is 0 and is put in at the start; Take adds the others when they
    /// are first needed.
    /// </summary>
    readonly Dictionary<int, BallController3D> ballsControllers = [];
    /// <summary>
    /// ResetCueBall puts the cue ball here. It is the head line until LayOut stores the place that
    /// the state gave.
    /// </summary>
    Vector2 cueBallInitialPosition = new(PoolTable.HeadLine, 0);
    /// <summary>
    /// Makes the next OnTurnChanged lay the rack out although a match exists, and keeps it from
    /// playing the last shot. It is cleared only at the end of that method, so an early return
    /// leaves it set for the next event.
    /// </summary>
    bool forceMove;

    public required BallController3D cueBall { get; init; }

    /// <summary>Where the other balls belong.</summary>
    public required SceneObject parent { get; init; }

    /// <summary>Raised with the ball and the cushion that it meets in a replay.</summary>
    public Signal<int, int> OnBallCushionCollision { get; } = new();

    public IReadOnlyDictionary<int, BallController3D> Balls => ballsControllers;

    static PoolGameController Controller => PoolGameController.Instance!;

    static int TotalTurns => (int)GameStore.Read("total_turns", 0);

    /// <summary>The player waits for a shot of which the server wants to know nothing.</summary>
    bool IsRefused =>
        currentAnimation is { full_simulation: false } && !GameManager.IsInAnimationState && TotalTurns <= currentAnimation.turn;

    /// <summary>Puts the balls where the state has them.</summary>
    /// <param name="reportDeSync">Tells if the own simulation had them elsewhere.</param>
    public void UpdatePositions(bool reportDeSync)
    {
        if (SharedMemory.QuickMatchArguments is not { } match)
            return;
        match.Scene = ReadScene();
        match.GameInfo.PottedBalls = ReadPotted();
        // The shown shot has to be recent enough to compare: with "total_turns" at 5, a playback
        // of turn 4 counts and one of turn 3 does not.
        var mayReport =
            reportDeSync
            && !(bool)GameStore.Read("positions_updated", false)
            && currentAnimation is { } shown
            && shown.turn >= TotalTurns - 1
            && !GameManager.AfterHands;
        foreach (var state in match.Scene.balls ?? [])
        {
            if (!ballsControllers.TryGetValue(state.number, out var ball))
                continue;
            var place = PlaceOf(state);
            // Measured before Put overwrites the place where the playback left the ball.
            var moved = Vector2.Distance(ball.Position, place);
            ball.Put(place);
            Turn(ball, state);
            // One call reports one ball at most, the first that is off by more than 0.00001. A cue
            // ball that the shown shot has potted does not count.
            if (!mayReport || moved <= 1e-5f || (state.number == 0 && currentAnimation!.pottings!.Any(potted => potted.body == 0)))
                continue;
            Quorzel.Pool.OnClientSidePredictionDeSyncOccured(state.number, moved);
            mayReport = false;
        }
        SyncRail(match.GameInfo.PottedBalls);
        // A missing list gives null here, which also differs from true, so the cue ball is put
        // back then too.
        if (match.Scene.balls?.Any(ball => ball.number == 0) != true)
            ResetCueBall();
    }

    protected override void WhenStarted()
    {
        // Has to come before the first layout: Take would otherwise find no ball 0 and build a
        // second cue ball.
        ballsControllers[0] = cueBall;
        if (GameStore.Exists("scene_state.balls"))
        {
            forceMove = true;
            OnTurnChanged(resetScene: false);
        }
        GameEventManager.On(turnEvents, OnTurnChanged);
        GameEventManager.On("change:gs", OnWholeState);
    }

    protected override void WhenDestroyed()
    {
        GameEventManager.RemoveListener(turnEvents, OnTurnChanged);
        GameEventManager.RemoveListener("change:gs", OnWholeState);
        // The next table finds no match and so lays its balls out from the start.
        SharedMemory.QuickMatchArguments = null;
    }

    void OnWholeState()
    {
        // Only a recording or a refused shot is cut short by a new state. Any other playback runs
        // on, and the method returns below without touching the balls.
        if (isAnimating && (GameStore.recording || IsRefused))
            OnPlaybackEnded(reportDeSync: false);
        if (isAnimating)
            return;
        // A recording may be moved to the pause between two racks.
        if (GameStore.recording && GameStore.InState("between_hands"))
            SpawnAll(ReadScene());
        if (SharedMemory.QuickMatchArguments is not { } match)
        {
            OnTurnChanged();
            return;
        }
        // The cue ball is left out of the comparison. With 1, 2 and 9 on the table and 0, 1 and 2
        // in the state, the sets differ by the 9, and the rack is laid out anew.
        if (IsAnotherRack)
        {
            forceMove = true;
            OnTurnChanged();
        }
        else
        {
            UpdatePositions(reportDeSync: false);
            GameManager.Instance.UpdateGameState(match.GameInfo);
        }
        Controller.NextRound(forceResetSpin: false);
    }

    /// <summary>Other balls lie here than the state has: a rack has ended unseen, or a recording was moved on.</summary>
    bool IsAnotherRack =>
        !ballsControllers
            .Values.Where(static ball => ball.Number != 0 && ball.IsOnTable)
            .Select(static ball => ball.Number)
            .ToHashSet()
            .SetEquals((ReadScene().balls ?? []).Select(static ball => ball.number).Where(static number => number != 0));

    void OnTurnChanged() => OnTurnChanged(resetScene: false);

    void OnTurnChanged(bool resetScene)
    {
        if (isAnimating)
            return;
        var isBetweenRacks = GameStore.InState("between_hands");
        // Dropping the match here is what makes the first turn of the next rack go through LayOut.
        if (isBetweenRacks || resetScene)
            ResetScene();
        if (isBetweenRacks || !(GameManager.IsInHand || GameManager.AfterHands))
            return;
        if ((SharedMemory.QuickMatchArguments is null || forceMove) && GameStore.Exists("scene_state.balls"))
            LayOut();
        // Still null if the state has no balls to lay out yet; a later event tries again.
        if (SharedMemory.QuickMatchArguments is not { } match)
            return;
        match.Scene = ReadScene();
        if (!GameManager.IsInAnimationState)
        {
            UpdatePositions(reportDeSync: false);
            GameManager.Instance.UpdateGameState(match.GameInfo);
            Controller.UpdateUI();
            if (SharedMemory.SimulatePhysics && GameStore.KeyExists("ss_disabled") && !GameStore.IsMyTurn() && !forceMove)
                SimulateLastShot(match.Scene);
        }
        // The player's own shot is being shown already, unless the server has played it for him.
        else if (!forceMove && ServerReplay.Read() is { } response)
        {
            match.GameInfo.PottedBalls = ReadPotted();
            Play(response);
        }
        forceMove = false;
    }

    void LayOut()
    {
        var match = SharedMemory.QuickMatchArguments = new() { Scene = ReadScene(), GameInfo = { PottedBalls = ReadPotted() } };
        GameManager.Instance.UpdateGameState(match.GameInfo);
        Controller.UpdateUI();
        SpawnAll(match.Scene);
        // Read after SpawnAll has placed the cue ball, so ResetCueBall below leaves it there and
        // only shows the cue, if it is the player's turn.
        cueBallInitialPosition = cueBall.Position;
        GameManager.Instance.IsAnimating = false;
        // SpawnAll removes balls that the scene lacks, potted ones included. With the old numbers
        // left in the queue, SyncRail would find nothing changed and return without building them
        // again for the rack.
        railQueueBallNumbers.Clear();
        SyncRail(match.GameInfo.PottedBalls);
        ResetCueBall();
        PoolGameController.RequestUpdate();
    }

    void SpawnAll(SceneInfo scene)
    {
        var balls = scene.balls ??= [];
        // True for an empty list as well, so a cue ball is there in any case. The added ball keeps
        // the default number and goes into the scene that was passed in, not into a copy.
        if (balls.All(ball => ball.number != 0))
            balls.Add(new() { center = new(PoolTable.HeadLine, 0), rotation = [0, 0, 0, 1] });
        // ToList takes the numbers out first, since Remove changes the dictionary that they are
        // read from.
        foreach (var number in ballsControllers.Keys.Where(number => number != 0 && balls.All(ball => ball.number != number)).ToList())
            Remove(number);
        foreach (var state in balls)
            Spawn(state);
    }

    void Spawn(Ball state)
    {
        var ball = Take(state.number);
        ball.Put(PlaceOf(state));
        Turn(ball, state);
    }

    /// <summary>
    /// Spawn and SyncRail both get their balls here, so a number that is already known keeps its
    /// one controller.
    /// </summary>
    BallController3D Take(int number)
    {
        if (ballsControllers.TryGetValue(number, out var known))
            return known;
        var ball = BallController3D.Build(number);
        parent.Children.Add(ball);
        return ballsControllers[number] = ball.Get<BallController3D>()!;
    }

    void Remove(int number)
    {
        ballsControllers[number].Object.Destroy();
        ballsControllers.Remove(number);
    }

    void ResetScene()
    {
        SharedMemory.QuickMatchArguments = null;
        // This also stops rolls that still wait in RollLater: with the queue empty, no rank is
        // below its count.
        railQueueBallNumbers.Clear();
        Controller.UpdateUI();
    }

    void ResetCueBall()
    {
        cueBall.Put(cueBallInitialPosition);
        if (GameManager.IsMyTurn)
            Controller.cueController.ShowCue();
    }

    /// <summary>
    /// Without a state this is an empty scene, whose list of balls may be null; callers allow for
    /// that.
    /// </summary>
    static SceneInfo ReadScene() => GameStore.Read("scene_state") is { } scene ? Json.Read<SceneInfo>(scene) ?? new() : new();

    static int[] ReadPotted() => GameStore.Read("potted_ball_ids") is JArray potted ? [.. potted.Select(ball => (int)ball)] : [];

    static Vector2 PlaceOf(Ball ball) => new(ball.center.x, ball.center.y);

    static void Turn(BallController3D ball, Ball state)
    {
        // Matches exactly four numbers. With none, or another count, the ball keeps the turn that
        // it has.
        if (state.rotation is [var x, var y, var z, var w])
            ball.Turn(x, y, z, w);
    }
}
