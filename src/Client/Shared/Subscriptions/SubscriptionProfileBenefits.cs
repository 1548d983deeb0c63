namespace Quorzel.Store.Subscriptions;

/// <summary>The cover that a tier brings: three layers that sway by different widths, as if one looked into it.</summary>
sealed class SubscriptionProfileBenefits : Component
{
    /// <summary>Width divided by height.</summary>
    public const float Ratio = 2.7f;

    const double SwayTime = 9;

    static readonly (string Name, float Sway)[] layers = [("sky", 4), ("far", 8), ("near", 14)];

    public required SceneObject[] Layers { get; init; }

    /// <returns>None for a tier without a cover of its own.</returns>
    public static SceneObject? Build(string? tier)
    {
        if (tier is null || Resources.Load<Sprite>($"Subscriptions/{tier}-{layers[0].Name}") is null)
            return null;
        SceneObject[] pictures =
        [
            .. layers.Select(layer => new SceneObject(layer.Name)
            {
                Components =
                {
                    new Image { Sprite = Resources.Load<Sprite>($"Subscriptions/{tier}-{layer.Name}"), TakesRays = false },
                    new AspectFitter { Mode = AspectMode.CoverParent, Ratio = Ratio },
                },
                Transform = { LocalScale = new(1.03f) },
            }),
        ];
        var cover = new SceneObject("TierCover") { Components = { new SubscriptionProfileBenefits { Layers = pictures } } };
        foreach (var picture in pictures)
            cover.Children.Add(picture);
        cover.Transform.Fill();
        return cover;
    }

    protected override void WhenEnabled()
    {
        foreach (var (layer, (_, sway)) in Layers.Zip(layers))
            Sway(layer.Transform, sway);
    }

    protected override void WhenDisabled()
    {
        foreach (var layer in Layers)
            Tweens.Kill(layer.Transform);
    }

    void Sway(Transform layer, float to) =>
        layer
            .AnchoredMoveXTo(to, SwayTime / 2)
            .Ease(Ease.InOutSine)
            .OnComplete(() =>
            {
                if (this != null && IsActiveAndEnabled)
                    Sway(layer, -to);
            });
}
