namespace Quorzel.Games.Pool;

/// <summary>A word that slides over the table. While one is to be read, others are left out.</summary>
sealed class PoolBanner : Component
{
    const float Away = 1500;
    const double Slides = 0.35,
        Stays = 1.5;

    bool isPlaying;

    public required Label text { get; init; }

    public void Show(string words)
    {
        if (isPlaying)
            return;
        isPlaying = true;
        text.Text = words;
        Object.SetActive(true);
        Transform.AnchoredPosition = Transform.AnchoredPosition with { X = -Away };
        Tweens
            .Sequence()
            .Append(Transform.AnchoredMoveXTo(0, Slides).Ease(Ease.OutCubic))
            .Interval(Stays)
            .Append(Transform.AnchoredMoveXTo(Away, Slides).Ease(Ease.InCubic))
            .Call(() =>
            {
                isPlaying = false;
                Object.SetActive(false);
            });
    }
}
