/*
 * Connects keys of the game state to methods that store them in the shared Match and queue the
 * matching event for the next frame. Listeners therefore find the whole batch stored, whichever
 * key came first. Shot results are queued with priority, ahead of the ordinary updates. Restore
 * reads the lasting keys again but not the shot events, so a restored table doesn't replay an old
 * shot or foul. Locally simulated shots enter through OnClientSidePhysicsResponseEvent and take
 * the same road.
 */
using Newtonsoft.Json.Linq;
using Quorzel.NewEdge.GameState;
using static Quorzel.NewEdge.GameState.EngineStateBehaviour;
using static Quorzel.Rules.Physics.ExternalPhysics.ShootIt;

namespace Quorzel.Games.ShootIt;

/// <summary>
/// Stores in the <see cref="Match"/> what the state says, and tells the other components in the next frame, when all of a batch is stored.
/// </summary>
sealed class ShootItEventsHandler : StateWidget
{
    /// <summary>
    /// Stands for a missing seat. Seat 0 is a real one, so the readers test for 0 and above.
    /// </summary>
    const int Nobody = -1;

    readonly Match match = ShootIt.Match;

    protected override string[] events { get; } = ["change:gs"];

    /// <summary>What can be read at any time.</summary>
    (string Key, Action Read)[] StateEvents =>
        [
            ("state", ReadState),
            ("scene_settings", ReadSceneSettings),
            ("physical_properties", ReadPhysicalProperties),
            ("physics_version", ReadPhysicsVersion),
            ("scene_state", ReadSceneState),
            ("scene_state:pucks", ReadSceneState),
            ("scene_state:ball", ReadSceneState),
            ("player_pucks", ReadPlayerPucks),
            ("hs:player_turn", ReadPlayerTurn),
            ("waiting_for_physics", ReadWaitingForPhysics),
            ("goals", ReadGoals),
            ("starting_player", ReadStartingPlayer),
            ("max_goals", ReadMaxGoals),
            ("in_simulation", ReadInSimulation),
            ("positions_updated", ReadPositionsUpdated),
            ("chosen_formation", ReadChosenFormation),
            ("available_formations", ReadAvailableFormations),
            ("timers", ReadTimers),
        ];

    /// <summary>What is played once, when it comes.</summary>
    (string Key, Action Read)[] ShotEvents => [("physics_response", ReadPhysicsResponse), ("last_shot", ReadLastShot), ("foul", ReadFoul)];

    /// <summary>The table wants to be drawn again, and nothing has changed.</summary>
    public override void Change() { }

    /// <summary>With priority, it comes before whatever else waits for the next frame.</summary>
    public void InvokeNextFrame(Action action, bool withPriority = false) => NextFrameCalls.Add(this, action, withPriority);

    public void OnClientSidePhysicsResponseEvent(SimulationResponse response) =>
        InvokeNextFrame(() => match.OnClientSidePhysicsResponseReceived.Raise(response), withPriority: true);

    protected override void Restore()
    {
        // A simulated shot from before has no answer to wait for any more, and the goals read
        // below are taken as they are.
        match.WaitingForBackendPhysicsResponseInternal = false;
        foreach (var (_, read) in StateEvents)
            read();
        // Nobody shoots from where things no longer are.
        match.TransformManipulationActive = true;
        // The reads above have queued their own events without priority, so OnRestore is heard
        // before them, with everything already stored.
        InvokeNextFrame(match.OnRestore.Raise, withPriority: true);
    }

    protected override void WhenEnabled()
    {
        foreach (var (key, read) in StateEvents.Concat(ShotEvents))
            GameEventManager.On(this, ["change:gs:" + key], read);
        base.WhenEnabled();
    }

    /// <summary>
    /// Calls still waiting are dropped, so none reaches into a destroyed widget.
    /// </summary>
    protected override void WhenDestroyed() => NextFrameCalls.Forget(this);

    void ReadState()
    {
        match.CurrentGameState = GameStore.Read("state").ToText() switch
        {
            "new_game" => GameState.NewGame,
            "coin_toss" => GameState.CoinToss,
            "in_hand" => GameState.MatchActive,
            "after_hands" => GameState.MatchEnded,
            _ => GameState.Unknown,
        };
        // The state is looked up when the call runs, not when it is queued. If it changes twice in
        // a batch, listeners hear the latest one. The seats below are captured at once instead.
        InvokeNextFrame(() => match.OnGameStateUpdate.Raise(match.CurrentGameState));
    }

    void ReadSceneSettings() => match.SceneSettings = GetTypedKeyValue("scene_settings", match.SceneSettings);

    void ReadPhysicalProperties() => match.ScenePhysicalProperties = GetTypedKeyValue("physical_properties", match.ScenePhysicalProperties);

    void ReadPhysicsVersion() => match.BackEndPhysicsEngineVersion = GetTypedKeyValue("physics_version", match.BackEndPhysicsEngineVersion);

    /// <summary>
    /// Reached from three keys, for the whole scene and for its pucks or ball alone. It reads the
    /// whole scene each time, so a partial change needs no merging here.
    /// </summary>
    void ReadSceneState()
    {
        match.TrueSceneState = GetTypedKeyValue("scene_state", match.TrueSceneState);
        InvokeNextFrame(match.OnSceneStateUpdate.Raise);
    }

    void ReadPlayerPucks() => match.PlayerIndexPucksOwnership = GetTypedKeyValue("player_pucks", match.PlayerIndexPucksOwnership)!;

    void ReadPlayerTurn()
    {
        // The event names this key with a colon, while the value is read by a path with a dot.
        // Without a valid seat nothing is touched, and a pending shot stays pending.
        if (GetTypedKeyValue("hs.player_turn", Nobody) is not (>= 0 and var seat))
            return;
        // Whatever was asked for has been answered, or came too late.
        match.WaitingForBackendPhysicsResponseInternal = false;
        match.TimersResponseReceived = Time.SinceStart;
        InvokeNextFrame(() => match.OnPlayerTurnChange.Raise(seat));
    }

    void ReadWaitingForPhysics() =>
        match.WaitingForPhysicsResponse = GetTypedKeyValue("waiting_for_physics", match.WaitingForPhysicsResponse);

    void ReadGoals()
    {
        match.Goals = GetTypedKeyValue("goals", match.Goals)!;
        InvokeNextFrame(match.OnGoalValueChange.Raise);
    }

    void ReadStartingPlayer()
    {
        // Also read on Restore, so listeners can hear of the beginner again in a match that is
        // under way.
        if (GetTypedKeyValue("starting_player", Nobody) is >= 0 and var seat)
            InvokeNextFrame(() => match.OnStartingPlayerValueUpdate.Raise(seat));
    }

    void ReadMaxGoals() => match.GoalsRequiredToWin = GetTypedKeyValue("max_goals", match.GoalsRequiredToWin);

    void ReadInSimulation() => match.InSimulation = GetTypedKeyValue("in_simulation", false);

    void ReadPositionsUpdated() => match.PositionsUpdated = GetTypedKeyValue("positions_updated", false);

    void ReadChosenFormation() => match.ChosenFormations = GetTypedKeyValue("chosen_formation", match.ChosenFormations)!;

    /// <summary>
    /// Stores nothing: listeners are only told that there is something new to read.
    /// </summary>
    void ReadAvailableFormations() => InvokeNextFrame(match.OnAvailableFormationsUpdate.Raise);

    void ReadTimers()
    {
        match.PlayerTimers = GetTypedKeyValue("timers", match.PlayerTimers)!;
        // Kept together with the timers, since they are only right for the moment they arrived. A
        // change of turn sets this time too.
        match.TimersResponseReceived = Time.SinceStart;
        InvokeNextFrame(match.OnTimersSync.Raise);
    }

    void ReadFoul()
    {
        if (GetTypedKeyValue("foul", Nobody) is >= 0 and var seat)
            InvokeNextFrame(() => match.OnFoulOccured.Raise(seat));
    }

    void ReadPhysicsResponse()
    {
        // An empty object is no answer, so the shot goes on waiting.
        if (GameStore.Read("physics_response") is not JObject { Count: > 0 } response)
            return;
        match.WaitingForBackendPhysicsResponseInternal = false;
        // Converted now, so the queued call holds a finished result and does not depend on what
        // the state says in the next frame. With priority it is heard before a scene update from
        // the same batch.
        var result = ToResponse(response);
        InvokeNextFrame(() => match.OnPhysicsResponseReceived.Raise(result), withPriority: true);
    }

    /// <summary>The places are read one by one: there are thousands, and the usual way would cost several frames.</summary>
    internal static SimulationResponse ToResponse(JObject told)
    {
        const string Bodies = "playback_objects";
        // The long list is left out before the usual reading, and the remaining properties are
        // copied into a new object, so the one passed in is unchanged. If nothing can be read, an
        // empty response is filled instead.
        var response = Json.Read<SimulationResponse>(new JObject(told.Properties().Where(static part => part.Name != Bodies))) ?? new();
        // A missing list gives no bodies, and a body without frames gets an empty list. A body has
        // to have its id, though, and a frame its position, or the conversion throws. Only the
        // position of a frame is taken over.
        response.playback_objects =
        [
            .. (told[Bodies] as JArray ?? [])
                .OfType<JObject>()
                .Select(static body => new PlayBackObject
                {
                    id = (uint)body["id"]!,
                    simulation_frames =
                    [
                        .. (body["simulation_frames"] as JArray ?? []).Select(static frame => new SimulationFrame
                        {
                            position = new((float)frame["position"]![0]!, (float)frame["position"]![1]!),
                        }),
                    ],
                }),
        ];
        return response;
    }

    /// <summary>The opponent's shot can be shown before the server has worked it out.</summary>
    void ReadLastShot()
    {
        // The player's own shot was already simulated when it was made, so it is left out here.
        // Simulate comes last, as the costly step, and gives null where prediction is off.
        if (!GameStore.IsMyTurn() && GetTypedKeyValue<ShotInfo>("last_shot") is { } shot && ShootIt.Simulate(shot) is { } result)
        {
            // The server hasn't counted this shot yet. With the flag up, a goal seen in the
            // simulation is added to the stored goals; the real response or the next turn lowers
            // it.
            match.WaitingForBackendPhysicsResponseInternal = true;
            OnClientSidePhysicsResponseEvent(result);
        }
    }
}
