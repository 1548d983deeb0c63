using Quorzel.Interface;

namespace Quorzel.Store.Subscriptions;

/// <summary>A subscription at a glance, in the colours of its tier.</summary>
sealed class SubscriptionBanner : PressableObject
{
    const float BannerHeight = 148,
        IconSize = 116;

    static readonly float[] alphas = [0.7f, 0.2f];

    readonly Image icon = new()
    {
        KeepsProportions = true,
        TakesRays = false,
        Color = SkiaSharp.SKColors.Transparent,
    };
    readonly Label title = Theme.Title2.Label(Theme.Ivory);

    /// <param name="side">What stands at the end of it.</param>
    public SubscriptionBanner(string name, params ReadOnlySpan<SceneObject> side)
        : base(name, Theme.Panel with { Rim = Theme.Brass, RimWidth = Theme.Hairline }, BannerHeight)
    {
        Radius = Theme.Radius.Panel;
        (title.Wraps, title.LargestSize, title.SmallestSize) = (false, Theme.Title2.Size, Theme.Body2.Size);
        Components.Add(
            new HorizontalGroup
            {
                Padding = new(Theme.Space.Inside, 0),
                Spacing = Theme.Space.Inside,
                Alignment = Alignment.MiddleCenter,
            }
        );
        Components.Add(new ReadingOrder());
        Children.Add(new Artwork("Icon", icon, IconSize));
        Children.Add(
            new Words("Title", title)
            {
                Components =
                {
                    new LayoutElement
                    {
                        PreferredWidth = 0,
                        FlexibleWidth = 1,
                        PreferredHeight = IconSize / 2,
                    },
                },
            }
        );
        foreach (var part in side)
            Children.Add(part);
    }

    /// <summary>Without a tier it stays as it is.</summary>
    public void Show(Subscription? tier, string? text = null)
    {
        if (tier is null)
            return;
        ImageLoader.LoadSpriteToTarget(tier.image, icon);
        title.Text = text ?? RunTimeTextFixer.Fix(tier.translated_tier ?? "");
        if (
            tier.banner_gradient is { Length: >= 2 } colors
            && DesignConsts.GetGradientColorWithAlpha(colors, alphas) is [var first, var second, ..]
        )
            Surface = Surface with { Top = first, Bottom = second };
    }
}
