namespace Quorzel.Skia;

/// <summary>Comes and goes softly.</summary>
public sealed class LoadingIndicatorLottie : Component
{
    const double Fade = 0.2;

    public bool fadeInOnEnable { get; set; }
    public required Image image { get; init; }

    public void DisableGracefully() => image.FadeTo(0, Fade).OnComplete(() => Object.SetActive(false));

    protected override void WhenEnabled()
    {
        if (!fadeInOnEnable)
            return;
        image.Color = image.Color.WithAlpha(0);
        image.FadeTo(1, Fade);
    }
}
