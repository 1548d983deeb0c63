using System.Numerics;
using Quorzel.Interface;

namespace Quorzel.Games.Pool;

/// <summary>Pulled down and let go, it shoots. Its place is counted from its upper edge.</summary>
sealed class PowerBarController : AbstractShootingController
{
    /// <summary>A shorter pull is none, and neither is a weaker shot.</summary>
    const float DeadZone = 50,
        LeastPower = 0.02f;

    const float Rest = -13,
        Faint = 0.2f;

    /// <summary>While the cue is pulled, the back key means it, and not the table.</summary>
    ClosedByBackKey? backKey;

    float power;
    Vector2 initialTouchPosition;

    /// <summary>Slides along the bar.</summary>
    public required Transform cueRectTransform { get; init; }

    /// <summary>The way of the hardest shot.</summary>
    public required float Travel { get; init; }

    public required Image powerBarImage { get; init; }

    public Signal<float> OnPowerChanged { get; } = new();

    static PoolGameController Controller => PoolGameController.Instance!;

    public void ResetCuePosition()
    {
        power = 0;
        Tweens.Kill(cueRectTransform);
        cueRectTransform.AnchoredMoveYTo(Rest, 0.1);
        powerBarImage.FadeTo(Faint, 0.2);
    }

    public override void OnPointerDown(PointerEvent pointer)
    {
        if (IsDisabled())
            return;
        GameManager.Instance.OnPowerDrag = backKey!.Enabled = true;
        initialTouchPosition = Local(pointer);
        if (SharedMemory.TouchToShoot)
            Pull(initialTouchPosition.Y, fromTop: true);
    }

    public override void OnDrag(PointerEvent pointer)
    {
        if (IsDisabled() || !GameManager.Instance.OnPowerDrag)
            return;
        if (SharedMemory.TouchToShoot)
            initialTouchPosition = Vector2.Zero;
        Pull(Local(pointer).Y, SharedMemory.TouchToShoot);
    }

    public override void OnPointerUp(PointerEvent pointer)
    {
        if (!GameManager.Instance.OnPowerDrag)
            return;
        GameManager.Instance.OnPowerDrag = backKey!.Enabled = false;
        var shot = power;
        if (cueRectTransform.AnchoredPosition.Y == Rest && !IsDisabled())
            ShowTheWay();
        else
            ResetCuePosition();
        if (!IsDisabled() && shot > LeastPower && !RaycastInputController.IsBehindPopup())
            Controller.Shoot(shot);
        else
            Controller.PowerBarDragged(0);
    }

    protected override void WhenCreated() => Object.Components.Add(backKey = new() { Enabled = false, Close = PutBack });

    void PutBack()
    {
        GameManager.Instance.OnPowerDrag = backKey!.Enabled = false;
        ResetCuePosition();
        Controller.PowerBarDragged(0);
    }

    /// <summary>For whoever presses without pulling.</summary>
    void ShowTheWay()
    {
        Tweens.Kill(cueRectTransform);
        Tweens
            .Sequence()
            .Append(cueRectTransform.AnchoredMoveYTo(Rest - 60, 0.2).Ease(Ease.OutQuad))
            .Append(cueRectTransform.AnchoredMoveYTo(Rest, 0.25).Ease(Ease.OutBack));
    }

    Vector2 Local(PointerEvent pointer)
    {
        var place = Transform.ToLocal(Camera.ScreenToWorld(pointer.Position));
        return new(place.X, place.Y);
    }

    void Pull(float y, bool fromTop)
    {
        var start = MathF.Abs(initialTouchPosition.Y);
        if (y > start)
            return;
        var way = Math.Clamp(MathF.Abs(y) - (fromTop ? 0 : start), 0, Travel);
        power = Math.Clamp((way - DeadZone) / (Travel - DeadZone), 0, 1);
        Controller.PowerBarDragged(power);
        Tweens.Kill(cueRectTransform);
        Tweens.Kill(powerBarImage);
        cueRectTransform.AnchoredPosition = cueRectTransform.AnchoredPosition with { Y = Rest - way / 2 };
        powerBarImage.Color = powerBarImage.Color.WithAlpha((byte)(255 * Math.Clamp(power + Faint, Faint, 1)));
        OnPowerChanged.Raise(power);
    }
}
