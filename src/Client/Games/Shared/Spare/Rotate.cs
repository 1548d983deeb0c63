using System.Numerics;

namespace Quorzel;

/// <summary>Spins its object about the upright axis.</summary>
public sealed class Rotate : Component
{
    const float DegreesPerSecond = 100;

    Vector3 angle;

    protected override void WhenStarted() => angle = Rotations.ToEuler(Transform.Rotation);

    protected override void Step()
    {
        angle.Y += DegreesPerSecond * Time.Delta;
        Transform.Rotation = Rotations.FromEuler(angle);
    }
}
