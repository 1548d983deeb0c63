namespace Quorzel;

/// <summary>Fades something in, or out, whenever it is shown.</summary>
public sealed class FadeContentOnEnable : Component
{
    public float endValue = 1,
        duration = 0.2f,
        delay;

    /// <summary>Faded besides what is on the same object: a group there, or else a picture.</summary>
    public TransparencyGroup? canvasGroup;

    protected override void WhenEnabled()
    {
        if (canvasGroup != null)
            Play(canvasGroup.FadeTo(endValue, duration));
        if (Object.Get<TransparencyGroup>() is { } own)
        {
            if (own != canvasGroup)
                Play(own.FadeTo(endValue, duration));
            canvasGroup = own;
        }
        else if (Object.Get<Image>() is { } image)
            Play(image.FadeTo(endValue, duration));
    }

    void Play(Tween fade) => fade.Ease(Ease.OutExpo).After(delay);
}
