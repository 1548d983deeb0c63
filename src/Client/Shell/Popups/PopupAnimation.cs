namespace Quorzel.Shared.UI.Popups.Core;

/// <summary>How a popup comes or goes. Some kinds serve only one of the two.</summary>
public sealed class PopupAnimation
{
    public enum PopupAnimationTween
    {
        None,
        TopDown,
        BottomUp,
        RightToLeft,
        LeftToRight,
        ScaleUp,
        ScaleUpSmoothed,
        ScaleDown,
        ScaleDownSmoothed,
        TopDownChildContainer,
        BottomUpChildContainer,
    }

    public PopupAnimationTween AnimationTween;
    public Action? OnStart;
    public Action? OnPlay;
    public Action<SceneObject>? OnComplete;

    public PopupAnimation() { }

    public PopupAnimation(PopupAnimationTween tween) => AnimationTween = tween;
}
