/*
 * Compares pictures made by quicker ways with what they should look like. Picture renders one
 * drawing with or without preparing it, and the results must match byte for byte; a gradient is
 * checked against its computed brightness.
 */
using System.Text;
using SkiaSharp;

namespace Quorzel.Engine.Tests;

/// <summary>What takes long to paint is made in other ways, and must look the same.</summary>
public sealed class LargePictureTests
{
    const int Length = 400;

    static readonly byte[] drawing = Encoding.UTF8.GetBytes(
        """<svg xmlns="http://www.w3.org/2000/svg" width="40" height="40"><circle cx="17" cy="20" r="15" fill="#d33"/><path d="M3,5L37,30" stroke="#fff" stroke-width="3"/></svg>"""
    );

    /// <summary>
    /// The turn is in radians, so the second case also covers a drawing whose edges do not follow
    /// the pixel grid.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(0.1f)]
    public void A_drawing_that_was_prepared_looks_like_one_painted_at_once(float turn)
    {
        Assert.Equal(Picture(turn, isPrepared: false), Picture(turn, isPrepared: true));
    }

    static byte[] Picture(float turn, bool isPrepared)
    {
        using var host = new TestHost(Length, Length);
        var image = new Image();
        Scenes.Place(
            new SceneObject
            {
                Components = { new Canvas() },
                Children =
                {
                    new SceneObject("Picture") { Transform = { Size = new(300) }, Components = { image } },
                },
            }
        );
        host.Frames();
        var sprite = SvgPicture.Load(new MemoryStream(drawing));
        // Preparing comes before the sprite is assigned, so that the image already has it when it
        // is first painted.
        if (isPrepared)
            image.Prepare(sprite);
        image.Sprite = sprite;
        image.Transform.LocalRotation = System.Numerics.Quaternion.CreateFromAxisAngle(System.Numerics.Vector3.UnitZ, turn);
        host.Frames(3);
        return host.Picture();
    }

    [Fact]
    public void A_gradient_over_the_whole_window_has_a_colour_for_each_row()
    {
        using var host = new TestHost(Length, Length);
        Scenes.Place(
            new SceneObject
            {
                Components =
                {
                    new Canvas(),
                    new RoundedImage { Gradient = new(SKColors.Black, SKColors.White) },
                },
            }
        );
        host.Frames(2);
        // Each row is measured at its middle, from black at the top to white at the bottom: row 37
        // should be 255 × 37.5 / 400, about 23.9.
        for (var y = 0; y < Length; y += 37)
            Assert.Equal(255 * (y + 0.5) / Length, host.Window.PixelAt(Length / 2, y).Red, 1.0);
    }
}
