using SkiaSharp;

namespace Quorzel.Engine.Tests;

public class ScreenPlaceTests
{
    [Theory]
    [InlineData("where it was", 300, 60, 500, 1083, 300, 60, 500, 1083)]
    [InlineData("title above the screen", 300, -30, 500, 1083, 300, 20, 500, 1083)]
    [InlineData("nearly below it", 300, 1190, 500, 1083, 300, 1160, 500, 1083)]
    [InlineData("nearly beside it", -490, 60, 500, 1083, -250, 60, 500, 1083)]
    [InlineData("too small to read", 300, 60, 200, 200, 300, 60, 270, 585)]
    public void A_window_opens_where_its_title_can_be_reached(string _, int left, int top, int width, int height, int newLeft, int newTop, int newWidth, int newHeight)
    {
        var place = ScreenPlace.Reachable(SKRectI.Create(left, top, width, height), SKRectI.Create(0, 0, 1600, 1200), ScreenPlace.Least(new(1080, 2340)));
        Assert.Equal(SKRectI.Create(newLeft, newTop, newWidth, newHeight), place);
    }
    [Theory]
    [InlineData("in the middle", 550, 60, 500, 1083, 1083, 500, 259, 60)]
    [InlineData("turned near the edge", 1050, 60, 500, 1083, 1083, 500, 517, 60)]
    [InlineData("and back, lying low", 259, 600, 1083, 500, 500, 1083, 550, 117)]
    [InlineData("larger than the screen", 300, 60, 500, 1083, 1700, 1300, 0, 40)]
    public void A_window_that_turns_stays_on_its_screen(string _, int left, int top, int width, int height, int newWidth, int newHeight, int newLeft, int newTop)
    {
        var place = ScreenPlace.Resized(SKRectI.Create(left, top, width, height), new(newWidth, newHeight), SKRectI.Create(0, 0, 1600, 1200));
        Assert.Equal(SKRectI.Create(newLeft, newTop, newWidth, newHeight), place);
    }
}
