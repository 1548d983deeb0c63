/*
 * Draws an aim from a direction and a force handed in by its callers; it reads no input itself.
 * Build makes the tree hidden, Initialize places it and sets the force up to which it idles,
 * ToggleVisualizerVisibility shows or hides it, and VisualizeAimAndPower redraws it for a new aim.
 * SetIdle switches between two looks: arrow and beads with a ring sized by the force, or the bare
 * ring, whose scale Step then animates.
 */
using System.Numerics;
using Quorzel.Haptics;
using SkiaSharp;

namespace Quorzel.Games.ShootIt;

/// <summary>
/// The ring around a puck that is aimed: its size shows the force, an arrow where the puck will go. Without force it
/// only breathes.
/// </summary>
sealed class RadialAimVisualizer : Component
{
    /// <summary>
    /// Factors on the ring's picture, which Build makes 2.5 wide: 0.4 gives 1 across without force,
    /// and 1.5 gives 3.75 at full force.
    /// </summary>
    const float SelectorMinScale = 0.4f,
        SelectorMaxScale = 1.5f,
        SelectorIdleMinScale = 0.45f,
        SelectorIdleMaxScale = 0.75f;

    /// <summary>Up to this force the arrow grows as a whole, and then only longer.</summary>
    const float PointerScaleModePowerThreshold = 0.25f,
        PointerMinLength = 0.7f,
        PointerMaxLength = 2.3f;

    const float PointerFromCentre = 0.56f,
        BeadsFromCentre = 0.62f;

    static readonly PerRun<RadialAimVisualizer?> shared = new(() => null);

    float minPower;

    /// <summary>The player's own. Others are shown to him.</summary>
    [ReturnsAlive]
    public static RadialAimVisualizer? instance => shared.Value.OrNull();

    /// <summary>
    /// Besides leaving instance alone, this silences the vibration in SetIdle, so that another's
    /// aim is not felt.
    /// </summary>
    public bool DoNotAssignAsInstance { get; init; }

    public required SceneObject visualsParent { get; init; }
    public required Transform pointerRotator { get; init; }
    public required Transform selectorShadowTransform { get; init; }
    public required AimArrow pointer { get; init; }
    public required SceneObject beadsObject { get; init; }

    public bool IsShown => visualsParent.ActiveSelf;

    public bool isIdling { get; private set; } = true;

    /// <param name="isShown">It shows somebody else's aim, or a lesson.</param>
    public static SceneObject Build(string name, bool isShown = false)
    {
        var arrow = new AimArrow
        {
            SortingLayer = SortingLayer.InGame,
            SortingOrder = FieldOrder.Aim + 1,
            Color = new SKColor(0xFFF3D593),
        };
        var pointer = new SceneObject("Pointer") { Transform = { LocalPosition = new(PointerFromCentre, 0, 0) }, Components = { arrow } };
        // Half the picture's length, 0.7, is added to the distance: the middle lies at -1.32 and
        // the near end at -0.62, opposite the arrow. Both hang on the rotator, so one angle turns
        // them together.
        var beads = new SceneObject("Beads")
        {
            Transform = { LocalPosition = new(-BeadsFromCentre - 0.7f, 0, 0) },
            Components = { FieldOrder.Picture("aim-beads", new(1.4f, 0.26f), FieldOrder.Aim + 1) },
        };
        var ring = new SceneObject("Ring") { Components = { FieldOrder.Picture("aim-ring", new(2.5f), FieldOrder.Aim) } };
        var rotator = new SceneObject("Rotator") { Children = { pointer, beads } };
        var visuals = new SceneObject("Visuals") { ActiveSelf = false, Children = { ring, rotator } };
        return new(name)
        {
            Components =
            {
                new RadialAimVisualizer
                {
                    DoNotAssignAsInstance = isShown,
                    visualsParent = visuals,
                    pointerRotator = rotator.Transform,
                    selectorShadowTransform = ring.Transform,
                    pointer = arrow,
                    beadsObject = beads,
                },
            },
            Children = { visuals },
        };
    }

    /// <param name="center">Of the puck, in units of the field.</param>
    /// <param name="minPowerToShowIdleState">Up to this force it only breathes.</param>
    public void Initialize(Vector2 center, float minPowerToShowIdleState)
    {
        minPower = minPowerToShowIdleState;
        visualsParent.Transform.LocalPosition = new(center, 0);
    }

    /// <param name="powerValueNormalized">From 0 to 1.</param>
    public void VisualizeAimAndPower(Vector2 powerDirection, float powerValueNormalized)
    {
        SetIdle(powerValueNormalized <= minPower);
        // Force 0.5 gives 0.4 + 1.1 * 0.5 = 0.95. While idle and visible, the next Step replaces
        // this scale.
        selectorShadowTransform.LocalScale = new(SelectorMinScale + (SelectorMaxScale - SelectorMinScale) * powerValueNormalized);
        // Force 0.1 shows the arrow at 0.4 of its size. From 0.25 on it is whole, and the share
        // for its length rises from 0: at force 0.625 it is 0.375 / 0.75 = 0.5.
        var grown = Math.Clamp(powerValueNormalized / PointerScaleModePowerThreshold, 0, 1);
        pointer.Transform.LocalScale = new(grown);
        pointer.Length = Motion.Blend(
            PointerMinLength,
            PointerMaxLength,
            (powerValueNormalized - PointerScaleModePowerThreshold) / (1 - PointerScaleModePowerThreshold)
        );
        // Atan2 gives 0 for a zero direction, so a missing aim simply points along x.
        pointerRotator.Angle = float.RadiansToDegrees(MathF.Atan2(powerDirection.Y, powerDirection.X));
    }

    public void ToggleVisualizerVisibility(bool value, Vector2 aimDirection = default)
    {
        // The reset comes before the switch. On hiding, the visuals are still active, so an aim
        // dropped here can be felt through SetIdle; on showing they are not yet, so nothing is.
        VisualizeAimAndPower(value ? aimDirection : default, 0);
        visualsParent.SetActive(value);
    }

    protected override void WhenCreated()
    {
        if (!DoNotAssignAsInstance)
            shared.Value = this;
        // isIdling is true from the start, so this only turns off the arrow and the beads, without
        // a vibration.
        SetIdle(true);
    }

    protected override void Step()
    {
        if (!isIdling || !visualsParent.ActiveSelf)
            return;
        // Rises from 0 to 0.5 and falls back within each second of game time: 0.25 and 0.75 both
        // give 0.25.
        var t = 0.5f - MathF.Abs((float)(Time.Game % 1) - 0.5f);
        selectorShadowTransform.LocalScale = new(Motion.Blend(SelectorIdleMinScale, SelectorIdleMaxScale, ShootIt.BezierBlend(t)));
    }

    void SetIdle(bool idle)
    {
        // Must be tested before isIdling is overwritten: it is felt only on the change from aiming
        // to idle, and not on each redraw while idle.
        if (idle && !isIdling && visualsParent.ActiveSelf && !DoNotAssignAsInstance)
            QuorzelHaptics.Vibrate(TapticFeedbackType.NotificationFeedbackError, forcePlay: true);
        isIdling = idle;
        pointer.Object.SetActive(!idle);
        beadsObject.SetActive(!idle);
    }
}
