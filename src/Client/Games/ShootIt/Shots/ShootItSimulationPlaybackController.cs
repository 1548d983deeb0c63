/*
 * Turns a simulation response into tracks and timed callbacks for the TransformPlaybackController,
 * and settles the scene when the replay ends. A local response is played at once and remembered;
 * the server's response for the same turn is then not replayed but compared with it, while one for
 * another turn is played itself. OnPlaybackEnded can run twice for a shot: it leaves the scene
 * alone while the server's answer is awaited, and does the final sync once that has come. The
 * foul, goal and force fields carry what happened during the replay over to that sync.
 */
using Quorzel.TransformManipulation;
using static Quorzel.Rules.Physics.ExternalPhysics.ShootIt;

namespace Quorzel.Games.ShootIt;

/// <summary>Shows a shot: the one worked out here, or the server's if there is none. Then everything goes where the server has it.</summary>
sealed class ShootItSimulationPlaybackController : Component
{
    const int BallCollisionId = 0,
        GoalNetCollisionId = 102,
        Nobody = -1;

    /// <summary>Beyond this, in units of the field, two results are not the same.</summary>
    const float TolerablePositionDifferenceThreshHold = 0.001f;

    const double BeforeLineUp = 1.5;

    readonly Match match = ShootIt.Match;
    /// <summary>
    /// Set by the server's notice or by CountAsFoul, and kept until the final sync or a restore. It
    /// may be set before the replay starts, so PlaybackSimulationResponse does not reset it.
    /// </summary>
    int playerFouledIndex = Nobody;
    bool goalScoredDuringPlayback;

    /// <summary>A new turn has begun during the replay.</summary>
    bool forceSyncWithoutAnimation;

    /// <summary>
    /// Held from the local shot until the next server response, which takes it out whether or not
    /// the turns match.
    /// </summary>
    SimulationResponse? lastClientSideSimulationResponse;

    public required TransformPlaybackController transformPlaybackController { get; init; }

    protected override void WhenEnabled()
    {
        Listen(match.OnPhysicsResponseReceived, OnPhysicsResponseReceived);
        Listen(match.OnClientSidePhysicsResponseReceived, OnClientSidePhysicsResponseReceived);
        Listen(match.OnPlayerTurnChange, OnPlayerTurnChange);
        Listen(match.OnFoulOccured, OnFoulOccured);
        Listen(match.OnRestore, OnRestore);
    }

    protected override void WhenDisabled() => OnRestore();

    /// <summary>What has been shown already is only compared.</summary>
    void OnPhysicsResponseReceived(SimulationResponse response)
    {
        var shown = lastClientSideSimulationResponse;
        lastClientSideSimulationResponse = null;
        // With nothing remembered the turns differ, and the response is played. If they match and
        // the replay is over, the end that was put off is made up for here; if it still runs, its
        // own end will do the sync.
        if (shown?.turn != response.turn)
            PlaybackSimulationResponse(response);
        else if (!match.TransformManipulationActive)
            OnPlaybackEnded();
        if (shown?.turn == response.turn)
            CheckClientSidePredictionDeSync(response, shown);
    }

    void OnClientSidePhysicsResponseReceived(SimulationResponse response)
    {
        lastClientSideSimulationResponse = response;
        PlaybackSimulationResponse(response);
    }

    void PlaybackSimulationResponse(SimulationResponse response)
    {
        // What has outlived its turn gives way to the next shot.
        if (forceSyncWithoutAnimation)
            transformPlaybackController.EndPlayback();
        // Such a response is dropped, not queued. Ending the old replay above clears
        // TransformManipulationActive through OnPlaybackEnded, which is what lets the next shot
        // pass.
        if (match.TransformManipulationActive || match.SceneObjects.Count == 0 || response.playback_objects is not { Length: > 0 } bodies)
            return;
        match.TransformManipulationActive = true;
        // Nobody aims now, even if the server has shot for him.
        foreach (var puck in match.Pucks)
            puck.ToggleController();
        goalScoredDuringPlayback = forceSyncWithoutAnimation = false;
        foreach (var body in bodies)
        {
            // A body without frames gives an empty array, which AddTransformToPlayback ignores, so
            // it stays where it is.
            var places = Array.ConvertAll(body.simulation_frames ?? [], frame => Match.Seen(frame.position));
            if (body.id == BallCollisionId)
                transformPlaybackController.AddTransformToPlayback(match.Ball!.Transform, places, match.Ball.Roll);
            else if (match.SceneObjects.TryGetValue(body.id, out var puck))
                transformPlaybackController.AddTransformToPlayback(puck, places);
        }
        // Callbacks of one frame run in the order they were added: the goal first, then the net,
        // then the sounds.
        if (response.goal is { } goal)
            transformPlaybackController.AddCallbackAtFrame((int)goal.iteration, () =>
                OnScoredGoalFrameReached((int)goal.conceded_player_index)
            );
        foreach (var collision in response.collisions ?? [])
        {
            if (!collision.CollisionHasBody(GoalNetCollisionId))
                continue;
            // Declared inside the loop, so each callback keeps the force of its own collision.
            var force = collision.total_force_magnitude;
            if (collision.CollisionHasBody(BallCollisionId))
                transformPlaybackController.AddCallbackAtFrame((int)collision.iteration, () => match.OnBallHitGoalNet.Raise(force));
            else if (collision.GetPuckIdIfExists() is > 0 and var puck)
                transformPlaybackController.AddCallbackAtFrame((int)collision.iteration, () =>
                    match.OnPuckHitGoalNet.Raise((uint)puck, force)
                );
        }
        foreach (var (sound, iteration) in ShootItAudioController.GetAudioEventsFromCollisions(response.collisions ?? []))
            transformPlaybackController.AddCallbackAtFrame(iteration, () => ShootItAudioController.PlayOneShotAudio(sound));
        ShootItAudioController.PlayOneShotAudio(OneShotAudio.PuckShoot);
        // Has to come last: StartPlayback calls what belongs to frame 0 at once, and with no
        // tracks it ends there and then, running OnPlaybackEnded before it returns.
        transformPlaybackController.StartPlayback(match.SceneSettings!.step_size, OnPlaybackEnded);
    }

    void OnScoredGoalFrameReached(int concededPlayerIndex)
    {
        // Set for a foul too, since the pieces are lined up again either way.
        goalScoredDuringPlayback = true;
        if (CountAsFoul())
            match.OnFoulMomentTriggered.Raise(playerFouledIndex);
        else
            ShootIt.TriggerGoalScoredMoment(1 - concededPlayerIndex);
    }

    /// <summary>The server says so. Before it does, the first shot after a line-up is known to be one.</summary>
    bool CountAsFoul()
    {
        // Writing the field here, and not just answering, lets OnPlaybackEnded treat the shot as a
        // foul as well.
        if (match.WaitingForBackendPhysicsResponseInternal && (bool)GameStore.Read("first_turn", false))
            playerFouledIndex = GameStore.GetCurrentPlayerTurnIndex;
        return playerFouledIndex != Nobody;
    }

    void OnPlaybackEnded()
    {
        // Cleared even if the server is still awaited, because OnPhysicsResponseReceived reads it
        // to learn that the replay is over. The goal and foul fields survive the early return for
        // that second call.
        match.TransformManipulationActive = false;
        // Only the server's result tells where everything belongs now.
        if (match.WaitingForBackendPhysicsResponseInternal)
            return;
        // A goal or foul moves everything with animation unless a new turn has cut in.
        // PositionsUpdated asks for animation in any case, and counts as a correction only without
        // a line-up.
        var isLineUp = goalScoredDuringPlayback || playerFouledIndex != Nobody;
        if ((isLineUp && !forceSyncWithoutAnimation) || match.PositionsUpdated)
            ShootIt.SyncSceneStateObjectsAnimated(BeforeLineUp, isCorrection: !isLineUp);
        else
            ShootIt.SyncSceneStateObjects();
        (playerFouledIndex, goalScoredDuringPlayback, forceSyncWithoutAnimation) = (Nobody, false, false);
    }

    /// <summary>Cuts the replay short. After a jam the turn comes together with the shot before it, which is still to be seen.</summary>
    void OnPlayerTurnChange(int seat)
    {
        if (!transformPlaybackController.IsPlaying || match.WaitingForPhysicsResponse || match.InSimulation)
            return;
        // Set before EndPlayback, which calls OnPlaybackEnded directly. If nothing has moved yet
        // the replay runs on with the flag set, and then ends without the line-up animation or
        // gives way to the next shot.
        forceSyncWithoutAnimation = true;
        if (transformPlaybackController.HasMoved)
            transformPlaybackController.EndPlayback();
    }

    void OnFoulOccured(int seat) => playerFouledIndex = seat;

    /// <summary>Everything goes to its place at once, and nothing that is over is played.</summary>
    void OnRestore()
    {
        lastClientSideSimulationResponse = null;
        forceSyncWithoutAnimation = true;
        transformPlaybackController.EndPlayback();
        // Follows EndPlayback, since the end of a replay can itself start an animated sync. The
        // fields are cleared by hand below because EndPlayback does nothing when no replay runs.
        Routines.Stop(ShootIt.SyncRoutines);
        match.TransformManipulationActive = forceSyncWithoutAnimation = goalScoredDuringPlayback = false;
        playerFouledIndex = Nobody;
        ShootIt.SyncSceneStateObjects();
    }

    void CheckClientSidePredictionDeSync(SimulationResponse actual, SimulationResponse predicted)
    {
        if (
            actual.scene_state is not { pucks: { } pucks, ball: { } ball }
            || predicted.scene_state is not { pucks: { } own, ball: { } ownBall }
        )
            return;
        foreach (var puck in pucks)
        {
            // A puck missing from the prediction gives null. Comparing null with the limit is
            // false, so it is reported, with a distance of 0.
            var distance = own.FirstOrDefault(body => body.id == puck.id) is { } same ? Distance(puck, same) : (float?)null;
            if (distance <= TolerablePositionDifferenceThreshHold)
                continue;
            ShootIt.OnClientSidePredictionDeSyncOccured((int)puck.id, distance ?? 0);
            // One differing puck is enough; the ball is compared apart from this.
            break;
        }
        if (Distance(ball, ownBall) is > TolerablePositionDifferenceThreshHold and var off)
            ShootIt.OnClientSidePredictionDeSyncOccured(BallCollisionId, off);
    }

    static float Distance(Body one, Body other) => (float)(one.position.ToVec() - other.position.ToVec()).Length;
}
