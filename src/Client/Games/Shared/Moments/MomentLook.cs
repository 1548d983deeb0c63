using SkiaSharp;

namespace Quorzel.Games.SpecialMoments;

/// <summary>What all effects of one moment have in common.</summary>
/// <param name="Name">Stands in the addresses of its effects, and in the path of its sound.</param>
/// <param name="Picture">What flies.</param>
/// <param name="Light">What the rest glows in.</param>
/// <param name="Gravity">How it falls, in its own widths.</param>
sealed record MomentLook(string Name, string Picture, SKColor Light, float Gravity, params SKColor[] Colours)
{
    public static IReadOnlyList<MomentLook> All { get; } =
    [
        new("sparks", "spark", new(0xFF, 0xC2, 0x4A), 0, new(0xFF, 0xF2, 0xC8), new(0xF0, 0xB8, 0x44)),
        new("sand", "glow", new(0xE8, 0xC4, 0x86), -0.4f, new(0xF3, 0xDC, 0xAE, 150), new(0xC9, 0x97, 0x52, 130)),
        new("roses", "petal", new(0xFF, 0x8F, 0xB0), 2.2f, new(0xFF, 0xB3, 0xC8), new(0xD8, 0x3A, 0x66)),
        new("fireworks", "star", new(0x8F, 0xB8, 0xFF), 3, new(0x9F, 0xE8, 0xFF), new(0xFF, 0xE0, 0x7A), new(0xFF, 0x7A, 0xC4)),
    ];

    /// <summary>Particles, all measured by one width.</summary>
    /// <param name="width">Of a card, or of whatever the effect plays on.</param>
    /// <param name="speed">In such widths.</param>
    /// <param name="size">As the speed.</param>
    public ParticleEmitter Particles(
        float width,
        FloatRange speed,
        FloatRange size,
        FloatRange lifetime,
        int burst = 0,
        float rate = 0,
        float duration = 0,
        System.Numerics.Vector2 area = default
    ) =>
        new()
        {
            Sprite = Resources.Load<Sprite>("SpecialMoments/" + Picture),
            PlayWhenEnabled = false,
            Burst = burst,
            Rate = rate,
            Duration = duration,
            Area = area * width,
            Lifetime = lifetime,
            Speed = new(speed.Low * width, speed.High * width),
            Size = new(size.Low * width, size.High * width),
            SizeOverLife = [0.3f, 1, 0.7f],
            Gravity = Gravity * width,
            ColorOverLife = [.. Colours, Colours[^1].WithAlpha(0)],
            Turn = new(0, 360),
            Spin = new(-180, 180),
        };

    /// <summary>One flash that grows and goes.</summary>
    public ParticleEmitter Flash(float width, float lifetime) =>
        new()
        {
            Sprite = Resources.Load<Sprite>("SpecialMoments/glow"),
            Most = 2,
            PlayWhenEnabled = false,
            Burst = 1,
            Speed = 0,
            Lifetime = lifetime,
            Size = width,
            SizeOverLife = [0.4f, 1, 1.15f],
            ColorOverLife = [Light.WithAlpha(230), Light.WithAlpha(120), Light.WithAlpha(0)],
        };
}
