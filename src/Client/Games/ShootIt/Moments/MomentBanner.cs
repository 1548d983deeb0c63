using Quorzel.Interface;

namespace Quorzel.Games.ShootIt;

/// <summary>A band with a few words that slides across the screen.</summary>
sealed class MomentBanner : Component
{
    const float Way = 2500,
        Height = 190,
        AboveMiddle = 231,
        Star = 66,
        FromText = 60;
    const double InSeconds = 0.35,
        Stays = 1.25,
        OutSeconds = 0.3,
        ShakeSeconds = 0.5;

    public required Label bannerText { get; init; }

    public static SceneObject Build()
    {
        var text = Theme.Display1.Label(Theme.BrassLight);
        text.Wraps = false;
        static SceneObject Mark() => new Artwork("Marks/star", Star) { Image = { Color = Theme.Brass } };
        return new("Banner")
        {
            ActiveSelf = false,
            Transform = { AnchoredPosition = new(0, AboveMiddle), Size = new(Way, Height) },
            Components =
            {
                new RoundedImage
                {
                    Color = Theme.Night.WithAlpha(232),
                    OutlineColor = Theme.Brass,
                    OutlineWidth = 4,
                    TakesRays = false,
                },
                new HorizontalGroup { Alignment = Alignment.MiddleCenter, Spacing = FromText },
                new MomentBanner { bannerText = text },
            },
            Children = { Mark(), new Words("Text", text), Mark() },
        };
    }

    public void Play(string text, bool shakes)
    {
        Object.SetActive(true);
        bannerText.Text = text;
        Tweens.Kill(Transform);
        Transform.AnchoredPosition = new(-Way, AboveMiddle);
        Transform.AnchoredMoveXTo(0, InSeconds).Ease(Ease.OutCubic);
        if (shakes)
            bannerText.Transform.ShakeScale(ShakeSeconds, 0.18f, vibrato: 14).After(InSeconds);
        Transform.AnchoredMoveXTo(Way, OutSeconds).Ease(Ease.InCubic).After(InSeconds + Stays).OnComplete(() => Object.SetActive(false));
    }
}
