using System.Numerics;
using Quorzel.Interface;

namespace Quorzel.Games.Pool;

/// <summary>Turns the first finger, or the mouse, into aiming and into moving the cue ball.</summary>
sealed class Interaction : Component
{
    /// <summary>In pixels: a shorter way is a tap.</summary>
    const float dragDistance = 20;

    /// <summary>How soon the cue follows a drag, and a tap.</summary>
    const float DragSpeed = 10,
        TapSpeed = 15;

    const float Arrived = 0.5f;

    /// <summary>The held ball is easier to meet than it is large.</summary>
    const float TouchArea = 2.6f * PoolTable.Radius;

    bool onTouchToAim,
        isTouchingScreen,
        dragMode,
        touchMoved;

    // On the screen, in degrees and counter-clockwise.
    float targetAngle,
        prevAngle,
        touchAngle;
    Vector2 initialTouchVector,
        cuePositionScreen,
        touchBegan,
        takenFrom;

    /// <summary>While the ball is held, the back key means it, and not the table.</summary>
    ClosedByBackKey? backKey;

    public required CueController cueController { get; init; }

    public required Transform cueBall { get; init; }

    public Signal OnTouchEnded { get; } = new();

    static PoolGameController Controller => PoolGameController.Instance!;

    static GameManager Match => GameManager.Instance;

    /// <summary>Something lies above the table there.</summary>
    public static bool PreventUserInput() => HitTest.Top(Pointer.Position) is not null;

    protected override void WhenCreated() => Object.Components.Add(backKey = new() { Enabled = false, Close = PutBack });

    protected override void LateStep() => backKey!.Enabled = isTouchingScreen && Match.IsBallInHand;

    protected override void Step()
    {
        var phase = Pointer.Phase;
        if (phase == TouchPhase.Ended)
            OnTouchEnded.Raise();
        if (Match.OnPowerDrag)
            return;
        if (onTouchToAim)
        {
            TouchToAim();
            return;
        }
        var point = Pointer.Position;
        if (phase == TouchPhase.Began)
        {
            if (PreventUserInput())
                return;
            dragMode = touchMoved = false;
        }
        else if (phase is TouchPhase.Moved && isTouchingScreen && !touchMoved && Vector2.Distance(point, touchBegan) >= dragDistance)
        {
            (prevAngle, touchMoved) = (0, true);
        }
        if (
            !GameManager.IsMyTurn
            || GameManager.IsInAnimationState
            || Match is { IsAnimating: true } or { IsSpinUIEnabled: true } or { ShouldCallPocket: true }
        )
        {
            isTouchingScreen = false;
            return;
        }
        if (phase == TouchPhase.Began)
            Begin(point);
        else if (phase == TouchPhase.Ended)
            End(point);
        else if (touchMoved && isTouchingScreen)
            Move(point);
    }

    void Begin(Vector2 point)
    {
        (touchBegan, isTouchingScreen) = (point, true);
        if (Match.CanHaveBallInHand && Vector2.Distance(ToTable(point), cueBall.AnchoredPosition) <= TouchArea)
        {
            takenFrom = cueBall.AnchoredPosition;
            Match.BeginBallInHand();
            Controller.TakeBallInHand();
            return;
        }
        cuePositionScreen = Camera.WorldToScreen(cueBall.Position);
        initialTouchVector = cuePositionScreen - point;
        touchAngle = AngleOf(cueController.GetCueDirection());
    }

    void Move(Vector2 point)
    {
        if (Match.IsBallInHand)
        {
            Controller.MoveBallInHand(ToTable(point));
            return;
        }
        var angle = AngleOf(cuePositionScreen - point) - AngleOf(initialTouchVector);
        if (angle == 0)
            return;
        dragMode = true;
        var next = Ease(prevAngle, angle, Time.Delta * DragSpeed);
        Controller.RotateCue(SharedMemory.CueSensitive * ((prevAngle - next) % 360));
        prevAngle = next;
    }

    void End(Vector2 point)
    {
        if (!isTouchingScreen)
            return;
        (isTouchingScreen, touchMoved) = (false, false);
        if (dragMode)
            Controller.SendCueDirection();
        if (Match.IsBallInHand)
        {
            Controller.DropBallFromHand();
        }
        else if (SharedMemory.TouchToAim && !dragMode)
        {
            (targetAngle, prevAngle, onTouchToAim) = (AngleOf(point - cuePositionScreen), touchAngle, true);
        }
    }

    void PutBack()
    {
        (isTouchingScreen, touchMoved) = (false, false);
        Controller.MoveBallInHandInstantly(takenFrom);
        Controller.DropBallFromHand();
    }

    void TouchToAim()
    {
        var next = Ease(prevAngle, targetAngle, Time.Delta * TapSpeed);
        Controller.RotateCue((touchAngle - next) % 360);
        prevAngle = touchAngle = next;
        if (MathF.Abs(Delta(next, targetAngle)) >= Arrived)
            return;
        // Exactly there: half a degree is a ball's width at the far end.
        Controller.RotateCue((next - targetAngle) % 360);
        onTouchToAim = false;
        Controller.SendCueDirection();
    }

    Vector2 ToTable(Vector2 point)
    {
        var place = Transform.ToLocal(Camera.ScreenToWorld(point));
        return new(place.X, place.Y);
    }

    static float AngleOf(Vector2 way) => way.Length() > 1e-5f ? (float.RadiansToDegrees(MathF.Atan2(way.Y, way.X)) + 360) % 360 : 0;

    /// <summary>The shorter way from one angle to another.</summary>
    static float Delta(float from, float to)
    {
        var way = (to - from) % 360;
        return way > 180 ? way - 360
            : way < -180 ? way + 360
            : way;
    }

    static float Ease(float from, float to, float share) => from + Delta(from, to) * Math.Clamp(share, 0, 1);
}
