using Quorzel.Interface;
using Quorzel.Utilities;

namespace Quorzel;

/// <summary>Colours the picture beside it with a gradient, which may turn slowly.</summary>
public class GradientImage : Component
{
    public enum GradientType
    {
        /// <summary>Two colours.</summary>
        Simple,
        Advanced,
    }

    public GradientType gradientType;
    public bool animated,
        autoPlayAnimation;

    /// <summary>Degrees per second.</summary>
    public float animationSpeed = 100;

    protected bool playAnimation { get; private set; }

    protected Gradient? gradient
    {
        get => Picture.Gradient;
        set => Picture.Gradient = value;
    }

    public void SetGradient(GradientUtils.GradientHex colors)
    {
        var angle = gradient?.Angle ?? 0;
        gradient =
            gradientType == GradientType.Simple
                ? new(Colors.Parse(colors.hexColors[0]), Colors.Parse(colors.hexColors[1]), angle)
                : GradientUtils.SetGradientColors(colors.hexColors, colors.blendLocations) with
                {
                    Angle = angle,
                };
    }

    public void SetAnimationState(bool state) => playAnimation = state;

    public void StopAnimation() => playAnimation = false;

    /// <summary>One step of the turn.</summary>
    public virtual void PlayAnimation()
    {
        if (gradient is { } shown)
            gradient = shown with { Angle = (shown.Angle + Drift.Seconds * animationSpeed) % 360 };
    }

    protected override void WhenStarted() => playAnimation = autoPlayAnimation;

    protected override void Step()
    {
        if (animated && playAnimation && Drift.IsDue)
            PlayAnimation();
    }

    RoundedImage Picture => Object.Get<RoundedImage>()!;
}
