/*
 * Plays a simulated shot on the table by stepping through its recorded frames. Play first waits
 * for the cue to be done, while PrepareSimulation starts at once; both reach Begin, which resets
 * the clock and counters. From then on Step calls Advance, which turns the time played into a
 * frame, places the balls, pots those that are due and sounds the collisions. At the last frame
 * EndIfKnown holds the game until the state has caught up with the shot, and OnPlaybackEnded then
 * hands over to the next round.
 */
using Newtonsoft.Json.Linq;
using SceneInfo = Quorzel.Rules.Physics.ExternalPhysics.Pool.SceneInfo;
using SimulationResponse = Quorzel.Rules.Physics.ExternalPhysics.Pool.SimulationResponse;

namespace Quorzel.Games.Pool;

// How a shot is shown, frame by frame.
sealed partial class BallsSpawner
{
    /// <summary>
    /// Collisions name balls and parts of the table by one kind of number; those from 101 to 199
    /// are cushions.
    /// </summary>
    const int TableBed = 100,
        FirstCushion = 101,
        LastCushion = 199;

    const int MostSounds = 5;
    const double SoundWindow = 0.5,
        WaitForServer = 2;

    SimulationResponse? currentAnimation;
    JToken? simulatedShot;
    /// <summary>
    /// lastPottingsIndex is the first potting not yet dealt with, not the last one that was.
    /// </summary>
    int currentFrame,
        lastPottingsIndex,
        soundsInWindow;
    double timePlayed,
        totalTime,
        soundWindowBegan;
    double? ended;
    bool resentShot,
        wasInTrickShots;

    public bool isAnimating { get; private set; }

    /// <summary>What is being shown comes from the server.</summary>
    public bool IsCurrentSourceFullSimulation => currentAnimation is { full_simulation: true };

    /// <summary>
    /// Length of one iteration. At the fallback of 1/60, a shot of 300 iterations lasts 5 seconds.
    /// </summary>
    static double FrameSeconds => (double)GameStore.Read("integration_parameters.dt", 1 / 60.0);

    /// <summary>Shows what was simulated here.</summary>
    public void PrepareSimulation(SimulationResponse response)
    {
        currentAnimation = response;
        PoolSounds.Play("cue", 0.7f);
        Begin();
    }

    /// <summary>Goes on with another result, from the same moment.</summary>
    public void ChangePlaybackSource(SimulationResponse response)
    {
        if (!isAnimating)
            return;
        currentAnimation = response;
        // Advance goes on counting while it waits at the last frame, and that waiting must not
        // count here. If 7 seconds have passed of a shot of 5, a new result of 6 seconds goes on
        // at 5 and still shows its last second. A shot waiting for the cue stays at negative
        // infinity.
        timePlayed = Math.Min(timePlayed, totalTime);
        totalTime = FrameSeconds * response.iterations;
    }

    protected override void Step()
    {
        if (isAnimating)
            Advance();
        else if (GameManager.Instance.GameOver && waiting == 0)
        {
            // Cleared first, so that the ending is played once for each time the flag is set.
            GameManager.Instance.GameOver = false;
            Controller.PlayGameOver();
        }
    }

    void Play(SimulationResponse response)
    {
        currentAnimation = response;
        // Set before the cue is done, so that Step does not start the game over meanwhile. Advance
        // waits as long as timePlayed is negative infinity, which Begin ends.
        isAnimating = true;
        (timePlayed, totalTime, currentFrame) = (double.NegativeInfinity, 0, -1);
        // Whoever has not seen the other player aim sees now where the ball lay, and where the cue pointed.
        if (response.playback_objects![0] is [[var x, var y, ..], ..])
            cueBall.Position = new(x, y);
        if (GameStore.Read("last_shot.direction") is JArray { Count: 2 } direction)
            Controller.calculatedRotationController.RotateToDirection(new((float)direction[0], (float)direction[1]), instant: true);
        Controller.shotAnimationController.KillMove(() =>
        {
            PoolSounds.Play("cue", 0.7f);
            Begin();
        });
    }

    void Begin()
    {
        Controller.cueController.HideCue();
        Controller.ResetCue(currentAnimation!.turn);
        Controller.cueController.SetAreBallsMoving(true);
        // Frame -1 differs from any real one, so that frame 0 is drawn.
        GameManager.Instance.IsAnimating = isAnimating = true;
        (timePlayed, totalTime, currentFrame) = (0, FrameSeconds * currentAnimation.iterations, -1);
        (ended, resentShot, lastPottingsIndex) = (null, false, 0);
        // Remembered now, because OnPlaybackEnded has to tell whether this shot led out of the
        // trick shots.
        wasInTrickShots = GameManager.IsInTrickShots;
    }

    void Advance()
    {
        // The cue is still on its way to the ball.
        if (double.IsNegativeInfinity(timePlayed))
            return;
        var iterations = currentAnimation!.iterations;
        // With 300 iterations in 5 seconds, 1.01 seconds give 60.6 and so frame 61. A shot without
        // length goes straight to its last frame.
        var frame = totalTime > 0 ? (int)Math.Clamp(Math.Round(timePlayed / totalTime * iterations), 0, iterations) : iterations;
        timePlayed += Time.UnscaledDelta;
        // A fast display asks for the same frame several times, which needs no work. The last
        // frame is let through every time, since EndIfKnown has to be asked again until the state
        // arrives.
        if (frame == currentFrame && frame < iterations)
            return;
        currentFrame = frame;
        // Balls are placed before they are potted, because a potted one is no longer on the table
        // and PlaceBalls passes it by.
        PlaceBalls(currentAnimation);
        PotBalls(currentAnimation);
        PlayCollisions(currentAnimation);
        if (PoolSimulationHandler.SocketConnectionDisconnectedRecently && !resentShot)
        {
            resentShot = true;
            Controller.cueController.ResendShot();
            LogEvent("resent_shot_request_ws");
        }
        if (currentFrame == iterations)
            EndIfKnown(currentAnimation);
    }

    void PlaceBalls(SimulationResponse shown)
    {
        for (var number = 0; number < shown.playback_objects!.Length; number++)
        {
            // The index in playback_objects is the number of the ball. One whose frames end early
            // stays at its last; one in a pocket or the rack moves by itself.
            if (
                shown.playback_objects[number] is { Length: > 0 } frames
                && ballsControllers.TryGetValue(number, out var ball)
                && ball.IsOnTable
            )
                Place(ball, frames[Math.Min(currentFrame, frames.Length - 1)]);
        }
    }

    static void Place(BallController3D ball, float[] frame)
    {
        // A frame holds x, y, the four parts of the quaternion and then the speed, which SpeedOf
        // reads at index 6.
        ball.Position = new(frame[0], frame[1]);
        ball.Turn(frame[2], frame[3], frame[4], frame[5]);
    }

    void PotBalls(SimulationResponse shown)
    {
        // Pottings must be sorted by iteration, as the loop stops at the first that is not due.
        // Comparing with <= catches up on those in frames that were skipped.
        for (
            ;
            lastPottingsIndex < shown.pottings!.Length
                && shown.pottings[lastPottingsIndex] is var potted
                && potted.iteration <= currentFrame;
            lastPottingsIndex++
        )
        {
            if (railQueueBallNumbers.Contains(potted.body) || !ballsControllers.TryGetValue(potted.body, out var ball) || !ball.IsOnTable)
                continue;
            // The last recorded frame is where the ball left the table, so the fall starts there
            // even if the display has skipped it.
            Place(ball, shown.playback_objects![potted.body][^1]);
            var pocket = (PocketPosition)potted.pocket;
            var (from, to) = (ball.Position, GameManager.PocketVector3(pocket));
            // The physics has its second axis pointing up, so the table's y goes in as z and comes
            // back from Z.
            var velocity = potted.GetExitVelocity(new(from.X, 0, from.Y), new(to.X, 0, to.Y));
            ball.Pot(new(velocity.X, velocity.Z));
            Controller.BallPotted(potted.body, pocket);
            // The cue ball is potted like the others but does not go to the rack.
            if (potted.body != 0)
                SendToRail(potted.body);
        }
    }

    void PlayCollisions(SimulationResponse shown)
    {
        foreach (var collision in shown.collisions!)
        {
            if (collision.iteration != currentFrame || collision.body_a == TableBed || collision.body_b == TableBed)
                continue;
            // The smaller number comes first, so a cushion is always the second: (105, 3) becomes
            // (3, 105).
            var (one, other) =
                collision.body_a <= collision.body_b ? (collision.body_a, collision.body_b) : (collision.body_b, collision.body_a);
            if (other is >= FirstCushion and <= LastCushion)
            {
                if (SpeedOf(shown, one) is not { } speed)
                    continue;
                OnBallCushionCollision.Raise(one, other);
                // The volume grows with the speed up to 0.5: a speed of 3 gives 0.3, and from 5 on
                // it grows no more.
                PoolSounds.Play("cushion", Math.Clamp(speed / 10, 0, 0.5f));
            }
            else
            {
                // The faster ball sets the volume; one without a frame at this time counts as
                // still.
                PlayHit(Math.Max(SpeedOf(shown, one) ?? 0, SpeedOf(shown, other) ?? 0));
            }
        }
    }

    void PlayHit(float speed)
    {
        // A window opens with the first hit after the former one has run out. Of eight hits within
        // 0.3 seconds, as in a break, five are heard.
        if (Time.Unscaled - soundWindowBegan >= SoundWindow)
            (soundWindowBegan, soundsInWindow) = (Time.Unscaled, 0);
        if (soundsInWindow++ < MostSounds)
            PoolSounds.Play("balls", Math.Clamp(speed / 10, 0, 0.5f));
    }

    float? SpeedOf(SimulationResponse shown, int ball) =>
        shown.playback_objects![ball] is var frames && currentFrame < frames.Length ? frames[currentFrame][6] : null;

    /// <summary>The balls lie still. The state must say so too before the game goes on.</summary>
    void EndIfKnown(SimulationResponse shown)
    {
        // The normal end: the result is the server's and the turn count has passed the turn of
        // this shot.
        if (GameManager.AfterHands || (shown.full_simulation && shown.turn < TotalTurns))
        {
            OnPlaybackEnded(reportDeSync: true);
            return;
        }
        // The first call without an answer just notes the time, so that the wait is logged once.
        if (ended is not { } since)
        {
            ended = Time.Unscaled;
            LogEvent("response_has_not_arrive_yet");
            return;
        }
        if (GameManager.IsConnected)
        {
            // While connected, it goes on without the server's result if the shot was lost with
            // the connection, or if after 2 seconds the turn count has moved on, say to 8 for a
            // shot of turn 7. Until then it is asked again each frame. Without a connection, the
            // second call ends the playback.
            var isLost = PoolSimulationHandler.SocketConnectionDisconnectedRecently && !PoolSimulationHandler.ShotInfosMatch();
            if (!isLost && !(Time.Unscaled - since > WaitForServer && TotalTurns > shown.turn))
                return;
            LogEvent(isLost ? "socket_disconnection_detected" : "response_did_not_arrive");
        }
        Controller.messageController.AddMessageToQueue("network_issue");
        OnPlaybackEnded(reportDeSync: false);
    }

    void OnPlaybackEnded(bool reportDeSync)
    {
        isAnimating = false;
        if (GameManager.AfterHands && !GameStore.recording)
            return;
        if (SharedMemory.QuickMatchArguments is not { } match)
        {
            Controller.NextRound(forceResetSpin: true);
            UpdatePositions(reportDeSync: false);
            return;
        }
        if (GameManager.Instance is { IsBallInHand: true, ShouldCallPocket: false })
            Controller.DropBallFromHand();
        UpdatePositions(reportDeSync);
        // Has to come before currentAnimation is cleared below, as it compares the turn of the
        // shot with the present one.
        if (currentAnimation?.turn != TotalTurns)
            GameManager.Instance.UpdateGameState(match.GameInfo);
        Controller.FinishAnimating();
        Controller.NextRound(forceResetSpin: true);
        Controller.messageController.AddMessageToQueue(GameStore.Read("foul").ToText());
        currentAnimation = null;
        OnTurnChanged(wasInTrickShots && !GameManager.IsInTrickShots);
        wasInTrickShots = false;
    }

    /// <summary>For servers that leave it to clients to find out what a shot has done.</summary>
    async void SimulateLastShot(SceneInfo scene)
    {
        if (
            GameStore.Read("last_shot") is not { } shot
            || JToken.DeepEquals(shot, simulatedShot)
            || scene.balls?.Any(ball => ball.number == GameManager.BlackBall) != true
        )
            return;
        // The copy keeps later changes to the stored shot out of the comparison. It is set before
        // the wait, so that a second call with the same shot returns at once, and it is compared
        // again afterwards to drop a result that a newer shot has overtaken.
        var simulated = simulatedShot = shot.DeepClone();
        var info = ServerReplay.ReadShot(
            shot,
            (bool)GameStore.Read("randomize_next_shot", false),
            (bool)GameStore.Read("add_break_power", false)
        );
        var response = await CueController.Simulate(info, scene.balls.Find(ball => ball.number == 0));
        // Meanwhile the next one may have come.
        if (this != null && simulatedShot == simulated && response is not null)
            Controller.shotAnimationController.KillMove(() => PrepareSimulation(response));
    }

    static void LogEvent(string what) => QuorzelHandlers.VarduneLog(new PoolEvent("pool_" + what));
}
