/*
 * Checks pictures from raw bytes to pixels on the window: colour texts, textures, sprites, sheets,
 * filled images, transparency groups and the store of ready-made images. A drawing test places
 * objects through Scenes, lets the host run some frames and then reads single pixels back from its
 * window. The constructor sizes the camera to the window, so a world unit is a pixel and the
 * world's origin lies at pixel (50, 50). Texture rows count from the bottom, while window rows
 * count from the top. Expected positions below rest on both rules.
 */
using System.Numerics;
using SkiaSharp;

namespace Quorzel.Engine.Tests;

public class PictureTests : IDisposable
{
    const int Length = 100;

    readonly TestHost host = new(Length, Length);

    /// <summary>
    /// Camera is shared static state, so each test sets it again. The host is made before this
    /// runs, because field initialisers come before the constructor's body. Half of 100 gives a
    /// view from -50 to 50.
    /// </summary>
    public PictureTests() => Camera.HalfHeight = Length / 2f;

    public void Dispose() => host.Dispose();

    /// <summary>
    /// The text ends with its alpha, while the number begins with it. So "#1bf8" doubles each digit
    /// to 11, BB, FF, 88 and becomes 0x8811BBFF. Without alpha digits a colour is opaque. A wrong
    /// length, a wrong digit, a missing # before digits, empty text and null give 0 instead of an
    /// exception.
    /// </summary>
    [Theory]
    [InlineData("#1BF", 0xFF11BBFF)]
    [InlineData("#1bf8", 0x8811BBFF)]
    [InlineData("#1BB343", 0xFF1BB343)]
    [InlineData("#1BB34380", 0x801BB343)]
    [InlineData("Red", 0xFFFF0000)]
    [InlineData("grey", 0xFF808080)]
    [InlineData("#12345", 0u)]
    [InlineData("#GGGGGG", 0u)]
    [InlineData("1BB343", 0u)]
    [InlineData("", 0u)]
    [InlineData(null, 0u)]
    public void Colours_parse_or_are_transparent_black(string? text, uint color) => Assert.Equal(color, (uint)Colors.Parse(text));

    [Theory]
    [InlineData(TextureFormat.Rgba32, new byte[] { 255, 0, 0, 255, 0, 255, 0, 128, 0, 0, 255, 255, 9, 9, 9, 0 })]
    [InlineData(TextureFormat.Rgb24, new byte[] { 255, 0, 0, 0, 255, 0, 0, 0, 255, 9, 9, 9 })]
    [InlineData(TextureFormat.Alpha8, new byte[] { 0, 80, 160, 255 })]
    public void Raw_pixels_come_back_and_begin_at_the_bottom(TextureFormat format, byte[] pixels)
    {
        var texture = new Texture(2, 2, format);
        texture.SetPixels(pixels);
        Assert.Equal(pixels, texture.GetPixels());
        // Read back from the picture alone, too.
        var again = new Texture(texture.Image);
        // A row is 2 pixels of 4 bytes, so skipping 8 bytes skips the bottom row. The third pixel
        // that was set, blue, must then come first, with alpha 255 even where the format had none.
        // Alpha8 carries no colour to compare.
        var top = again.GetPixels()[8..];
        if (format != TextureFormat.Alpha8)
            Assert.Equal([0, 0, 255, 255], top[..4]);
        // Three bytes fit none of the formats: four pixels need 16, 12 or 4.
        Assert.Throws<ArgumentException>(() => texture.SetPixels([1, 2, 3]));
    }

    [Fact]
    public void A_picture_seen_far_larger_than_the_window_is_still_drawn()
    {
        var texture = new Texture(1, 1, TextureFormat.Rgb24);
        texture.SetPixels([0, 0, 255]);
        // One pixel is stretched to 200,000 units, 2,000 times the width of the window, so nearly
        // all of the picture lies out of view.
        Scenes.Place(new SceneObject { Transform = { Size = new(200_000) }, Components = { new Image { Sprite = new Sprite(texture) } } });
        host.Frames(3);
        Assert.Equal(SKColors.Blue, host.Window.PixelAt(Length / 2, Length / 2));
    }

    /// <summary>The first time it is coloured on the way, later it is ready; what is clear around it is left out.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(30)]
    public void A_coloured_picture_looks_the_same_each_time_it_is_painted(float angle)
    {
        var texture = new Texture(8, 8);
        // Sets two white pixels, at columns 5 and 6 of the third row from the bottom, and leaves
        // the other 62 clear. At a size of 80 each of them covers 10 units.
        texture.SetPixels([
            .. Enumerable
                .Range(0, 64)
                .SelectMany(pixel => pixel % 8 is 5 or 6 && pixel / 8 == 2 ? new byte[] { 255, 255, 255, 255 } : new byte[4]),
        ]);
        Scenes.Place(
            new SceneObject
            {
                Transform = { Size = new(80), Angle = angle },
                Components =
                {
                    new Image { Sprite = new Sprite(texture), Color = SKColors.Orange.WithAlpha(200) },
                },
            }
        );
        host.Frames(3);
        var first = Seen();
        // Guards the comparison below, which an empty window would pass as well. Orange has red
        // 255, and with alpha 200 over black it gives about 200, so 150 leaves room for soft
        // edges.
        Assert.Contains(first, static color => color.Red > 150);
        for (var time = 0; time < 3; time++)
        {
            // A frame in which nothing changed is not drawn again, so the window has to ask for a
            // new painting.
            host.Window.Raise(new WindowEvent.Exposed());
            host.Frames();
            // Compares the red of all 10,000 pixels with the first painting. Rounding may differ
            // by up to 2 steps either way.
            Assert.All(first.Zip(Seen()), static pixels => Assert.InRange(pixels.Second.Red - pixels.First.Red, -2, 2));
        }

        // Reads the window row by row from the top: pixel 250 is column 50 of row 2.
        SKColor[] Seen() => [.. Enumerable.Range(0, Length * Length).Select(pixel => host.Window.PixelAt(pixel % Length, pixel / Length))];
    }

    [Fact]
    public void Ready_made_images_go_once_nobody_needs_them()
    {
        using var store = new ImageStore<int>(1 << 20, rest: 10);
        using var surface = SKSurface.Create(new SKImageInfo(4, 4));
        var (origin, other) = (new Texture(4, 4), new Texture(4, 4));
        foreach (var key in new[] { 1, 2 })
            store.Keep(key, origin, new(surface.Snapshot()));
        // Image 1 is asked for before each ageing, which keeps renewing it. Image 2 is not asked
        // for during 20 rounds, twice its allowed rest of 10, so it must be gone.
        for (var frame = 0; frame < 20; frame++)
        {
            Assert.True(store.TryGet(1, origin, out _));
            store.Age();
        }
        Assert.False(store.TryGet(2, origin, out _));

        // Images 1 and 3 differ here in the texture they were made from. Once origin is destroyed,
        // ForgetOrphans must drop what came from it and keep what came from other.
        store.Keep(3, other, new(surface.Snapshot()));
        origin.DestroyNow();
        store.ForgetOrphans();
        Assert.False(store.TryGet(1, origin, out _));
        Assert.True(store.TryGet(3, other, out _));
    }

    [Fact]
    public void A_sheet_is_cut_in_order_and_names_its_slices()
    {
        var texture = new Texture(4, 2);
        // A row is 4 pixels of 4 bytes: the first 16 bytes leave the bottom row clear, the next 16
        // make the top row white.
        texture.SetPixels([.. new byte[16], .. Enumerable.Repeat((byte)255, 16)]);
        var sheet = SpriteSheet.Cut("Coins", texture, 2, 2);
        Assert.Equal(["Coins_0", "Coins_1", "Coins_2", "Coins_3"], sheet.Slices.Select(slice => slice.Name));
        // Cutting starts at the upper left. The sheet is 2 high and y counts from the bottom, so
        // the first slice begins at y = 1.
        Assert.Equal(new Rect(0, 1, 2, 1), sheet[0].Rect);
        Scenes.Place(
            new SceneObject
            {
                Components =
                {
                    new SpriteRenderer { Sprite = sheet[0], Size = new(20) },
                },
            }
        );
        host.Frames();
        // White proves that the slice shows the top row, since the bottom row would leave the
        // background black.
        Assert.Equal(SKColors.White, host.Window.PixelAt(50, 50));
    }

    /// <summary>The rim is 3 pixels wide; at twice the scale it must be 6, however far the middle is stretched.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_sliced_picture_keeps_the_width_of_its_border(bool inWorld)
    {
        using var surface = SKSurface.Create(new SKImageInfo(12, 12));
        surface.Canvas.Clear(SKColors.Red);
        using var paint = new SKPaint { Color = SKColors.White };
        surface.Canvas.DrawRect(3, 3, 6, 6, paint);
        // The border of 5 takes in the 3 red pixels and 2 white ones, so the edge between the
        // colours lies in the part that is not stretched. Just the 2 pixels in the middle give
        // way.
        var sprite = new Sprite(new Texture(surface.Snapshot()), border: new Padding(5), pixelsPerUnit: 1);
        Scenes.Place(
            inWorld
                ? new SceneObject
                {
                    Components =
                    {
                        new SpriteRenderer { Sprite = sprite, Size = new(40, 20) },
                    },
                    Transform = { LocalScale = new(2) },
                }
                : new SceneObject
                {
                    Components = { new Image { Sprite = sprite } },
                    Transform = { Size = new(40, 20), LocalScale = new(2) },
                }
        );
        host.Frames();
        // Both objects cover 80 by 40 pixels, x from 10 to 90 and y from 30 to 70. A rim of 6 ends
        // at x = 16 and y = 36 and begins again at x = 84. Each pair of pixels lies 3 pixels to
        // either side of such an edge.
        Assert.Equal((SKColors.Red, SKColors.White), (host.Window.PixelAt(13, 50), host.Window.PixelAt(19, 50)));
        Assert.Equal((SKColors.Red, SKColors.White), (host.Window.PixelAt(50, 33), host.Window.PixelAt(50, 39)));
        Assert.Equal((SKColors.White, SKColors.Red), (host.Window.PixelAt(80, 50), host.Window.PixelAt(86, 50)));
    }

    /// <summary>
    /// The image spans 10 to 90 both ways, so the points lie 20 pixels from its middle. A vertical
    /// filling given Left starts at the bottom, and a radial one from the top runs clockwise, with
    /// its first half on the right.
    /// </summary>
    [Theory]
    [InlineData(FillMethod.Horizontal, Side.Left, 30, 50, 70, 50)]
    [InlineData(FillMethod.Horizontal, Side.Right, 70, 50, 30, 50)]
    [InlineData(FillMethod.Vertical, Side.Left, 50, 70, 50, 30)]
    [InlineData(FillMethod.Vertical, Side.Top, 50, 30, 50, 70)]
    [InlineData(FillMethod.Radial, Side.Top, 70, 50, 30, 50)]
    public void Half_filled_images_show_the_half_where_filling_starts(
        FillMethod method,
        Side from,
        int fullX,
        int fullY,
        int emptyX,
        int emptyY
    )
    {
        var image = new Image
        {
            FillMethod = method,
            FillFrom = from,
            FillAmount = 0.5f,
        };
        Scenes.Place(new SceneObject { Components = { image }, Transform = { Size = new(80) } });
        host.Frames();
        Assert.Equal((SKColors.White, SKColors.Black), (host.Window.PixelAt(fullX, fullY), host.Window.PixelAt(emptyX, emptyY)));
        // The amount is held between 0 and 1 when it is set, so reading it back gives the limit.
        image.FillAmount = 7;
        Assert.Equal(1, image.FillAmount);
        image.FillAmount = -1;
        Assert.Equal(0, image.FillAmount);
    }

    [Fact]
    public void Groups_multiply_and_a_snapshot_leaves_the_popup_out()
    {
        var popup = Scenes.Place(
            new SceneObject
            {
                Components = { new TransparencyGroup { Alpha = 0.5f } },
                Children =
                {
                    new SceneObject
                    {
                        Components =
                        {
                            new TransparencyGroup { Alpha = 0.5f },
                            new Image(),
                        },
                        Transform = { Size = new(Length) },
                    },
                },
            }
        );
        host.Frames();
        // The two groups leave 0.5 * 0.5 = 0.25 of white over black: 255 * 0.25 = 63.75, rounded
        // to 64.
        Assert.Equal(64, host.Window.PixelAt(50, 50).Red);

        Scenes.Place(new SceneObject { Components = { new Image { Color = SKColors.Red } }, Transform = { Size = new(Length) } });
        var behind = Snapshot.Blurred(SKColors.White, popup);
        // An even red stays the same when blurred, so a trace of the white popup would show in the
        // first pixel.
        Assert.Equal([255, 0, 0, 255], behind.GetPixels()[..4]);
    }

    [Fact]
    public void An_unchanged_frame_is_not_drawn_and_one_out_of_sight_changes_nothing()
    {
        var card = Scenes.Place(
            new SceneObject
            {
                Components =
                {
                    new SpriteRenderer { Sprite = Sprite.White, Size = new(20) },
                },
            }
        );
        var far = Scenes.Place(
            new SceneObject
            {
                Components = { new SpriteRenderer { Sprite = Sprite.White } },
                Transform = { LocalPosition = new(500, 0, 0) },
            }
        );
        // The first frames draw the scene; the count of presented frames is taken after them.
        host.Frames(2);
        var presented = host.Window.Presented;
        host.Frames(5);
        // The view reaches 50 units to each side, so both 500 and 600 are out of sight and the
        // move must not cause a drawing.
        far.Transform.Position = new(600, 0, 0);
        host.Frames(5);
        Assert.Equal(presented, host.Window.Presented);
        card.Transform.Position = new Vector3(1, 0, 0);
        host.Frames();
        Assert.True(host.Window.Presented > presented);
    }
}
