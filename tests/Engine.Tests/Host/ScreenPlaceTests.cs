/*
 * Checks the arithmetic that places a window on a screen of 1600 by 1200, first when it opens and
 * then when it turns on its side. Both methods get plain rectangles and return a new one, so no
 * window is needed.
 */
using SkiaSharp;

namespace Quorzel.Engine.Tests;

public class ScreenPlaceTests
{
    /// <summary>
    /// The top is held between 20 and 1160, which is 40 above the lower edge. At -490 just 10
    /// pixels of the width show, so the window moves to -250, where half of it does. The least size
    /// is a quarter of 1080 by 2340, which is 270 by 585.
    /// </summary>
    [Theory]
    [InlineData("where it was", 300, 60, 500, 1083, 300, 60, 500, 1083)]
    [InlineData("title above the screen", 300, -30, 500, 1083, 300, 20, 500, 1083)]
    [InlineData("nearly below it", 300, 1190, 500, 1083, 300, 1160, 500, 1083)]
    [InlineData("nearly beside it", -490, 60, 500, 1083, -250, 60, 500, 1083)]
    [InlineData("too small to read", 300, 60, 200, 200, 300, 60, 270, 585)]
    public void A_window_opens_where_its_title_can_be_reached(
        string _,
        int left,
        int top,
        int width,
        int height,
        int newLeft,
        int newTop,
        int newWidth,
        int newHeight
    )
    {
        var place = ScreenPlace.Reachable(
            SKRectI.Create(left, top, width, height),
            SKRectI.Create(0, 0, 1600, 1200),
            ScreenPlace.Least(new(1080, 2340))
        );
        Assert.Equal(SKRectI.Create(newLeft, newTop, newWidth, newHeight), place);
    }

    /// <summary>
    /// The middle stays where it was from left to right: 550 + 361 / 2 is 730, and half of 759 less
    /// gives 351. Near the corner the window is pushed back to 1600 - 759 = 841 and 1200 - 350 =
    /// 850. The largest width is 1520.
    /// </summary>
    [Theory]
    [InlineData("as large as the screen allows", 440, 60, 722, 1083, 1520, 701, 41, 60)]
    [InlineData("half as large", 550, 60, 361, 541, 759, 350, 351, 60)]
    [InlineData("half as large, near the corner", 1300, 1000, 361, 541, 759, 350, 841, 850)]
    [InlineData("larger than the screen", 300, 60, 1000, 1500, 1520, 701, 40, 60)]
    public void A_window_that_turns_takes_as_much_of_the_screen_and_stays_on_it(
        string _,
        int left,
        int top,
        int width,
        int height,
        int newWidth,
        int newHeight,
        int newLeft,
        int newTop
    )
    {
        var place = ScreenPlace.Turned(SKRectI.Create(left, top, width, height), new(2340, 1080), SKRectI.Create(0, 0, 1600, 1200));
        Assert.Equal(SKRectI.Create(newLeft, newTop, newWidth, newHeight), place);
    }
}
