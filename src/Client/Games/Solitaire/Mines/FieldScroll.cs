using System.Numerics;

namespace Quorzel;

/// <summary>Moves a field of mines up and down that is higher than its frame: by dragging it, by the wheel, or by a button.</summary>
public sealed class FieldScroll : Component
{
    const float Slowing = 0.9f,
        SlowEnough = 8,
        LeastMove = 12,
        WheelStep = 120,
        Turn = 0.2f,
        ShowTime = 0.75f;

    float grabbedAt,
        speed;
    bool isGrabbed;

    /// <summary>How far the field reaches beyond its frame.</summary>
    float Excess => MathF.Max(0, Transform.Size.Y * Transform.LocalScale.Y - Frame.Size.Y);

    Transform Frame => Transform.Parent!;

    public bool CanScroll => Excess > 1;

    /// <summary>Since the press that is going on: what was pressed is not meant then.</summary>
    public bool IsMoving { get; private set; }

    /// <summary>0 where the first line is seen, 1 at the last.</summary>
    public float Value => CanScroll ? Math.Clamp((Transform.LocalPosition.Y + Excess / 2) / Excess, 0, 1) : 0;

    public bool IsInSight(Vector3 place)
    {
        var (x, y) = (Frame.ToLocal(place).X, Frame.ToLocal(place).Y);
        return MathF.Abs(x) <= Frame.Size.X / 2 && MathF.Abs(y) <= Frame.Size.Y / 2;
    }

    public void Begin() => Place(-Excess / 2);

    /// <summary>Goes to the other end.</summary>
    public void TurnOver() => GoTo(Value > 0.5f ? 0 : 1, Turn);

    /// <param name="part">How far down in the field it lies, from 0 to 1.</param>
    public void Show(float part)
    {
        if (CanScroll)
            GoTo(Math.Clamp((part * (Excess + Frame.Size.Y) - Frame.Size.Y / 2) / Excess, 0, 1), ShowTime);
    }

    protected override void Step()
    {
        if (!CanScroll)
            return;
        var pointed = Frame.ToLocal(Pointer.WorldPosition).Y;
        if (Pointer.WentDown)
            (isGrabbed, IsMoving, grabbedAt, speed) = (
                IsInSight(Pointer.WorldPosition) && RaycastInputController.CanRaycast(""),
                false,
                pointed,
                0
            );
        else if (isGrabbed && (IsMoving || MathF.Abs(pointed - grabbedAt) > LeastMove))
        {
            IsMoving = true;
            speed = pointed - grabbedAt;
            Place(Transform.LocalPosition.Y + speed);
            grabbedAt = pointed;
        }
        if (!Pointer.IsHeld)
            isGrabbed = false;
        if (Pointer.Scroll.Y != 0 && !isGrabbed)
        {
            speed = 0;
            Place(Transform.LocalPosition.Y - Pointer.Scroll.Y * WheelStep);
        }
        if (isGrabbed || MathF.Abs(speed) < SlowEnough / 10)
            return;
        speed *= Slowing;
        Place(Transform.LocalPosition.Y + speed);
    }

    protected override void LateStep()
    {
        if (!Pointer.IsHeld)
            IsMoving = false;
    }

    void GoTo(float value, float seconds) =>
        Tweens
            .To(
                this,
                static scroll => scroll.Transform.LocalPosition.Y,
                static (scroll, place) => scroll.Place(place),
                (value - 0.5f) * Excess,
                seconds
            )
            .Ease(Ease.InOutQuad);

    void Place(float y) => Transform.LocalPosition = new(0, Math.Clamp(y, -Excess / 2, Excess / 2), 0);
}

/// <summary>Leads to the other end of a high field, and says which.</summary>
sealed class FieldScrollButton : Component
{
    public required FieldScroll Scroll { get; init; }

    /// <summary>Holds the button, which is hidden while nothing can be moved.</summary>
    public required Interface.GenericButton Button { get; init; }

    bool? leadsDown;

    protected override void Step()
    {
        Button.Object.SetActive(Scroll.CanScroll);
        if (!Scroll.CanScroll || leadsDown == Scroll.Value < 0.5f)
            return;
        leadsDown = Scroll.Value < 0.5f;
        Button.Icon = leadsDown.Value ? "arrow-down" : "arrow-up";
        Button.Component.SetText(I18n.T(leadsDown.Value ? "games.minesweeper.scroll_down" : "games.minesweeper.scroll_up"));
    }
}
