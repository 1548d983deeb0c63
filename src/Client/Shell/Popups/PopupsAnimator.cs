/*
 * Moves popups by tweens, chosen by the kind of animation. Opening puts the content at its
 * starting place and lets it travel to rest, while the background around it stays still.
 * Dismissing moves the root with all that is on it, or just its first child for
 * TopDownChildContainer, and then destroys the root. A kind that has no tween for its direction
 * skips the movement.
 */
using Quorzel.Interface;
using Kind = Quorzel.Shared.UI.Popups.Core.PopupAnimation.PopupAnimationTween;

namespace Quorzel.Shared.UI.Popups.Core;

/// <summary>Brings popups in and out.</summary>
static class PopupsAnimator
{
    const float ChildSlides = 0.25f,
        ChildHides = -2000,
        BlurFades = 0.25f;

    public static void AnimateOpen(SceneObject content, PopupAnimation popupAnimation)
    {
        var place = content.Transform;
        switch (popupAnimation.AnimationTween)
        {
            case Kind.BottomUp:
                // On a screen 1000 high it sets out 300 below its place.
                place.AnchoredPosition = new(0, CalculatePopupInitialPosition(0));
                Play(place.AnchoredMoveYTo(0, Theme.Motion.PopupIn).Ease(Ease.OutExpo));
                break;
            case Kind.RightToLeft or Kind.LeftToRight:
                // Starts one own width aside: to the right for RightToLeft, to the left for
                // LeftToRight.
                place.AnchoredPosition = new(popupAnimation.AnimationTween == Kind.RightToLeft ? place.Size.X : -place.Size.X, 0);
                Play(place.AnchoredMoveXTo(0, Theme.Motion.PopupIn).Ease(Ease.OutExpo));
                break;
            case Kind.ScaleUp or Kind.ScaleUpSmoothed:
                // Made small before it is activated, so it is not seen at full size first.
                place.LocalScale = new(Theme.Motion.PopupFrom);
                content.SetActive(true);
                Play(place.ScaleTo(1, Theme.Motion.PopupIn).Ease(Ease.OutBack));
                break;
            case Kind.BottomUpChildContainer when content.Children is [{ Transform: var child }, ..]:
                // Read before the child is moved away, because the tween has to bring it back to
                // this height. Without children the case does not match, and nothing moves.
                var rest = child.AnchoredPosition.Y;
                child.AnchoredPosition = new(0, ChildHides);
                Play(child.AnchoredMoveYTo(rest, ChildSlides).Ease(Ease.InOutCirc));
                break;
            case Kind.None:
                // Shown at once; with no tween, neither OnStart nor OnComplete is called.
                content.SetActive(true);
                break;
        }

        // Hooks the callbacks onto an opening tween. OnPlay is used only when dismissing.
        void Play(Tween tween)
        {
            if (popupAnimation.OnStart is { } start)
                tween.OnStart(start);
            if (popupAnimation.OnComplete is { } complete)
                tween.OnComplete(() => complete(content));
        }
    }

    /// <summary>In the end the popup's objects are destroyed.</summary>
    public static void AnimateDismiss(SceneObject root, PopupAnimation popupAnimation)
    {
        // Comes before the kind is looked at, so it also runs where no tween follows.
        if (popupAnimation.OnStart is { } start)
            Guard.Run(start);
        if (DismissTween(root, popupAnimation.AnimationTween) is not { } tween)
        {
            // Nothing to wait for: the root goes now, without OnPlay or OnComplete.
            root.Destroy();
            return;
        }
        tween.OnPlay(() =>
        {
            root.Get<ScreenBlur>()?.FadeOut(BlurFades);
            popupAnimation.OnPlay?.Invoke();
        });
        // Registered before the destruction, since the callback is handed the root.
        tween.OnComplete(() => popupAnimation.OnComplete?.Invoke(root));
        tween.OnComplete(root.Destroy);
    }

    /// <summary>
    /// Null for kinds that have no way out, and for TopDownChildContainer when the root has no
    /// child. The slides cover the root's own width or height, so one that fills the screen ends
    /// just outside it. ScaleDown takes zero seconds, yet still goes through the tween and its
    /// callbacks.
    /// </summary>
    static Tween? DismissTween(SceneObject root, Kind kind)
    {
        var place = root.Transform;
        var content = root.Children.FirstOrDefault()?.Transform;
        return kind switch
        {
            Kind.TopDown => place.AnchoredMoveYTo(-place.Size.Y, Theme.Motion.PopupSlidesOut).Ease(Ease.InExpo),
            Kind.RightToLeft => place.AnchoredMoveXTo(-place.Size.X, Theme.Motion.PopupSlidesOut).Ease(Ease.InExpo),
            Kind.LeftToRight => place.AnchoredMoveXTo(place.Size.X, Theme.Motion.PopupSlidesOut).Ease(Ease.InExpo),
            Kind.ScaleDown or Kind.ScaleDownSmoothed => place.ScaleTo(0, 0),
            Kind.TopDownChildContainer => content?.AnchoredMoveYTo(ChildHides, ChildSlides).Ease(Ease.InOutCirc),
            _ => null,
        };
    }

    /// <summary>How far below its place a popup sets out; direction 1 is sideways.</summary>
    static float CalculatePopupInitialPosition(int direction) =>
        -0.3f
        * direction switch
        {
            0 => Screen.Size.Y,
            1 => Screen.Size.X,
            _ => 0,
        };
}
