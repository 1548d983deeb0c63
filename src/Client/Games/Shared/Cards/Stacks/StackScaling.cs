using System.Numerics;

namespace Quorzel;

/// <summary>Grows and shrinks a whole stack.</summary>
public sealed partial class StackScaling : Component
{
    float transitionSpeed = 5;

    /// <summary>The target, whether reached or not.</summary>
    public Vector3 CurrentScale { get; private set; } = Vector3.One;

    /// <param name="transitionSpeed">In units a second, along the diagonal.</param>
    public void SetScale(float newScale, float transitionSpeed) => (CurrentScale, this.transitionSpeed) = (new(newScale), transitionSpeed);

    /// <summary>At once.</summary>
    public void SetScaleOne() => CurrentScale = Transform.LocalScale = Vector3.One;

    protected override void Step() =>
        Transform.LocalScale = Motion.Towards(Transform.LocalScale, CurrentScale, Time.Delta * transitionSpeed);
}
