using System.Numerics;

namespace Quorzel;

/// <summary>Moves or fades a picture again and again, to draw the eye.</summary>
sealed class PlayerTurnGlowEffect : Component
{
    public Graphic? effectImage;
    public bool runEffectOnEnable,
        runMovingEffect,
        runFadingEffect;
    public Vector2 startPosition,
        endPosition;
    public float startAlpha = 1,
        endAlpha = 1;

    /// <summary>Seconds of a round, before the first one, and between two.</summary>
    public float animationTime = 1,
        startDealy,
        startEndDelay;
    public Ease animationEase = Ease.InOutSine;

    float _startDealy;
    bool canAnimate;
    Routine? animationCo;

    public void StartGlowEffect()
    {
        canAnimate = true;
        animationCo?.Stop();
        animationCo = StartRoutine(DoAnimation());
    }

    public IEnumerator<Wait> DoAnimation()
    {
        const float toStart = 0.1f;
        while (canAnimate)
        {
            if (runMovingEffect)
                effectImage!.Transform.AnchoredPosition = startPosition;
            if (runFadingEffect)
                effectImage!.FadeTo(startAlpha, toStart);
            yield return Wait.Seconds(_startDealy);
            _startDealy = startEndDelay;
            if (runMovingEffect)
                effectImage!.Transform.AnchoredMoveTo(endPosition, animationTime).Ease(animationEase);
            if (runFadingEffect)
            {
                Tweens
                    .Sequence()
                    .Append(effectImage!.FadeTo(endAlpha, animationTime / 2).Ease(animationEase))
                    .Append(effectImage!.FadeTo(startAlpha, animationTime / 2).Ease(animationEase));
            }
            yield return Wait.Seconds(animationTime + startEndDelay);
        }
    }

    protected override void WhenEnabled()
    {
        _startDealy = startDealy;
        if (runEffectOnEnable)
            StartGlowEffect();
    }

    protected override void WhenDisabled()
    {
        canAnimate = false;
        animationCo?.Stop();
        if (effectImage == null)
            return;
        Tweens.Kill(effectImage);
        Tweens.Kill(effectImage.Transform);
        if (runMovingEffect)
            effectImage.Transform.AnchoredPosition = startPosition;
        if (runFadingEffect)
            effectImage.Color = effectImage.Color.WithAlpha((byte)(startAlpha * 255));
    }
}
