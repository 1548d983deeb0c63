/*
 * Registers a template under Path whose Build makes a scene object with a single emitter, which
 * throws out 24 stars in one burst.
 */
using Quorzel.Interface;

[assembly: Template<Quorzel.WinnerStars>(Quorzel.WinnerStars.Path)]

namespace Quorzel;

/// <summary>A handful of stars that fly up from a winner's picture.</summary>
abstract class WinnerStars : ITemplate
{
    public const string Path = "Games/WinnerStars";

    public static SceneObject Build() =>
        new("WinnerStars")
        {
            Components =
            {
                new ParticleEmitter
                {
                    // Directions from 30 to 150 spread evenly about 90. The last colour has an
                    // alpha of 0, so a star has faded out when its life of 0.9 to 1.4 ends.
                    Sprite = Resources.Load<Sprite>("Marks/star"),
                    Burst = 24,
                    Area = new(120, 120),
                    Lifetime = new(0.9f, 1.4f),
                    Speed = new(220, 560),
                    Direction = new(30, 150),
                    Gravity = 520,
                    Size = new(14, 40),
                    SizeOverLife = [0.4f, 1, 0.7f],
                    ColorOverLife = [Theme.BrassLight, Theme.Brass, Theme.Brass.WithAlpha(0)],
                    Turn = new(0, 90),
                    Spin = new(-120, 120),
                },
            },
        };
}
