using System.Numerics;

namespace Quorzel;

/// <summary>Turns a card as it is seen, however its stack lies. Angles are in degrees, counter-clockwise.</summary>
public sealed partial class CardRotating : Component
{
    /// <summary>The cosine of half the angle that is too small to see.</summary>
    const float Arrived = 1 - 4e-7f;

    float T = 0.2f;
    bool rotate;

    public Quaternion CurrentAngle { get; private set; } = Quaternion.Identity;

    /// <summary>Cards chosen in advance keep their tilt.</summary>
    /// <param name="t">The share of the remaining turn done in each frame.</param>
    public void RotateCard(float newZ, float t)
    {
        if (Object.Get<CardController>()!.IsPreDrop)
            return;
        T = t;
        TurnTo(newZ);
    }

    public void Rotate(Quaternion targetRotation) => (CurrentAngle, rotate) = (targetRotation, true);

    /// <summary>Tilts a card that the player holds.</summary>
    public void RotateSelectedCard() => TurnTo(-10);

    public void RotateSelectedPreDropCard() => TurnTo(-15);

    public void RotateDeSelectedCard() => TurnTo(0);

    internal void TurnOn()
    {
        if (!rotate)
            return;
        var next = Motion.Blend(Transform.Rotation, CurrentAngle, T);
        rotate = MathF.Abs(Quaternion.Dot(next, CurrentAngle)) < Arrived;
        Transform.Rotation = rotate ? next : CurrentAngle;
    }

    void TurnTo(float angle) => Rotate(Quaternion.CreateFromAxisAngle(Vector3.UnitZ, float.DegreesToRadians(angle)));
}
