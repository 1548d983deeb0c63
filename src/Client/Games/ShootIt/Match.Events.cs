using static Quorzel.Rules.Physics.ExternalPhysics.ShootIt;

namespace Quorzel.Games.ShootIt;

// Told by ShootItEventsHandler in the frame after a batch, and by the replay of a shot at its moments.
sealed partial class Match
{
    /// <summary>A whole state has come: whatever was being shown is over.</summary>
    public readonly Signal OnRestore = new();

    public readonly Signal<GameState> OnGameStateUpdate = new();

    public readonly Signal OnSceneStateUpdate = new(),
        OnTimersSync = new(),
        OnAvailableFormationsUpdate = new(),
        OnGoalValueChange = new();

    /// <summary>The seat.</summary>
    public readonly Signal<int> OnPlayerTurnChange = new(),
        OnStartingPlayerValueUpdate = new(),
        OnFoulOccured = new();

    /// <summary>The server's result of a shot, and the one worked out here.</summary>
    public readonly Signal<SimulationResponse> OnPhysicsResponseReceived = new(),
        OnClientSidePhysicsResponseReceived = new();

    /// <summary>The coin shows who begins: the opponent, if true.</summary>
    public readonly Signal<bool> OnCoinLanded = new();

    public readonly Signal<GoalMoment> OnGoalMomentTriggered = new();

    /// <summary>The seat that has fouled.</summary>
    public readonly Signal<int> OnFoulMomentTriggered = new();

    /// <summary>The seat that has won.</summary>
    public readonly Signal<int> OnGameEndedByTimerTriggered = new();

    /// <summary>Both sides stand in their places again. Or else, if true, something was only put right.</summary>
    public readonly Signal<bool> OnAnimatedSceneResetComplete = new();

    /// <summary>With the force.</summary>
    public readonly Signal<float> OnBallHitGoalNet = new();

    /// <summary>The puck, and the force.</summary>
    public readonly Signal<uint, float> OnPuckHitGoalNet = new();
}
