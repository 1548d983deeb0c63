namespace Quorzel;

/// <summary>Has the picture beside it pulse while it holds the place of what is still to come.</summary>
public sealed class SkeletonLoading : Component
{
    const float Pale = 0.5f;
    const double Beat = 0.8;

    Tween? currentTween;

    protected override void WhenEnabled() => currentTween = Object.Get<Image>()!.FadeTo(Pale, Beat).Loop(thereAndBack: true);

    protected override void WhenDisabled() => currentTween?.Kill();
}
