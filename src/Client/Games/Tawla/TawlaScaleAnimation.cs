using System.Numerics;

namespace Quorzel;

/// <summary>Lets an object grow whenever it is shown.</summary>
sealed class TawlaScaleAnimation : Component
{
    const float Arrived = 0.01f;

    public float transitionSpeed { get; init; } = 10;

    public float scaleTo { get; init; } = 1.5f;

    protected override void WhenEnabled() => Transform.LocalScale = Vector3.Zero;

    protected override void Step()
    {
        var scale = Transform.LocalScale.X;
        if (scale != scaleTo)
            Transform.LocalScale = new(scaleTo - scale < Arrived ? scaleTo : Motion.Blend(scale, scaleTo, Time.Delta * transitionSpeed));
    }
}
