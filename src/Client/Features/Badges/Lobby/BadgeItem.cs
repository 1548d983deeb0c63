using Quorzel.Interface;
using SkiaSharp;

namespace Quorzel.Achievements;

/// <summary>The picture of a badge, over which a light may pass: `BadgeItem.Build(150)`.</summary>
sealed class BadgeItem : Component
{
    const double Sweep = 1.2,
        FastSweep = 0.4,
        Swelling = 0.6;
    const float Swollen = 1.1f;

    /// <summary>Of badges that are still to come.</summary>
    public static readonly SKColor Locked = new(116, 116, 124);

    Routine? loop;

    [Copied]
    bool isDisabled;

    public required Image badgeImage { get; init; }
    public required SceneObject placeholder { get; init; }

    public static SceneObject Build(float size)
    {
        var image = new Image
        {
            KeepsProportions = true,
            TakesRays = false,
            Color = SKColors.Transparent,
        };
        var placeholder = new SceneObject("Placeholder")
        {
            Components =
            {
                new RoundedImage
                {
                    Color = Theme.Reef,
                    Radius = Corners.Pill,
                    TakesRays = false,
                },
                new SkeletonLoading(),
            },
        };
        var picture = new SceneObject("Picture") { Components = { image, new Upright() } };
        placeholder.Transform.Fill(size * 0.15f);
        picture.Transform.Fill();
        return new("Badge")
        {
            Transform = { Size = new(size) },
            Components =
            {
                new BadgeItem { badgeImage = image, placeholder = placeholder },
                new LayoutElement
                {
                    MinWidth = 0,
                    PreferredWidth = size,
                    PreferredHeight = size,
                },
            },
            Children = { placeholder, picture },
        };
    }

    public void SetBadgeImage(string? address)
    {
        if (!string.IsNullOrEmpty(address))
            Load(address).Forget();
    }

    public void SetAsDisabled(bool isDisabled)
    {
        this.isDisabled = isDisabled;
        badgeImage.Color =
            badgeImage.Sprite == null ? SKColors.Transparent
            : isDisabled ? Locked
            : SKColors.White;
    }

    public void StartIdleAnimationLoop() => Begin(Idle());

    public void StartHighlightAnimation() => Begin(Highlight());

    /// <summary>Once, a moment after it is shown.</summary>
    public void StartSmallGlowAnimationLoop() => CallLater(StartFastLightSweep, 1);

    public void StartFastLightSweep()
    {
        badgeImage.Material.SetFloat(Material.ShineLocation, 0);
        badgeImage.Material.FloatTo(Material.ShineLocation, 1, FastSweep).Ease(Ease.InOutSine);
    }

    public void DisableAllAnimationLoops()
    {
        loop?.Stop();
        loop = null;
        Tweens.Kill(badgeImage.Material);
        badgeImage.Material.SetFloat(Material.ShineLocation, 0);
        placeholder.Transform.Parent!.LocalScale = new(1);
    }

    async Task Load(string address)
    {
        var sprite = await ImageLoader.LoadSpriteAsync(address);
        if (this == null)
            return;
        placeholder.SetActive(false);
        badgeImage.Sprite = sprite;
        SetAsDisabled(isDisabled);
    }

    void Begin(IEnumerator<Wait> steps)
    {
        loop?.Stop();
        loop = StartRoutine(steps);
    }

    IEnumerator<Wait> Idle()
    {
        yield return Wait.Seconds(0.5);
        while (true)
        {
            yield return StartRoutine(Shine());
            yield return Wait.Seconds(2.3);
        }
    }

    IEnumerator<Wait> Highlight()
    {
        yield return Wait.Seconds(0.4);
        yield return StartRoutine(Shine());
    }

    IEnumerator<Wait> Shine()
    {
        badgeImage.Material.SetFloat(Material.ShineLocation, 0);
        badgeImage.Material.FloatTo(Material.ShineLocation, 1, Sweep).Ease(Ease.InOutSine);
        Transform.ScaleTo(Swollen, Swelling).Ease(Ease.OutSine);
        yield return Wait.Seconds(1.3);
        Transform.ScaleTo(1, Swelling).Ease(Ease.OutSine);
        badgeImage.Material.SetFloat(Material.ShineLocation, 0);
    }
}
