using System.Numerics;
using Newtonsoft.Json.Linq;
using Quorzel.Rules.Physics;
using Utilities.Patterns;

namespace Quorzel.Games.Pool;

/// <summary>Holds the table's parts together, and makes of each new state what the player sees and may do.</summary>
sealed partial class PoolGameController : Singleton<PoolGameController>
{
    static readonly string[] events =
    [
        "change:gs:physics_retries",
        "change:gs:client_status",
        "change:gs:scene_state:balls",
        "change:gs:shot_status",
        "change:gs:players_called_pockets",
        "change:gs:physics_received_at",
        "change:gs:physics_response",
        "change:gs:waiting_for_physics",
        "change:gs:foul",
        "change:gs:hs:player_turn",
        "change:gs:chosen_cues",
        "change:gs:animation",
    ];

    /// <summary>The table was opened from the state.</summary>
    bool isInitlize;

    /// <summary>Nobody owned a group, or there was a break.</summary>
    bool wasOpen;

    public required CueController cueController { get; init; }
    public required BallInHandController ballInHandController { get; init; }
    public required CalculatedRotationController calculatedRotationController { get; init; }
    public required ShotAnimationController shotAnimationController { get; init; }
    public required BallsSpawner ballsSpawner { get; init; }
    public required PowerBarController powerBarController { get; init; }
    public required PrecisionTargetController precision { get; init; }
    public required GameMessageController messageController { get; init; }
    public required GameUIController gameUIController { get; init; }
    public required PoolBanner banner { get; init; }
    public required CallPocketController[] pocketsList { get; init; }
    public required SceneObject targetLine { get; init; }
    public required Interaction interaction { get; init; }
    public required SpinController SpinController { get; init; }
    public required MasseShotController MasseShotController { get; init; }
    public required PoolTrickShot TrickShot { get; init; }
    public required CuesLoad CuesLoad { get; init; }
    public required PoolOnBoarding OnBoarding { get; init; }
    public required MobileTelemetryCollector touches { get; init; }

    static GameManager Match => GameManager.Instance;

    static string[] ClientStatus => [.. (GameStore.Read("client_status") as JArray ?? []).Select(flag => flag.ToText())];

    public void SetWheelActive(bool enable) => precision.Object.Parent!.SetActive(enable);

    /// <summary>All that has to be put right for a new turn.</summary>
    /// <param name="forceResetSpin">A new shot begins, even if the state's turn is the same.</param>
    public void NextRound(bool forceResetSpin)
    {
        EndLastHand();
        var isNewShot = forceResetSpin || GameStore.HasChanged("total_turns");
        SpinController.ResetUI(isNewShot);
        MasseShotController.ResetUI(isNewShot);
        if (isNewShot)
        {
            cueController.ApplySpin(Vector2.Zero);
            powerBarController.ResetCuePosition();
            shotAnimationController.MoveAway(0);
        }
        if (GameManager.IsInAnimationState || GameManager.AfterHands)
            return;
        Match.UpdateStatusFlags(ClientStatus);
        UpdateUI();
        CuesLoad.LoadCues();
        UpdateGameState();
        if (!wasOpen || GameManager.IsOpen)
            return;
        wasOpen = false;
        if (!GameStore.IAmPlaying() || GameStore.recording)
            return;
        PlayTextBannerMoment(Match.MyPlayerOwnsSolids ? "games.pool.messages.own_solid" : "games.pool.messages.own_stripe");
        CallLater(PlayHighlightAnimation, 2);
    }

    public void UpdateUI()
    {
        var (solids, stripes) = GameManager.IsOpen ? ([], []) : (Match.RemainingSolids, Match.RemainingStripes);
        var (mine, others) = Match.MyPlayerOwnsSolids ? (solids, stripes) : (stripes, solids);
        gameUIController.UpdateUI(mine, others, !GameManager.IsOpen && GameManager.IsMyTurn ? PlayerType.Player : PlayerType.Enemy);
        gameUIController.ToggleInteractableUIState(!GameManager.IsMyTurn || ballsSpawner.isAnimating || GameManager.ShouldHideCue());
    }

    public void FinishAnimating() => Match.IsAnimating = false;

    public void PlayTextBannerMoment(string term) => banner.Show(I18n.T(term, 35));

    /// <summary>Tells a player what has happened to him, and names him to those who watch.</summary>
    /// <param name="seat">Whose moment it is.</param>
    public void PlayTextBannerMoment(string mine, string theirs, string watched, int seat)
    {
        const string Terms = "games.pool.messages.";
        if (GameStore.IAmPlaying())
            PlayTextBannerMoment(Terms + (seat == GameStore.GetMyIndex() ? mine : theirs));
        else
            banner.Show(I18n.T(Terms + watched, "NAME", (GameStore.GetPlayer(seat)?["login"]).ToText(), 35));
    }

    public static void PlayPreparingTriangle() => PoolSounds.Play("rack");

    protected override void WhenCreated()
    {
        base.WhenCreated();
        GameManager.Destroy();
        SetSyncRates();
    }

    protected override void WhenStarted()
    {
        GameEventManager.On(events, OnTurnChanged);
        GameEventManager.On("change:gs", OnChangeGs);
        GameEventManager.On("change:gs:foul", TellFoul);
        GameStore.OnVisualSync.Add(SyncVisualize);
        SetWheelActive(SharedMemory.Wheel);
        LoadDefaultCue();
        UpdateUI();
        OnTurnChanged();
    }

    protected override void WhenDestroyed()
    {
        GameEventManager.RemoveListener(events, OnTurnChanged);
        GameEventManager.RemoveListener("change:gs", OnChangeGs);
        GameEventManager.RemoveListener("change:gs:foul", TellFoul);
        GameStore.OnVisualSync.Remove(SyncVisualize);
        base.WhenDestroyed();
        KeepCameraScaller.ins?.ResetCameraPosition();
        GameManager.Destroy();
    }

    void OnTurnChanged()
    {
        wasOpen |= (bool)GameStore.Read("is_break", false);
        var isBetweenRacks = GameStore.InState("between_hands");
        if (isBetweenRacks)
        {
            calculatedRotationController.RotateToDirection(Vector2.UnitX, instant: true);
            isInitlize = false;
        }
        if (ballsSpawner.isAnimating || !(GameManager.IsInHand || GameManager.AfterHands || isBetweenRacks))
            return;
        if (!isInitlize)
        {
            Initialized();
            wasOpen = GameManager.IsOpen;
        }
        if (GameStore.Read("called_pocket") is { } called)
            CalledPocket((PocketPosition)(int)called);
        Match.UpdateStatusFlags(ClientStatus);
        NextRound(forceResetSpin: false);
    }

    void OnChangeGs()
    {
        if (ballsSpawner.isAnimating || !(GameManager.IsInHand || GameManager.AfterHands) || Match.GameOver)
            return;
        GameEventManager.TriggerEvent("change:gs:simulation");
        if (!isInitlize)
            Initialized();
    }

    /// <summary>That of a shot is told when the balls lie still. Time runs out without one.</summary>
    void TellFoul()
    {
        if (!ballsSpawner.isAnimating)
            messageController.AddMessageToQueue(GameStore.Read("foul").ToText());
    }

    void Initialized()
    {
        Quorzel.Pool.BackEndPhysicsEngineVersion = (int)GameStore.Read("physics_version", 0);
        var mayPredict = Quorzel.Pool.ShouldInitializeExternalPhysics();
        if (mayPredict)
            Quorzel.Pool.AvailableClientSidePhysicsEngineVersions = ExternalPhysics.Pool.Initialize();
        if (
            GameStore.IAmPlaying()
            && (!mayPredict || !Quorzel.Pool.AvailableClientSidePhysicsEngineVersions.Contains(Quorzel.Pool.BackEndPhysicsEngineVersion))
        )
            Quorzel.Pool.UseBackendPhysics();
        isInitlize = true;
    }

    void PlayHighlightAnimation()
    {
        foreach (var ball in ballsSpawner.Balls.Values)
            ball.PlayHighLightAnimation();
    }
}
