/*
 * Builds the scene objects the moments are played with: the banner and the referee under a canvas
 * with its own sorting, and the confetti. Build runs once per table object and hands banner and
 * referee to the component, which later moves and shows them. Confetti is called anew for a moment
 * that has it, and its result is added below the component's object.
 */
using Quorzel.Interface;
using SkiaSharp;

namespace Quorzel.Games.ShootIt;

sealed partial class ShootItMomentsRenderer
{
    /// <summary>
    /// Height is also how far the referee slides. His pivot is at his feet, so at -750 he is wholly
    /// below the lower edge. FromEdge goes to his middle: 400 less half of Width leaves 40 beside
    /// him.
    /// </summary>
    const float Height = 750,
        Width = 720,
        FromEdge = 400,
        ConfettiSize = 34;

    /// <summary>
    /// Paired by position with the four colours of a side. Zip stops at the shorter list, so a
    /// shape added without a colour in both lists would not fall.
    /// </summary>
    static readonly string[] shapes = ["star", "strip", "diamond", "curl"];

    static readonly SKColor[] blue = [new(0xFF3B86BF), Theme.Ivory, new(0xFF87B8DD), Theme.BrassLight],
        red = [new(0xFFCF4658), Theme.Brass, new(0xFFEEA2AD), Theme.BrassLight];

    /// <summary>Above the field, and in nobody's way.</summary>
    public static SceneObject Build()
    {
        // Made beforehand because the same instance is needed twice: as a component of the
        // referee's object and as the reference the renderer plays it through.
        var referee = new SkeletonPlayer { Skeleton = Resources.Load<Skeleton>("Skeletons/Referee") };
        var banner = MomentBanner.Build();
        var moments = new SceneObject("Moments")
        {
            Components =
            {
                new Canvas { OverridesSorting = true, SortingLayer = SortingLayer.InGameTemp },
                new ShootItMomentsRenderer { banner = banner.Get<MomentBanner>()!, refereeSkeletonGraphic = referee },
            },
            Children =
            {
                banner,
                new SceneObject("Referee")
                {
                    ActiveSelf = false,
                    Transform = { Pivot = new(0.5f, 0), Size = new(Width, Height) },
                    Components =
                    {
                        new Image { TakesRays = false },
                        referee,
                    },
                },
            },
        };
        // The referee is anchored to the corners of this object, so it has to span its parent for
        // those to be the corners of the table.
        moments.Transform.Fill();
        return moments;
    }

    /// <summary>Falls from above in the winner's colours.</summary>
    static SceneObject Confetti(bool isMine)
    {
        var confetti = new SceneObject("Confetti") { Transform = { AnchorMin = new(0.5f, 1), AnchorMax = new(0.5f, 1) } };
        foreach (var (shape, color) in shapes.Zip(isMine ? blue : red))
        {
            // One emitter per shape, in a single colour. The colour is held over the first three
            // stops and goes transparent towards the last, so pieces fade out instead of
            // vanishing.
            confetti.Children.Add(
                new(shape)
                {
                    Components =
                    {
                        new ParticleEmitter
                        {
                            Sprite = Resources.Load<Sprite>("Sprites/ShootIt/confetti-" + shape),
                            Burst = 20,
                            Rate = 18,
                            Duration = 1.2f,
                            Area = new(1900, 40),
                            Lifetime = new(2, 3.2f),
                            Speed = new(60, 380),
                            Direction = new(200, 340),
                            Gravity = 230,
                            Size = new(ConfettiSize / 2, ConfettiSize),
                            ColorOverLife = [color, color, color, color.WithAlpha(0)],
                            Turn = new(0, 360),
                            Spin = new(-260, 260),
                        },
                    },
                }
            );
        }
        return confetti;
    }
}
