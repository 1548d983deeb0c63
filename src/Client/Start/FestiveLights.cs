/*
 * Builds two decorations for the floor, a picture of lanterns and a spark emitter for each
 * lantern. Both are handed over switched off, so whoever hangs them up must also turn them on.
 */
using Quorzel.Interface;

namespace Quorzel.Shell;

/// <summary>What the festive month hangs over the floor.</summary>
static class FestiveLights
{
    /// <summary>
    /// Distances in canvas units, in pairs mirrored about the middle. They have to match where the
    /// lanterns are in the picture, or the sparks fall beside them.
    /// </summary>
    static readonly (float FromMiddle, float FromTop)[] lanterns = [(-328, 160), (-234, 90), (234, 90), (328, 160)];

    /// <summary>As high as every screen, however wide the window is.</summary>
    public static SceneObject Lanterns() =>
        new Artwork("Sprites/Backgrounds/FestiveLanterns", Theme.CanvasWidth, Theme.CanvasHeight, name: "Lanterns")
        {
            Object = { ActiveSelf = false },
        };

    /// <summary>Each lantern has its own, so that only their small places are painted anew.</summary>
    public static SceneObject Sparks()
    {
        var lights = new Filling("Sparks") { Object = { ActiveSelf = false } };
        foreach (var (x, y) in lanterns)
        {
            // Anchored to the middle of the top edge, where up is positive, hence the minus:
            // (-328, 160) ends up 328 to the left and 160 below the edge.
            lights.Children.Add(
                new SceneObject("Spark")
                {
                    Transform =
                    {
                        AnchorMin = new(0.5f, 1),
                        AnchorMax = new(0.5f, 1),
                        AnchoredPosition = new(x, -y),
                    },
                    Components =
                    {
                        new ParticleEmitter
                        {
                            // Alpha runs from 0 through 200 back to 0, so a spark fades in and out
                            // instead of popping.
                            Sprite = Resources.Load<Sprite>("Marks/star"),
                            Most = 6,
                            Rate = 1.2f,
                            Area = new(40, 8),
                            Lifetime = new(2, 3.5f),
                            Speed = new(14, 34),
                            Direction = new(250, 290),
                            Size = new(8, 16),
                            SizeOverLife = [0.4f, 1, 0.3f],
                            ColorOverLife = [Theme.BrassLight.WithAlpha(0), Theme.BrassLight.WithAlpha(200), Theme.BrassLight.WithAlpha(0)],
                        },
                    },
                }
            );
        }
        return lights;
    }
}
