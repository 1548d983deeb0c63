/*
 * Starts the whole entrance at once when the component starts. No tween waits for another to end:
 * the order comes only from the delays, all counted from the same moment.
 */
namespace Quorzel.Shared.UI.Popups.Onboarding;

/// <summary>Brings the parts of an onboarding popup in, one after another. Its template leaves the blocks aside and all groups unseen.</summary>
public sealed class GenericOnboardingAnimatedPopup : Component
{
    const float FadeFullOpacity = 1,
        Dimmed = 0.75f;

    public Image? background;
    public Transform? block1,
        block2,
        block3;
    public TransparencyGroup? title,
        block1Cg,
        block2Cg,
        block3Cg,
        wholePopup,
        close;

    protected override void WhenStarted() => Animate();

    void Animate()
    {
        // Done at 0.2, just when the title begins to show.
        background!.FadeTo(Dimmed, 0.2).Ease(Ease.InOutSine);
        Appear(title!, 0.3, after: 0.2);
        Enter(block1!, block1Cg!, after: 0.35);
        Enter(block2!, block2Cg!, after: 0.45);
        Enter(block3!, block3Cg!, after: 0.65);
        Appear(close!, 0.2, after: 0.85);
    }

    static void Enter(Transform block, TransparencyGroup group, double after)
    {
        // Slide and fade share one delay but not one length: block1 is opaque at 0.55 and slides
        // on until 0.85, when the close button begins to appear.
        block.AnchoredMoveXTo(0, 0.5).Ease(Ease.OutExpo).After(after);
        Appear(group, 0.2, after);
    }

    static void Appear(TransparencyGroup group, double seconds, double after) =>
        group.FadeTo(FadeFullOpacity, seconds).Ease(Ease.InOutSine).After(after);
}
