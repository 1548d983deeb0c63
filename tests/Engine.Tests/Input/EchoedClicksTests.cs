/*
 * Feeds EchoedClicks one release of button 0 and checks that a press 0.2 or 4 ms later is an echo,
 * while one after 45 ms or by button 2 is not.
 */
namespace Quorzel.Engine.Tests;

public sealed class EchoedClicksTests
{
    [Theory]
    [InlineData(0, 0.2, true)]
    [InlineData(0, 4, true)]
    [InlineData(0, 45, false)] // a quick double click
    [InlineData(2, 0.2, false)] // another button
    public void A_click_that_a_window_manager_passes_on_twice_counts_once(int button, double millisecondsLater, bool isEcho)
    {
        const ulong released = 7_651_168_537;
        var clicks = new EchoedClicks();
        // Nothing has been released yet, so this press cannot be an echo.
        Assert.False(clicks.IsEcho(0, released - 500_000));
        clicks.Release(0, released);
        Assert.Equal(isEcho, clicks.IsEcho(button, released + (ulong)(millisecondsLater * 1e6)));
    }
}
