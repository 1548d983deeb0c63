using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel;

/// <summary>Presents a screen that has just opened: what it offers comes in from the side, and then each picture wakes up with a sound.</summary>
public abstract partial class ScreenOpening : GenericPopupRenderer
{
    const float Pulse = 1.12f;
    const double PulseTime = 0.2,
        PulseRest = 0.08,
        BetweenBlocks = 0.1;

    static readonly double[] delays = [0, 0.683, 0.633];

    public required TransparencyGroup title { get; init; }
    public required TransparencyGroup continueBtnCg { get; init; }
    public required QuorzelGenericButton continueButton { get; init; }
    public required IReadOnlyList<SceneObject> blocks { get; init; }

    NavBarButton? tab;

    /// <summary>Of the popup.</summary>
    protected abstract string Id { get; }

    /// <summary>The screen that it presents.</summary>
    protected abstract string Screen { get; }

    protected abstract string Sound { get; }

    /// <summary>Heard before the first picture moves.</summary>
    protected virtual string? FirstSound => null;

    public void Close() => PopupsScheduler.Dismiss(Id);

    protected override void WhenStarted()
    {
        continueButton.OnClick(Close);
        tab = NavBarController.Instance.OrNull()?.FindButton(Screen);
        tab.OrNull()?.ApplyLightboxSortingLayer();
        Play(Sound);
        Play("pillars_entering");
        title.FadeTo(1, 0.3).Ease(Ease.InOutSine).After(0.2);
        for (var i = 0; i < blocks.Count; i++)
        {
            var after = 0.65 + BetweenBlocks * i;
            blocks[i].Transform.AnchoredMoveXTo(0, 0.5).Ease(Ease.OutExpo).After(after);
            blocks[i].Get<TransparencyGroup>()!.FadeTo(1, 0.2).Ease(Ease.InOutSine).After(after);
        }
        continueBtnCg.FadeTo(1, 0.2).Ease(Ease.InOutSine).After(1.35);
        StartRoutine(WakeUp());
    }

    protected override void WhenDestroyed() => tab.OrNull()?.RestoreOriginalSortingLayer();

    IEnumerator<Wait> WakeUp()
    {
        yield return Wait.Seconds(1.35);
        if (FirstSound is { } sound)
            Play(sound);
        for (var i = 0; i < blocks.Count; i++)
        {
            yield return Wait.Seconds(delays[i]);
            Play($"artwork_activation_{i + 1}");
            var picture = blocks[i].FindDeepChild("Picture")!.Transform;
            Tweens
                .Sequence()
                .Append(picture.ScaleTo(Pulse, PulseTime).Ease(Ease.InOutSine))
                .Insert(PulseTime + PulseRest, picture.ScaleTo(1, PulseTime).Ease(Ease.InOutSine));
        }
    }

    static void Play(string sound) => SoundManager.PlaySound("Onboarding/" + sound, sourceType: SoundManager.SourceType.UI);
}
