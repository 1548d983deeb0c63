using SkiaSharp;

namespace Quorzel.Tower;

static class PowerUpEffects
{
    /// <param name="reach">In units of what it lies in: how far the stars fly in a second.</param>
    public static ParticleEmitter Stars(SKColor colour, float reach) =>
        new()
        {
            Sprite = Resources.Load<Sprite>("Marks/star"),
            PlayWhenEnabled = false,
            Burst = 18,
            Lifetime = new(0.4f, 0.9f),
            Speed = new(reach, 3 * reach),
            Size = new(0.12f * reach, 0.3f * reach),
            SizeOverLife = [1, 0.5f],
            ColorOverLife = [colour, colour.WithAlpha(0)],
            Spin = new(-120, 120),
            SortingOrder = TowerOrder.NearCloud,
        };
}
