using System.Numerics;

namespace Quorzel.Interface;

/// <summary>Has its object rock to and fro as long as it waits to be pressed.</summary>
sealed class Wobble : Component
{
    bool isOn;

    /// <summary>To either side, in degrees.</summary>
    public required float Angle { get; init; }

    /// <summary>How large it becomes each time.</summary>
    public float Growth { get; init; } = 1;

    /// <summary>From one side to the other.</summary>
    public double Seconds { get; init; } = 0.14;

    public bool IsOn
    {
        get => isOn;
        set
        {
            if (isOn == value)
                return;
            isOn = value;
            Tweens.Kill(Transform);
            Transform.LocalScale = Vector3.One;
            Transform.LocalRotation = Rotations.FromEuler(new(0, 0, value ? -Angle : 0));
            if (!value)
                return;
            Transform.LocalTurnTo(Angle, Seconds).Ease(Ease.Linear).Loop(thereAndBack: true);
            Transform.ScaleTo(Growth, Seconds).Ease(Ease.Linear).Loop(thereAndBack: true);
        }
    }

    protected override void WhenDisabled() => IsOn = false;
}
