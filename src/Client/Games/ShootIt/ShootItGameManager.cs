/*
 * Drives the scene of a match by listening to the match state. SetupScene builds a puck for each
 * body the first time that the state holds all it needs, and afterwards a turn change only asks
 * the pucks again whether they can be aimed. The same turn change restarts the shot's clock, which
 * PlayerPuck reads on release, and may start a lesson. The match is taken when the component is
 * constructed, so ShootIt.Match has to be set before that.
 */
using Quorzel.Rules.Physics;

namespace Quorzel.Games.ShootIt;

/// <summary>Sets up the field when the match begins, and hands the pucks over to whoever is to shoot.</summary>
sealed partial class ShootItGameManager : Component
{
    const double GrowSeconds = 0.25;

    static readonly PerRun<ShootItGameManager?> latest = new(() => null);

    readonly Match match = ShootIt.Match;
    bool sceneSetupDone,
        playedCoinTossAnimation;
    /// <summary>
    /// Written together at a turn change. With a timeout of 20 and 12.5 seconds gone since then,
    /// CurrentPlayerRemainingTime is 7.5; before the first turn change it is 0.
    /// </summary>
    float playerTimeout;
    double timeTurnChanged;

    [ReturnsAlive]
    public static ShootItGameManager? Instance => latest.Value.OrNull();

    public required Transform pucksParentTransform { get; init; }
    public required ShootItCoinToss shootItCoinToss { get; init; }
    public required ShootItEventsHandler eventsHandler { get; init; }

    /// <summary>Seconds that are left for this shot.</summary>
    public float CurrentPlayerRemainingTime => MathF.Max(0, playerTimeout - (float)(Time.SinceStart - timeTurnChanged));

    protected override void WhenCreated() => latest.Value = this;

    protected override void WhenEnabled()
    {
        Listen(match.OnPlayerTurnChange, OnPlayerTurnChange);
        Listen(match.OnGameStateUpdate, OnGameStateUpdate);
        Listen(match.OnStartingPlayerValueUpdate, OnStartingPlayerValueUpdate);
    }

    protected override void WhenStarted()
    {
        if (ShootIt.ShouldInitializeExternalPhysics())
            match.AvailableClientSidePhysicsEngineVersions = ExternalPhysics.ShootIt.Initialize();
        // Comes after the lines above, since they fill in the versions that are looked through
        // here. One who only watches never switches.
        if (GameStore.IAmPlaying() && !match.AvailableClientSidePhysicsEngineVersions.Contains(match.BackEndPhysicsEngineVersion))
            ShootIt.UseBackendPhysics();
    }

    protected override void WhenDestroyed() => Routines.Stop(ShootIt.SyncRoutines);

    void OnStartingPlayerValueUpdate(int startingPlayer)
    {
        // A value that comes at the wrong moment is dropped, not kept for later. The flag is set
        // only once the toss really plays.
        if (
            match.CurrentGameState != GameState.CoinToss
            || playedCoinTossAnimation
            || match.WaitingForPhysicsResponse
            || match.InSimulation
        )
            return;
        playedCoinTossAnimation = true;
        shootItCoinToss.PlayCoinTossAnimation(right: startingPlayer != Match.MyPlayerIndex);
    }

    void OnGameStateUpdate(GameState state) => SetupScene();

    void OnPlayerTurnChange(int seat)
    {
        foreach (var puck in match.Pucks)
            puck.ToggleController();
        playerTimeout = GameStore.GetStateTimeout();
        timeTurnChanged = Time.SinceStart;
        // Asked here and again when the delay is over, because the turn can have passed on within
        // that second.
        if (MayTeach)
            CallLater(InitiateControllerTutorialIfNeeded, BeforeLesson);
    }

    /// <summary>Once, as soon as all is known.</summary>
    void SetupScene()
    {
        // The pattern also binds the parts used below. If one is missing or empty, the flag stays
        // false and the next state update tries again.
        if (
            sceneSetupDone
            || match
                is not {
                    CurrentGameState: GameState.MatchActive or GameState.MatchEnded,
                    CurrentSceneState: { pucks: { Length: > 0 } bodies, ball: { } ball },
                    PlayerIndexPucksOwnership: { Count: > 0 } owners,
                    SceneSettings: { } settings,
                }
        )
            return;
        sceneSetupDone = true;
        // Without an entry for this player the list is empty, and all pucks count as the
        // opponent's.
        var mine = owners.GetValueOrDefault((uint)Match.MyPlayerIndex, []);
        foreach (var body in bodies)
        {
            var item = PlayerPuck.Build();
            pucksParentTransform.Object.Children.Add(item);
            item.Transform.LocalPosition = new(body.position.x, body.position.y, 0);
            var puck = item.Get<PlayerPuck>()!;
            // Must come before ToggleController, which lets nothing be aimed while isMine is
            // false.
            puck.InitializePuck(mine.Contains(body.id), body.id);
            match.Pucks.Add(puck);
            match.SceneObjects[body.id] = item.Transform;
            Grow(item.Transform, settings.puck_radius);
        }
        match.Ball!.JumpTo(new(ball.position.x, ball.position.y));
        Grow(match.Ball.Transform, settings.ball_radius);
        // A turn change that came before the pucks were there found none to toggle, so it is made
        // up for here.
        foreach (var puck in match.Pucks)
            puck.ToggleController();
    }

    static void Grow(Transform body, float radius)
    {
        // From nothing to the radius. The radius can serve as scale because a puck is built with a
        // radius of 1.
        body.LocalScale = default;
        body.ScaleTo(radius, GrowSeconds).Ease(Ease.OutBack);
    }
}
