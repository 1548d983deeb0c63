using SkiaSharp;

namespace Quorzel;

/// <summary>What flies up when a level has been won, a prize taken, or a heart lost.</summary>
static class RoadBurst
{
    public static ParticleEmitter Of(string picture, SKColor colour) =>
        new()
        {
            Sprite = Resources.Load<Sprite>("Roads/" + picture),
            PlayWhenEnabled = false,
            Burst = 24,
            Duration = 0.1f,
            Area = new(80, 80),
            Lifetime = new(0.5f, 0.7f),
            Speed = new(260, 700),
            Gravity = 900,
            Size = new(24, 52),
            ColorOverLife = [colour, colour, colour.WithAlpha(0)],
            Turn = new(0, 360),
            Spin = new(-200, 200),
        };
}
