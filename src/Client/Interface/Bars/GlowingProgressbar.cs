using SkiaSharp;

namespace Quorzel.Interface;

/// <summary>A bar whose filled part glows: `new GlowingBar("Energy")`, then `bar.Component.fillValue = 0.4f`.</summary>
sealed class GlowingBar : KitObject
{
    const float Inset = 4,
        Glows = 14;

    public GlowingBar(string name, float height = 32)
        : base(name)
    {
        var (fill, glow, alpha) = (
            new RoundedImage { Radius = Corners.Pill, TakesRays = false },
            new RoundedImage { Radius = Corners.Pill, TakesRays = false },
            new TransparencyGroup()
        );
        var (filled, light) = (new SceneObject("Fill") { Components = { fill, alpha } }, new SceneObject("Glow") { Components = { glow } });
        light.Transform.Fill();
        filled.Transform.Fill(Inset);
        Component = new()
        {
            slicedFilledProgressImage = fill,
            glowImage = glow,
            fillCanvasGroup = alpha,
        };
        Transform.Size = new(0, height);
        Components.Add(Theme.Pill.Image());
        Components.Add(new LayoutElement { Height = height });
        Components.Add(new ReadingSpace { TurnsTexts = false });
        Components.Add(Component);
        Children.Add(light);
        Children.Add(filled);
        Colour = Theme.Brass;
    }

    public GlowingProgressbar Component { get; }

    public SKColor Colour
    {
        set
        {
            Component.slicedFilledProgressImage.Color = value;
            var glow = Component.glowImage;
            (glow.Color, glow.Shadow) = (value.WithAlpha(glow.Color.Alpha), new(default, Glows, value));
        }
    }
}

/// <summary>Fills the bar. The less there is, the weaker it glows.</summary>
public sealed class GlowingProgressbar : Component
{
    [Copied]
    float value = 1;

    public required RoundedImage slicedFilledProgressImage { get; init; }
    public required RoundedImage glowImage { get; init; }
    public required TransparencyGroup fillCanvasGroup { get; init; }

    /// <summary>From here on it glows in full.</summary>
    public float maxAlphaFillValue { get; init; } = 0.25f;

    public float glowMaxAlphaValue { get; init; } = 0.8f;

    /// <summary>From 0 to 1.</summary>
    public float fillValue
    {
        get => value;
        set
        {
            this.value = Math.Clamp(value, 0, 1);
            Draw();
        }
    }

    public void SetFillAlpha(float value) => fillCanvasGroup.Alpha = Math.Clamp(value, 0, 1);

    protected override void WhenCreated() => Draw();

    void Draw()
    {
        slicedFilledProgressImage.FillAmount = value;
        var place = glowImage.Transform;
        place.AnchorMax = place.AnchorMax with { X = value };
        var alpha = glowMaxAlphaValue * MathF.Min(1, value / maxAlphaFillValue);
        glowImage.Color = glowImage.Color.WithAlpha((byte)(byte.MaxValue * alpha));
    }
}
