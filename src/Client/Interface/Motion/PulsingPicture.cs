namespace Quorzel;

/// <summary>Has the picture beside it grow pale and full again for as long as it is seen.</summary>
public class PulsingPicture : Component
{
    Tween? currentTween;

    public float Pale { get; init; } = 0.35f;

    /// <summary>From full to pale, in seconds.</summary>
    public double Beat { get; init; } = 0.5;

    protected override void WhenEnabled() => currentTween = Object.Get<Image>()!.FadeTo(Pale, Beat).Loop(thereAndBack: true);

    protected override void WhenDisabled() => currentTween?.Kill();
}
