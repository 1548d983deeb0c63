using System.Numerics;
using Newtonsoft.Json.Linq;

namespace Quorzel.Games.Pool;

/// <summary>Where the cue ball may be put.</summary>
enum BallInHandType
{
    None,
    Kitchen,
    Table,
}

enum PocketPosition
{
    None = 200,
    TopLeft,
    TopMiddle,
    TopRight,
    BottomLeft,
    BottomMiddle,
    BottomRight,
}

enum PlayerType
{
    Player,
    Enemy,
}

/// <summary>How the match stands for this player. What the rules are, only the server knows.</summary>
sealed class GameManager
{
    public const int BlackBall = 8;

    static readonly int[] solids = [1, 2, 3, 4, 5, 6, 7],
        stripes = [9, 10, 11, 12, 13, 14, 15];

    static readonly PerRun<GameManager?> instance = new(() => null);

    public static GameManager Instance => instance.Value ??= new();

    /// <summary>The match has ended, and the last balls still roll.</summary>
    public bool GameOver { get; set; }

    public bool MyPlayerOwnsSolids { get; private set; }

    public bool MyPlayerOwnsStripes => !IsOpen && !MyPlayerOwnsSolids;

    /// <summary>By seat: how far the player's cue lets him see where balls will go.</summary>
    public Dictionary<int, float> AimMultiplier { get; } = new() { [0] = 2, [1] = 2 };

    public List<int> RemainingSolids { get; private set; } = [];

    public List<int> RemainingStripes { get; private set; } = [];

    /// <summary>A shot has been struck, or is being shown.</summary>
    public bool IsAnimating { get; set; }

    public bool IsSpinUIEnabled { get; set; }

    public bool OnPowerDrag { get; set; }

    /// <summary>How steeply the cue is held, in degrees.</summary>
    public float InclineAngle { get; set; }

    /// <summary>The player holds the cue ball.</summary>
    public bool IsBallInHand { get; set; }

    public bool CanHaveBallInHand { get; private set; }

    public BallInHandType BallInHandType { get; private set; }

    /// <summary>The held cue ball lies on another one.</summary>
    public bool DoesBallInHandOverlap { get; set; }

    /// <summary>The cue ball has to be put back on the table.</summary>
    public bool ResetCueBall { get; set; }

    public bool ShouldCallPocket { get; set; }

    public PocketPosition CalledPocket { get; set; } = PocketPosition.None;

    /// <summary>Nobody owns a group yet.</summary>
    public static bool IsOpen => GameStore.Read("players_ball_type") is not JArray { Count: > 0 } types || types[0].Type == JTokenType.Null;

    /// <summary>A turn is being played.</summary>
    public static bool IsInHand => GameStore.InState("in_hand") || IsInTrickShots;

    public static bool IsInTrickShots => GameStore.InState("trick_shots");

    public static bool AfterHands => GameStore.InState("after_hands");

    public static bool IsMyTurn => GameStore.IsMyTurn() && IsInHand;

    public static bool IsInAnimationState => (bool)GameStore.Read("animation", false);

    public static bool IsMasseShotEnabled => (bool)GameStore.Read("masse_shot_enabled", false);

    public static float InclineMaxAngle => PoolGameController.Instance?.GetMaxMasseAngle() ?? 0;

    public static bool IsConnected => OurWebSocket.Instance is { IsOpen: true };

    public static void Destroy() => instance.Value = null;

    public static bool ShouldHideCue() => IsInTrickShots ? IsInAnimationState || !GameStore.IsMyTurn() : GameStore.InState("between_hands");

    public void UpdateGameState(GameInfo gameInfo)
    {
        MyPlayerOwnsSolids = !IsOpen && GameStore.Read("players_ball_type")![GameStore.GetMyIndex()].ToText() == "solid";
        RemainingSolids = [.. solids.Except(gameInfo.PottedBalls)];
        RemainingStripes = [.. stripes.Except(gameInfo.PottedBalls)];
    }

    /// <param name="flags">The state's "client_status".</param>
    public void UpdateStatusFlags(IReadOnlyCollection<string> flags)
    {
        BallInHandType =
            flags.Contains("ball_in_hand") ? BallInHandType.Table
            : flags.Contains("ball_in_hand_kitchen") ? BallInHandType.Kitchen
            : BallInHandType.None;
        CanHaveBallInHand = BallInHandType != BallInHandType.None;
        ShouldCallPocket = flags.Contains("should_call_pocket");
        var isCalled = GameStore.Exists("called_pocket");
        ResetCueBall = !isCalled && GameStore.Read("scene_state.balls") is JArray balls && balls.All(ball => (int)ball["number"]! != 0);
        if (!isCalled)
            CalledPocket = PocketPosition.None;
    }

    public void BeginBallInHand() => IsBallInHand |= CanHaveBallInHand;

    public void EndBallInHand() => IsBallInHand = false;

    public bool MyBall(int number)
    {
        var left = MyPlayerOwnsSolids ? RemainingSolids : RemainingStripes;
        return left.Contains(number) || (number == BlackBall && left.Count == 0);
    }

    /// <summary>The middle of a pocket on the table.</summary>
    public static Vector2 PocketVector3(PocketPosition pocket) =>
        pocket switch
        {
            PocketPosition.TopLeft => new(-1.0307f, 0.53f),
            PocketPosition.TopMiddle => new(0, 0.55f),
            PocketPosition.TopRight => new(1.0307f, 0.53f),
            PocketPosition.BottomLeft => new(-1.0307f, -0.53f),
            PocketPosition.BottomMiddle => new(0, -0.55f),
            PocketPosition.BottomRight => new(1.0307f, -0.53f),
            _ => throw new ArgumentOutOfRangeException(nameof(pocket)),
        };
}
