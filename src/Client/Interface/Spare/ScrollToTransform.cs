/*
 * Moves the scroll content so that a target comes into view, and can move it back after a hold.
 * ScrollToTarget starts a tagged routine, which ends early if IsTargetVisible finds the whole
 * target in view. Otherwise it waits for the optional delay, works out a destination within the
 * content's limits and leaves the movement to a tween sequence.
 */
namespace Quorzel;

/// <summary>Scrolls to something that lies out of view, and back to the top after a while.</summary>
public sealed class ScrollToTransform : Component
{
    const string Tag = "scrollToTransform";

    public ScrollView? scrollRect;
    public Transform? scrollContent;
    public Transform? target;
    public bool useInitialDelay = true;
    public float initialDelayDuration = 1;
    public float transitionToDuration = 1;
    public Ease toTargetEase = Ease.InOutCirc;
    public float holdDuration = 1;
    public bool useReturnFromTarget = true;
    public float transitionFromDuration = 1;
    public Ease fromTargetEase = Ease.OutCirc;

    public bool IsTargetVisible
    {
        get
        {
            var (top, bottom) = (Scrolled, Scrolled + ViewHeight);
            var place = -target!.LocalPosition.Y;
            // Both edges must lie in view: scrolled by 100 with a view of 400, the range is 100 to
            // 500, so a target at 450 that is 100 high ends at 550 and does not count as visible.
            return top <= place && place <= bottom && top <= place + target.SizeDelta.Y && place + target.SizeDelta.Y <= bottom;
        }
    }

    float Scrolled => scrollContent!.AnchoredPosition.Y;

    float ViewHeight => scrollRect!.Viewport.Size.Y;

    public void ScrollToTarget() => Routines.Start(Scroll(), Tag);

    /// <summary>For developers: the heights of all that lies below an object.</summary>
    public static void LogChildSize(SceneObject parent) =>
        Log.Info(
            string.Join(
                '\n',
                parent
                    .Children.Select(child =>
                        FormattableString.Invariant($"{child.Name} {child.Transform.Size.Y} {(child.IsActive ? "enabled" : "disabled")}")
                    )
                    .Prepend("Content child heights")
            )
        );

    protected override void WhenDestroyed() => Routines.Stop(Tag);

    IEnumerator<Wait> Scroll()
    {
        yield return Wait.NextFrame;
        var padding = scrollContent!.Object.Get<VerticalGroup>()?.Padding ?? default;
        if (IsTargetVisible)
        {
            Log.Info("not scrolling to target as it is visible");
            yield break;
        }
        if (useInitialDelay)
            yield return Wait.Seconds(initialDelayDuration);
        var place = -target!.AnchoredPosition.Y;
        // Kept between the top padding and the lowest useful offset: content of 1000, a view of
        // 400 and a bottom padding of 20 allow 580, so a target at 700 scrolls to 580.
        var destination = padding.Top > place ? padding.Top : MathF.Min(scrollContent.SizeDelta.Y - ViewHeight - padding.Bottom, place);
        var motion = Tweens.Sequence().Append(scrollContent.AnchoredMoveYTo(destination, transitionToDuration).Ease(toTargetEase));
        // The way back ends at the top padding, not at the offset where the scroll began.
        if (useReturnFromTarget)
            motion.Interval(holdDuration).Append(scrollContent.AnchoredMoveYTo(padding.Top, transitionFromDuration).Ease(fromTargetEase));
    }
}
