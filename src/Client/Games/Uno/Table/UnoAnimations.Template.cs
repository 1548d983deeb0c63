using Quorzel.Interface;

namespace Quorzel;

sealed partial class UnoAnimations
{
    static float Size => TableLayout.Between(476, 560);

    /// <summary>Where the picture's head lies, in degrees.</summary>
    const float HeadOfSweep = 90;

    public static SceneObject Build()
    {
        var (color, light, middle, arrows, sweep) = (
            Part("ring"),
            new RingLight { TakesRays = false },
            Part("middle"),
            new WayArrows { TakesRays = false },
            Part("sweep")
        );
        var sparks = new ParticleEmitter
        {
            Sprite = Resources.Load<Sprite>("Icons/star"),
            PlayWhenEnabled = false,
            Area = new(Size * 0.6f, Size * 0.6f),
            Lifetime = new(0.5f, 0.9f),
            Speed = new(60, 260),
            Size = new(14, 34),
            SizeOverLife = [0.5f, 1, 0],
            Spin = new(-90, 90),
        };
        var (ring, way) = (new Filling("Ring", light), new Filling("Arrows", arrows));
        var shown = new Filling("Shown")
        {
            Children =
            {
                new Filling("Middle", middle),
                new Filling("Color", color),
                ring,
                way,
                new Filling("Sweep", sweep),
                new SceneObject("Sparks") { Components = { sparks } },
            },
        };
        return new SceneObject("UnoMiddle")
        {
            Transform = { AnchoredPosition = UnoTable.Middle, Size = new(Size) },
            Components =
            {
                new UnoAnimations
                {
                    Shown = shown,
                    Ring = ring.Transform,
                    Arrows = way.Transform,
                    RingColor = color,
                    RingLight = light,
                    Middle = middle,
                    ArrowColor = arrows,
                    Sweep = sweep,
                    Sparks = sparks,
                },
            },
            Children = { shown },
        };
    }

    static Image Part(string name) => new() { Sprite = Resources.Load<Sprite>("Sprites/Uno/" + name), TakesRays = false };
}
