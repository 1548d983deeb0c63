using SkiaSharp;

namespace Quorzel;

/// <summary>Fades a picture out and in, again and again, while it is enabled.</summary>
public sealed class GlowingEffect : Component
{
    Tween? glowTween;

    public required SKColor glowColor { get; init; }

    public double duration { get; init; } = 0.5;

    public Ease ease { get; init; } = Ease.InOutSine;

    protected override void WhenEnabled()
    {
        var picture = Object.Get<Graphic>()!;
        picture.Color = glowColor;
        glowTween = picture.FadeTo(0, duration).Ease(ease).Loop(thereAndBack: true);
    }

    protected override void WhenDisabled() => glowTween?.Kill();
}
