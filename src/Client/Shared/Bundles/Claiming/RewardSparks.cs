using Quorzel.Interface;

namespace Quorzel;

/// <summary>Small stars around rewards.</summary>
static class RewardSparks
{
    /// <summary>All at once, whenever it plays.</summary>
    public static ParticleEmitter Burst() =>
        new()
        {
            Sprite = Resources.Load<Sprite>("Marks/star"),
            PlayWhenEnabled = false,
            Burst = 24,
            Duration = 0.1f,
            Area = new(300, 400),
            Lifetime = new(0.5f, 0.9f),
            Speed = new(240, 620),
            Gravity = 500,
            Size = new(14, 40),
            SizeOverLife = [0.4f, 1, 0.6f],
            ColorOverLife = [Theme.BrassLight, Theme.Brass, Theme.Brass.WithAlpha(0)],
            Turn = new(0, 90),
            Spin = new(-120, 120),
        };

    /// <summary>A few at a time, from the lower edge of the screen.</summary>
    public static ParticleEmitter Rising() =>
        new()
        {
            Sprite = Resources.Load<Sprite>("Marks/star"),
            Most = 16,
            Rate = 3,
            Area = new(Theme.CanvasWidth, 40),
            Lifetime = new(3, 5),
            Speed = new(120, 240),
            Direction = new(85, 95),
            Size = new(10, 24),
            ColorOverLife = [Theme.Brass.WithAlpha(0), Theme.Brass.WithAlpha(110), Theme.Brass.WithAlpha(0)],
        };
}
