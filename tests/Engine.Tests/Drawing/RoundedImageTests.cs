/*
 * Checks in one drawn frame that a RoundedImage without outline, shadow or gradient is evenly
 * coloured.
 */
using SkiaSharp;

namespace Quorzel.Engine.Tests;

public class RoundedImageTests
{
    /// <summary>At rest its middle is stretched from a small picture.</summary>
    [Fact]
    public void A_plain_one_has_its_colour_all_over()
    {
        using var host = new TestHost(100, 100);
        var panel = new SceneObject("Panel")
        {
            Transform = { Size = new(80, 80) },
            Components =
            {
                new RoundedImage { Color = SKColors.Red, Radius = 10 },
            },
        };
        Scenes.Place(new SceneObject("Canvas") { Components = { new Canvas() }, Children = { panel } });
        host.Frames(3);

        // The panel spans 10 to 90. Two points lie 4 pixels inside an edge, closer than the radius
        // of 10, and one lies in the middle.
        Assert.All([(50, 50), (14, 50), (50, 14)], ((int X, int Y) at) => Assert.Equal(SKColors.Red, host.Window.PixelAt(at.X, at.Y)));
    }
}
