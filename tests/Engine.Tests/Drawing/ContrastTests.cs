/*
 * Checks that an illegible colour is moved just far enough from its ground while its hue stays
 * within 4.
 */
using SkiaSharp;

namespace Quorzel.Engine.Tests;

public class ContrastTests
{
    [Theory]
    [InlineData("#C2334D", "#1B3B3E")]
    [InlineData("#2F6F9F", "#1B3B3E")]
    [InlineData("#E08A2E", "#E9DFC8")]
    [InlineData("#E6EEF2", "#E9DFC8")]
    public void A_colour_that_cannot_be_read_changes_its_lightness_only(string colour, string ground)
    {
        var (given, paper) = (Colors.Parse(colour), Colors.Parse(ground));
        var legible = given.LegibleOn(paper);
        // The upper bound makes the colour stop soon after it becomes legible.
        Assert.InRange(Contrast.Between(legible, paper), Contrast.Legible, Contrast.Legible + 0.3f);
        given.ToHsl(out var hue, out _, out _);
        legible.ToHsl(out var newHue, out _, out _);
        Assert.Equal(hue, newHue, 4f);
        // A colour that is legible already comes back unchanged.
        Assert.Equal(SKColors.White, SKColors.White.LegibleOn(SKColors.Black));
    }
}
