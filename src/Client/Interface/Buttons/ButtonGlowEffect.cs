using System.Numerics;

namespace Quorzel;

/// <summary>Light that slides over a button again and again.</summary>
public sealed class ButtonGlowEffect : Component
{
    const double FadeInTime = 0.1;

    public bool runEffectOnEnable,
        runMovingEffect,
        runFadingEffect;
    public Vector3 startPosition,
        endPosition;

    /// <summary>At rest, and in the middle of a sweep.</summary>
    public float startAlpha,
        endAlpha;
    public float animationTime,
        startEndDelay;
    public Ease animationEase;
    public Image? effectImage;

    Routine? animationCo;

    public void StartGlowEffect()
    {
        animationCo?.Stop();
        animationCo = StartRoutine(Glow());
    }

    protected override void WhenEnabled()
    {
        if (runEffectOnEnable)
            StartGlowEffect();
    }

    protected override void WhenDisabled()
    {
        animationCo?.Stop();
        if (effectImage == null)
            return;
        Tweens.Kill(effectImage);
        Tweens.Kill(effectImage.Transform);
        effectImage.Transform.LocalPosition = startPosition;
    }

    IEnumerator<Wait> Glow()
    {
        while (true)
        {
            if (runMovingEffect)
                effectImage!.Transform.LocalPosition = startPosition;
            if (runFadingEffect)
                effectImage!.FadeTo(startAlpha, FadeInTime);
            yield return Wait.Seconds(startEndDelay);
            if (runMovingEffect)
                effectImage!.Transform.LocalMoveTo(endPosition, animationTime).Ease(animationEase);
            if (runFadingEffect)
                effectImage!
                    .FadeTo(endAlpha, animationTime / 2)
                    .Ease(animationEase)
                    .OnComplete(() => effectImage!.FadeTo(startAlpha, animationTime / 2).Ease(animationEase));
            yield return Wait.Seconds(animationTime + startEndDelay);
        }
    }
}
