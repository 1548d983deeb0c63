using System.Numerics;

namespace Quorzel;

/// <summary>What lies below is measured in units of the world, as cards are, and not in those of the canvas above.</summary>
public sealed class WorldSpace : Component
{
    int seen = -1;

    protected override void WhenEnabled() => Fit();

    protected override void LateStep() => Fit();

    void Fit()
    {
        if (Transform.Parent is not { } parent || parent.Version == seen)
            return;
        seen = parent.Version;
        var scale = Vector3.Abs(parent.LossyScale);
        if (scale is { X: > 0, Y: > 0, Z: > 0 })
            Transform.LocalScale = Vector3.One / scale;
    }
}
