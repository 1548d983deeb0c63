using System.Numerics;

namespace Quorzel.Engine;

public enum ScrollMovement
{
    /// <summary>The content may go anywhere.</summary>
    Free,

    /// <summary>The content can be pulled past its edges and glides back.</summary>
    Elastic,
    Clamped,
}

/// <summary>
/// Moves a content rectangle inside a viewport by drags, the wheel and scroll bars. It glides on unscaled time, so
/// it goes on while the game stands still.
/// </summary>
public partial class ScrollView : Component
{
    [Copied]
    Transform? viewport;

    /// <summary>What moves. Without it the view does nothing.</summary>
    public Transform? Content { get; set; }

    /// <summary>What the content is seen through; the view's own rectangle if none is set.</summary>
    public Transform Viewport
    {
        get => viewport ?? Transform;
        set
        {
            viewport = value;
            Refresh();
        }
    }

    /// <summary>Whether drags and the wheel move the content across.</summary>
    public bool Horizontal { get; set; } = true;

    public bool Vertical { get; set; } = true;

    public ScrollMovement Movement { get; set; } = ScrollMovement.Elastic;

    /// <summary>Seconds that the content takes, roughly, to glide back from past an edge.</summary>
    public float Elasticity { get; set; } = 0.1f;

    /// <summary>The content glides on when it is let go.</summary>
    public bool HasInertia { get; set; } = true;

    /// <summary>The share of the speed that is left after a second of gliding.</summary>
    public float DecelerationRate { get; set; } = 0.135f;

    /// <summary>How far the content moves for each unit of a drag.</summary>
    public float DragFactor { get; set; } = 1;

    /// <summary>How fast the speed follows that of a drag, per second.</summary>
    public float VelocityRate { get; set; } = 10;

    public float WheelSensitivity { get; set; } = 1;

    /// <summary>Moves in the frame's ordinary steps, not in the late ones.</summary>
    public bool StepsEarly { get; set; }

    /// <summary>Raised with the normalised position, once in each frame in which the content or the view moved or changed its size.</summary>
    public UiEvent<Vector2> Moved { get; set; } = [];

    /// <summary>The player takes hold of the content, and lets it go.</summary>
    public UiEvent DragStarted { get; set; } = new();
    public UiEvent DragEnded { get; set; } = new();

    /// <summary>Units per second.</summary>
    public Vector2 Velocity { get; set; }

    /// <summary>Room that stays free above the content, for a note that something is on its way.</summary>
    public float RoomAbove { get; set; }

    public bool IsDragging { get; protected set; }

    /// <summary>0, 0 shows the lower left of the content, 1, 1 its upper right; pulled past an edge it leaves that range.</summary>
    public Vector2 NormalizedPosition
    {
        get => new(NormalizedAlong(Axis.Horizontal), NormalizedAlong(Axis.Vertical));
        set
        {
            SetNormalized(Axis.Horizontal, value.X);
            SetNormalized(Axis.Vertical, value.Y);
        }
    }

    public float HorizontalPosition
    {
        get => NormalizedAlong(Axis.Horizontal);
        set => SetNormalized(Axis.Horizontal, value);
    }

    public float VerticalPosition
    {
        get => NormalizedAlong(Axis.Vertical);
        set => SetNormalized(Axis.Vertical, value);
    }

    /// <summary>The view answers: it is active and has content.</summary>
    protected bool IsInUse => IsActiveAndEnabled && Content is { Object.IsAlive: true };

    protected override void WhenEnabled()
    {
        ListenToBars();
        Refresh();
    }

    protected override void WhenDisabled()
    {
        Layouts.StopObserving(this);
        StopListeningToBars();
        IsDragging = wheelTurned = isLaidOut = false;
        Velocity = Vector2.Zero;
    }

    protected override void Step()
    {
        if (StepsEarly)
            Advance();
    }

    protected override void LateStep()
    {
        if (!StepsEarly)
            Advance();
    }

    void Refresh()
    {
        if (!HasOwner || !IsActiveAndEnabled)
            return;
        Layouts.Observe(this);
        Layouts.Mark(Transform);
    }
}
