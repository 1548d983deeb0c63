/*
 * Builds a tier's profile cover from three pictures and sways them sideways while it is enabled.
 * Build loads the pictures, gives them to the component and hangs them under the cover; Step then
 * moves them along one shared sine wave. Pictures and widths keep the same order, so that one
 * index serves both.
 */
using Quorzel.Interface;

namespace Quorzel.Store.Subscriptions;

/// <summary>The cover that a tier brings: three layers that sway by different widths, as if one looked into it.</summary>
sealed class SubscriptionProfileBenefits : Component
{
    /// <summary>Width divided by height.</summary>
    public const float Ratio = 2.7f;

    const double SwayTime = 9;

    static readonly (string Name, float Sway)[] layers = [("sky", 4), ("far", 8), ("near", 14)];

    double enabledAt;

    public required SceneObject[] Layers { get; init; }

    /// <returns>None for a tier without a cover of its own.</returns>
    public static SceneObject? Build(string? tier)
    {
        // The first layer stands for the whole set: without its picture the tier counts as having
        // no cover.
        if (tier is null || Resources.Load<Sprite>($"Subscriptions/{tier}-{layers[0].Name}") is null)
            return null;
        SceneObject[] pictures =
        [
            .. layers.Select(layer => new SceneObject(layer.Name)
            {
                Components =
                {
                    new Image
                    {
                        Sprite = Resources.Load<Sprite>($"Subscriptions/{tier}-{layer.Name}"),
                        TakesRays = false,
                        Drifts = true,
                    },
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

    /// <summary>
    /// The wave is counted from here, so the layers set out from the middle.
    /// </summary>
    protected override void WhenEnabled() => enabledAt = Time.Unscaled;

    protected override void Step()
    {
        if (!Drift.IsDue)
            return;
        // A full sway takes 9 seconds. After 2.25 the sine is 1, with the sky at 4 and the near
        // layer at 14.
        var share = (float)Math.Sin(Math.Tau * (Time.Unscaled - enabledAt) / SwayTime);
        for (var i = 0; i < layers.Length; i++)
            Layers[i].Transform.AnchoredPosition = new(share * layers[i].Sway, 0);
    }
}
