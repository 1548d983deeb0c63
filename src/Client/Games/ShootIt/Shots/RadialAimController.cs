using System.Numerics;
using Quorzel.Haptics;
using Quorzel.Interface;

namespace Quorzel.Games.ShootIt;

/// <summary>
/// Aims a puck like a sling: pulled back, it will go the other way, the farther the harder. A second finger, or the
/// arrow keys, correct that: up and down the direction, to the sides the force.
/// </summary>
sealed partial class RadialAimController : Component, IWorldPressHandler
{
    /// <summary>In units of the field: a pull of this length beyond the dead zone gives full force.</summary>
    public const float DragDistanceForMaxPower = 1.75f,
        DeadzoneRadius = 0.5f;

    const float MinPowerToCalculateAimStartDirection = 0.1f,
        LeastPowerChange = 0.001f,
        FeedbackStep = 0.05f,
        SameDirection = 1e-10f;

    Action<Vector2, float>? onControllerReleaseAction,
        onControllerInputUpdate;
    float minPower,
        draggedDistance,
        prevPull,
        lastPower,
        prevPower,
        lastFeedbackPower;
    Vector2 dragStart,
        lastDirection,
        prevDirection;
    bool controllerEnabled,
        isPressed;

    /// <summary>While the puck is aimed, the back key means it, and not the table.</summary>
    ClosedByBackKey? backKey;

    /// <summary>The side to which the player first aimed decides what the correcting finger does.</summary>
    bool? aimsRight;

    public bool Initialized => onControllerReleaseAction is not null;

    /// <summary>Something of the interface lies under the pointer.</summary>
    public static bool PreventUserInput() => HitTest.Top(Pointer.Position) is not null;

    public void InitializeAimController(
        Action<Vector2, float> onControllerReleaseAction,
        float minimumPower,
        Action<Vector2, float> onControllerInputUpdate
    ) =>
        (this.onControllerReleaseAction, minPower, this.onControllerInputUpdate) = (
            onControllerReleaseAction,
            minimumPower,
            onControllerInputUpdate
        );

    public void ToggleController(bool value) => controllerEnabled = value;

    public void OnWorldPress()
    {
        if (!controllerEnabled || !Initialized || PreventUserInput())
            return;
        isPressed = backKey!.Enabled = true;
        Forget();
        ReadPointers();
        (lastPower, prevPower, lastDirection, prevDirection, prevPull, lastFeedbackPower) = (0, 0, default, default, 0, 0);
        dragStart = ToField(mainPointer);
        RadialAimVisualizer.instance?.Initialize(new(Transform.LocalPosition.X, Transform.LocalPosition.Y), minPower);
        onControllerInputUpdate!(default, 0);
    }

    public void OnWorldDrag()
    {
        if (!isPressed || !controllerEnabled)
            return;
        ReadPointers();
        var pull = dragStart - ToField(mainPointer);
        draggedDistance = MathF.Max(0, pull.Length() - DeadzoneRadius);
        var unit = Motion.Unit(new(pull, 0));
        lastDirection = Vector2.Transform(new(unit.X, unit.Y), Matrix3x2.CreateRotation(float.DegreesToRadians(angleOffset)));

        // Pulling farther takes over what the second finger has added.
        var pulled = draggedDistance / DragDistanceForMaxPower;
        if (pulled > prevPull)
            powerOffset = Motion.Towards(new(powerOffset, 0, 0), default, pulled - prevPull).X;
        prevPull = pulled;
        lastPower = Math.Clamp(Math.Clamp(pulled, 0, 1) + powerOffset, 0, 1);
        RadialAimVisualizer.instance?.VisualizeAimAndPower(lastDirection, lastPower);
        if (lastPower > MinPowerToCalculateAimStartDirection)
            aimsRight ??= lastDirection.X > 0;
        GiveFeedback();

        if (Vector2.DistanceSquared(lastDirection, prevDirection) < SameDirection && MathF.Abs(lastPower - prevPower) <= LeastPowerChange)
            return;
        (prevDirection, prevPower) = (lastDirection, lastPower);
        onControllerInputUpdate!(lastDirection, lastPower);
    }

    public void OnWorldRelease()
    {
        if (!isPressed)
            return;
        isPressed = backKey!.Enabled = false;
        if (controllerEnabled)
            onControllerReleaseAction!(lastDirection, lastPower);
        draggedDistance = 0;
        Forget();
        onControllerInputUpdate!(default, 0);
    }

    protected override void WhenCreated() => Object.Components.Add(backKey = new() { Enabled = false, Close = PutBack });

    /// <summary>As if it had hardly been pulled.</summary>
    void PutBack()
    {
        lastPower = 0;
        OnWorldRelease();
    }

    void Forget()
    {
        (angleOffset, powerOffset, aimsRight) = (0, 0, null);
        (previousTouchCount, isAdditive) = (0, false);
    }

    /// <summary>Felt when the force is full.</summary>
    void GiveFeedback()
    {
        if (lastPower < 1 || lastPower <= lastFeedbackPower + FeedbackStep)
        {
            lastFeedbackPower = MathF.Min(lastFeedbackPower, lastPower);
            return;
        }
        lastFeedbackPower = lastPower;
        QuorzelHaptics.Vibrate(TapticFeedbackType.NotificationFeedbackSuccess, forcePlay: true);
    }
}
