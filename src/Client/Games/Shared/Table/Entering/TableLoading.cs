using Quorzel.Skia;

namespace Quorzel;

/// <summary>A sign that the table is on its way, for connections that take their time.</summary>
sealed class TableLoading : Component
{
    const float Size = 200;
    const double Patience = 0.6,
        FadeTime = 0.3;

    public static SceneObject Build(TableLayout places) =>
        new("Loading")
        {
            Transform = { AnchoredPosition = places.Cloth.Middle, Size = new(Size) },
            Components =
            {
                new Image { TakesRays = false },
                new TransparencyGroup { Alpha = 0 },
                new SkottiePlayer
                {
                    lottieFile = Resources.Load<TextFile>("Animations/Loading"),
                    loop = true,
                    autoPlay = true,
                },
                new TableLoading(),
            },
        };

    protected override void WhenStarted() => Object.Get<TransparencyGroup>()!.FadeTo(1, FadeTime).After(Patience);
}
