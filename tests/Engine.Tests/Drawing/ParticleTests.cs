/*
 * Checks how particles move, change, are counted and are sorted among other things. Dot supplies a
 * white sprite and Shot an emitter with a single particle, whose place and size can be worked out
 * for any moment. Other tests use steady emitters, where rate times lifetime gives the number
 * alive. The window shows 2 units on 200 pixels, so one unit is 100 pixels with the origin at
 * (100, 100).
 */
using SkiaSharp;

namespace Quorzel.Engine.Tests;

public class ParticleTests : IDisposable
{
    /// <summary>
    /// Differs from both the black background and the white particles, so a pixel tells which of
    /// the three is seen.
    /// </summary>
    static readonly SKColor cover = new(0, 0, 90);

    readonly TestHost host = new(200, 200);

    public ParticleTests() => Camera.HalfHeight = 1;

    public void Dispose() => host.Dispose();

    static Sprite Dot()
    {
        using var surface = SKSurface.Create(new SKImageInfo(10, 10));
        surface.Canvas.Clear(SKColors.White);
        // The snapshot is an image of its own and outlives the surface, which is disposed on
        // return.
        return new Sprite(new Texture(surface.Snapshot()));
    }

    /// <summary>One white square of 0.4 units that flies to the right.</summary>
    static ParticleEmitter Shot() =>
        new()
        {
            Sprite = Dot(),
            Burst = 1,
            Size = 0.4f,
            Speed = 0.5f,
            Direction = 0,
            ColorOverLife = [SKColors.White],
        };

    [Fact]
    public void A_particle_flies_changes_and_fades_in_its_objects_units()
    {
        var shot = Shot();
        shot.SizeOverLife = [0.5f, 1];
        shot.ColorOverLife = [SKColors.Red, SKColors.Lime];
        Scenes.Place(new SceneObject("shot") { Components = { shot } });
        host.Frames();
        Assert.True(host.Window.PixelAt(100, 100).Red > 240);
        // At birth the square has half its size, 20 pixels, and ends 10 above the middle. At full
        // size it would reach 20 and cover this point.
        Assert.Equal(SKColors.Black, host.Window.PixelAt(100, 85));

        // Twice as large, all lies twice as far.
        shot.Transform.LocalScale = new(2);
        // Scaled by 2, the particle has flown 0.5 × 0.9 × 2 = 0.9 units and is centred near x =
        // 190. Its size is about 76 pixels, so 34 above the centre is still inside. The colour is
        // nine tenths of the way to lime.
        host.Seconds(0.9);
        var (middle, edge) = (host.Window.PixelAt(190, 100), host.Window.PixelAt(190, 66));
        Assert.True(middle.Green > 220 && edge.Green > 220, $"{middle} {edge}");
        Assert.Equal(SKColors.Black, host.Window.PixelAt(100, 100));
        host.Seconds(0.2);
        // More than a second after its birth the particle is gone, from the count as well as from
        // the picture.
        Assert.Equal((0, SKColors.Black), (shot.Count, host.Window.PixelAt(190, 100)));
    }

    [Fact]
    public void Play_and_stop_reach_the_children()
    {
        var outer = new ParticleEmitter
        {
            Sprite = Dot(),
            Rate = 30,
            PlayWhenEnabled = false,
            Lifetime = 0.5f,
        };
        var inner = new ParticleEmitter
        {
            Sprite = Dot(),
            Rate = 30,
            PlayWhenEnabled = false,
            Lifetime = 0.5f,
            Most = 4,
        };
        Scenes.Place(
            new SceneObject("outer") { Components = { outer }, Children = { new SceneObject("inner") { Components = { inner } } } }
        );
        host.Seconds(0.2);
        // Neither emitter starts by itself, so what follows comes from the outer one's Play.
        Assert.Equal(0, outer.Count + inner.Count);
        outer.Play();
        host.Seconds(1);
        // 30 a second living 0.5 s each make about 15 at a time. The inner emitter would have as
        // many but is held at its limit of 4.
        Assert.InRange(outer.Count, 13, 16);
        Assert.Equal(4, inner.Count);
        outer.Stop();
        host.Seconds(0.25);
        // Stop ends the supply but lets living particles finish: after half a lifetime about half
        // of the 15 remain.
        Assert.InRange(outer.Count, 5, 9);
        host.Seconds(0.3);
        // 0.55 s after the stop, even the youngest has outlived its 0.5 s.
        Assert.Equal(0, outer.Count + inner.Count);
    }

    [Fact]
    public void What_is_raised_shows_above_a_cover()
    {
        var particles = Shot();
        particles.Speed = 0;
        var canvas = new Canvas();
        var group = new SortingGroup();
        var card = new SpriteRenderer
        {
            Sprite = Dot(),
            Size = new(0.4f),
            SortingOrder = 3,
        };
        Scenes.Place(new SceneObject("particles") { Transform = { LocalPosition = new(-0.6f, 0, 0) }, Components = { particles } });
        var window = Scenes.Place(
            new SceneObject("canvas")
            {
                Components = { canvas },
                Children =
                {
                    new SceneObject("image") { Transform = { Size = new(0.4f) }, Components = { new Image() } },
                },
            }
        );
        Scenes.Place(
            new SceneObject("group")
            {
                Transform = { LocalPosition = new(0.6f, 0, 0) },
                Components = { group },
                Children = { new SceneObject("card") { Components = { card } } },
            }
        );
        Scenes.Place(
            new SceneObject("cover")
            {
                Components =
                {
                    new SpriteRenderer
                    {
                        Sprite = Dot(),
                        Size = new(2),
                        Color = cover,
                        SortingLayer = SortingLayer.InGame,
                    },
                },
            }
        );

        // The cover is in a higher layer than the three and hides them all; raising their layers
        // must bring each one out.
        Assert.Equal([cover, cover, cover], Seen());
        (particles.SortingLayer, canvas.SortingLayer, group.SortingLayer) = (
            SortingLayer.InGameTemp,
            SortingLayer.InGameTemp,
            SortingLayer.InGameTemp
        );
        Assert.Equal([SKColors.White, SKColors.White, SKColors.White], Seen());

        // Samples the particle at -0.6, the canvas image at 0 and the grouped card at 0.6, which
        // lie at x = 40, 100 and 160.
        SKColor[] Seen()
        {
            host.Frames();
            return [host.Window.PixelAt(40, 100), host.Window.PixelAt(100, 100), host.Window.PixelAt(160, 100)];
        }
    }

    [Fact]
    public void Inside_a_canvas_they_are_drawn_with_it_and_cost_no_memory()
    {
        var particles = new ParticleEmitter
        {
            Sprite = Dot(),
            Rate = 60,
            Speed = 0,
            Lifetime = 0.5f,
            Size = 0.4f,
            ColorOverLife = [SKColors.White],
        };
        Scenes.Place(
            new SceneObject("canvas")
            {
                Components = { new Canvas { SortingLayer = SortingLayer.Lightbox } },
                Children =
                {
                    new SceneObject("below") { Transform = { Size = new(2) }, Components = { new Image { Color = cover } } },
                    new SceneObject("particles") { Components = { particles } },
                },
            }
        );
        // A full second is twice the lifetime, so the number of particles is steady before memory
        // is measured.
        host.Seconds(1);
        // The image below has no red, so a bright red channel means that the particles are painted
        // over it.
        Assert.True(host.Window.PixelAt(100, 100).Red > 240);
        var before = GC.GetAllocatedBytesForCurrentThread();
        host.Frames(100);
        // Allows 100 bytes a frame on average over 100 frames. Only what this thread allocates is
        // counted.
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 100 * 100);
    }
}
