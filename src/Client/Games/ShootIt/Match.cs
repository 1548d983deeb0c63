using System.Numerics;
using static Quorzel.Rules.Physics.ExternalPhysics;
using static Quorzel.Rules.Physics.ExternalPhysics.ShootIt;

namespace Quorzel.Games.ShootIt;

enum GameState
{
    Unknown,
    NewGame,
    CoinToss,
    MatchActive,
    MatchEnded,
}

/// <param name="Scorer">The seat that has scored.</param>
/// <param name="IsWinning">It was the last one needed.</param>
readonly record struct GoalMoment(int Scorer, int[] Goals, bool IsWinning);

/// <summary>
/// What the components of the table share of a match. Whoever sits at seat 1 sees the field mirrored, so that the own goal is on the left.
/// </summary>
sealed partial class Match
{
    // On the field.
    public readonly List<PlayerPuck> Pucks = [];
    public readonly Dictionary<uint, Transform> SceneObjects = [];

    // What the state says.
    public GameState CurrentGameState;
    public Dictionary<uint, uint[]> PlayerIndexPucksOwnership = [];
    public SceneSettings? SceneSettings;
    public PhysicalProperties? ScenePhysicalProperties;
    public int[] Goals = [0, 0],
        ChosenFormations = [];
    public int GoalsRequiredToWin,
        BackEndPhysicsEngineVersion;
    public bool WaitingForPhysicsResponse,
        InSimulation,
        PositionsUpdated;

    /// <summary>The seconds that each seat had left when they were told, and when that was.</summary>
    public float[] PlayerTimers = [0, 0];
    public double TimersResponseReceived;

    /// <summary>A shot has been made or is being shown, and the server is still to tell how it ends.</summary>
    public bool WaitingForBackendPhysicsResponseInternal;

    /// <summary>Pucks and ball are on their way, in a replay or to where the server has them.</summary>
    public bool TransformManipulationActive;

    public int[] AvailableClientSidePhysicsEngineVersions = [];

    /// <summary>The summary waits so long.</summary>
    public double CelebratesUntil;

    /// <summary>How often the own simulation differed from the server's.</summary>
    public int CSPDesyncCount;

    SceneState? trueSceneState;
    PlayerPuck? selectedPuck;
    ShootItBall? ball;

    public static int MyPlayerIndex => GameStore.GetMyIndex();

    public static int OtherPlayerIndex => 1 - MyPlayerIndex;

    public static bool ShouldInvertSceneHorizontally => MyPlayerIndex != 0;

    /// <summary>The one that is aimed, or was the last to be.</summary>
    [ReturnsAlive]
    public PlayerPuck? SelectedPuck
    {
        get => selectedPuck.OrNull();
        set => selectedPuck = value;
    }

    [ReturnsAlive]
    public ShootItBall? Ball
    {
        get => ball.OrNull();
        set => ball = value;
    }

    /// <summary>Where the server has pucks and ball.</summary>
    public SceneState? TrueSceneState
    {
        get => trueSceneState;
        set
        {
            trueSceneState = value;
            CurrentSceneState = value is null
                ? null
                : new() { pucks = [.. (value.pucks ?? []).Select(Invert)], ball = value.ball is { } ball ? Invert(ball) : null };
        }
    }

    /// <summary>The same as it is seen here.</summary>
    public SceneState? CurrentSceneState { get; private set; }

    /// <summary>Between the server's field and the one that is seen here.</summary>
    public static Vector2 InvertHorizontally(Vector2 place) => ShouldInvertSceneHorizontally ? place with { X = -place.X } : place;

    public static Vector2 Seen(Point place) => InvertHorizontally(new(place.x, place.y));

    static Body Invert(Body body) =>
        new() { id = body.id, position = ShouldInvertSceneHorizontally ? body.position with { x = -body.position.x } : body.position };
}
