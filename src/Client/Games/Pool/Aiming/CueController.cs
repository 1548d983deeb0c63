using System.Numerics;
using Newtonsoft.Json.Linq;

namespace Quorzel.Games.Pool;

/// <summary>Lies on the cue ball: shows what the cue points at, moves the ball while it is held, and strikes it.</summary>
sealed partial class CueController : Component
{
    const float Softness = 5;

    AimCast cast = null!;
    bool areBallsMoving;

    /// <summary>Where the held ball is to go.</summary>
    Vector2? touchedMovedPosition;

    /// <summary>The last aim that met something: the shot goes there.</summary>
    Vector2 rayDirection = Vector2.UnitX;

    Vector2 spinOffset;

    public required SceneObject cue { get; init; }

    public required TargetLinesRenderer lines { get; init; }

    public required BallsSpawner ballsSpawner { get; init; }

    public required CalculatedRotationController aim { get; init; }

    public Vector2 Position
    {
        get => Transform.AnchoredPosition;
        private set => Transform.AnchoredPosition = value;
    }

    public void ShowCue()
    {
        cue.SetActive(
            GameManager.IsInHand
                && !GameManager.IsInAnimationState
                && !GameManager.Instance.GameOver
                && !GameManager.Instance.ShouldCallPocket
                && !ballsSpawner.isAnimating
                && !GameManager.ShouldHideCue()
        );
        // Whoever let his time pass was still aiming.
        if (!cue.ActiveSelf)
            lines.HideAll();
    }

    public void HideCue()
    {
        cue.SetActive(false);
        lines.HideAll();
    }

    public void SetAreBallsMoving(bool areMoving) => areBallsMoving = areMoving;

    public void MoveTo(Vector2 place) => touchedMovedPosition = place;

    public void MoveToInstantly(Vector2 place)
    {
        touchedMovedPosition = place;
        Position = place;
    }

    public void TakeInHand()
    {
        HideCue();
        touchedMovedPosition = null;
    }

    public void DropFromHand()
    {
        if (!GameManager.Instance.ShouldCallPocket)
            ShowCue();
        touchedMovedPosition = null;
    }

    public void ApplySpin(Vector2 offset) => spinOffset = offset;

    public Vector2 GetCueDirection() => GameStore.IsMyTurn() ? aim.Direction : aim.InterpolatedDirection;

    /// <summary>The player may not hit this ball first.</summary>
    public static bool IsWrongBall(int ballNumber)
    {
        if (!GameManager.IsMyTurn)
            return false;
        if (GameManager.IsOpen)
            return ballNumber == GameManager.BlackBall;
        var (isMine, left) = GameManager.Instance.MyPlayerOwnsSolids
            ? (ballNumber < GameManager.BlackBall, GameManager.Instance.RemainingSolids)
            : (ballNumber > GameManager.BlackBall, GameManager.Instance.RemainingStripes);
        return ballNumber == GameManager.BlackBall ? left.Count > 0 : !isMine;
    }

    /// <summary>Tells whether the held ball lies on another one, and remembers it.</summary>
    public bool DoesOverlapWithBall() =>
        GameManager.Instance.DoesBallInHandOverlap = ballsSpawner.Balls.Values.Any(ball =>
            ball.Number != 0 && ball.IsOnTable && Vector2.Distance(ball.Position, Position) < 2 * PoolTable.Radius
        );

    protected override void WhenStarted()
    {
        cast = new((GameStore.Read("break_forces") as JArray)?.Select(measure => (float)measure).ToList());
        ShowCue();
        CheckStoredShot();
    }

    protected override void Step()
    {
        if (GameManager.Instance.IsBallInHand && touchedMovedPosition is { } goal && Vector2.DistanceSquared(goal, Position) > 1e-10f)
        {
            Position = GameStore.IsMyTurn() ? goal : Vector2.Lerp(Position, goal, Math.Clamp(Time.Delta * Softness, 0, 1));
            DoesOverlapWithBall();
            return;
        }
        if (GameManager.Instance is { IsBallInHand: false, ShouldCallPocket: false } && cue.ActiveSelf)
            DrawTargetLines();
    }

    void DrawTargetLines()
    {
        if (areBallsMoving || GameManager.IsInAnimationState)
        {
            lines.HideAll();
            return;
        }
        if (cast.Cast(Position, GetCueDirection(), ballsSpawner.Balls.Values) is not { } hit)
            return;
        rayDirection = Vector2.Normalize(GetCueDirection());
        var reach = GameManager.Instance.AimMultiplier.GetValueOrDefault(GameStore.GetCurrentPlayerTurnIndex);
        lines.Display(
            hit.Ball == null
                ? new(Position, hit.Contact, hit.Contact, false, false, 1)
                : new(Position, hit.Contact, hit.Ball.Position, true, IsWrongBall(hit.Ball.Number), 3 * reach + 2)
        );
    }
}
