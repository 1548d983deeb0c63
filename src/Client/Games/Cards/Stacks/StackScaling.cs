using System.Numerics;

namespace Quorzel;

/// <summary>Grows and shrinks a whole stack.</summary>
public sealed partial class StackScaling : Component
{
    /// <summary>The target, whether reached or not.</summary>
    public Vector3 CurrentScale { get; private set; } = Vector3.One;

    /// <param name="transitionSpeed">In units a second, along the diagonal.</param>
    public void SetScale(float newScale, float transitionSpeed) => NotYet.Say("Scaling stacks");

    /// <summary>At once.</summary>
    public void SetScaleOne() => CurrentScale = Transform.LocalScale = Vector3.One;
}
