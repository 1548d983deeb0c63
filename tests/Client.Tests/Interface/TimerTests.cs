/*
 * Reads the text that three kinds of timer write into a Label as time runs down. Place puts label
 * and timer on the same object under a Canvas; each test starts the timer only after that, then
 * lets frames or seconds pass.
 */
using Quorzel.Helpers;

namespace Quorzel.Client.Tests.Interface;

public class TimerTests
{
    readonly Label label = new();

    /// <summary>
    /// 90061 seconds are 1 day, 1 hour, 1 minute and 1 second: HHMMSS folds the day into 25 hours,
    /// while HHMMSS_No_DD drops it. DDHHMMSS leaves out zero days and HHMMSS zero hours, so 300
    /// gives 05:00.
    /// </summary>
    [Theory]
    [InlineData(Timer.TimeFormat.DDHHMMSS, 3725, "01:02:05")]
    [InlineData(Timer.TimeFormat.DDHHMMSS, 90061, "01:01:01:01")]
    [InlineData(Timer.TimeFormat.HHMMSS, 90061, "25:01:01")]
    [InlineData(Timer.TimeFormat.HHMMSS, 300, "05:00")]
    [InlineData(Timer.TimeFormat.HHMMSS_No_DD, 90061, "01:01:01")]
    public void It_writes_the_time_left_in_its_format(Timer.TimeFormat format, int seconds, string expected)
    {
        using var host = new ClientHost();
        var timer = Place(
            new Timer
            {
                text = label,
                timeFormat = format,
                countType = Timer.CountType.Down,
                useInteractiveColors = true,
            }
        );
        timer.UpdateTimeUntil(seconds, convertToUnix: true);
        host.Frames(1);
        // The colours change at half an hour, 1800 seconds; of these rows only 300 falls below it.
        Assert.Equal((expected, seconds < 1800 ? DesignConsts.PEACH : DesignConsts.GOLD), (label.Text, label.Color));
    }

    [Fact]
    public void Two_seconds_go_at_once_and_then_one_at_each_refresh()
    {
        using var host = new ClientHost();
        var timer = Place(
            new Timer
            {
                text = label,
                countType = Timer.CountType.Down,
                interval = 5,
            }
        );
        timer.UpdateTimeUntil(100, convertToUnix: true);
        host.Frames(3);
        Assert.Equal("00:01:39", label.Text);
        // One refresh takes off one second, though interval lets five go by.
        host.Seconds(5);
        Assert.Equal("00:01:38", label.Text);
    }

    [Fact]
    public void A_counter_shows_its_parts_and_ends_once()
    {
        using var host = new ClientHost();
        var ends = 0;
        // It is given no label and uses the one on its own object.
        var counter = Place(new TimeCounter { withDays = false, withHours = false });
        counter.SetUntil(3725);
        host.Frames(2);
        // 3725 seconds are 1:02:05; the hour is dropped, not turned into minutes, and one second
        // has gone.
        Assert.Equal("02:04", label.Text);
        counter.SetUntil(2, action: () => ends++);
        host.Seconds(1.5);
        // Zero is on display before the action runs.
        Assert.Equal(("00:00", 0), (label.Text, ends));
        host.Seconds(3);
        Assert.Equal(1, ends);
    }

    [Fact]
    public void A_countdown_goes_by_the_servers_clock()
    {
        using var host = new ClientHost();
        var ends = 0;
        var timer = Place(new CountDownTimer { endsAtText = label });
        // The server's clock is two minutes ahead of the client's.
        var server = new DateTimeOffset(Time.UtcNow).ToUnixTimeSeconds() + 120;
        // The label starts from the duration of 3, though the end lies 5000 seconds off.
        timer.StartServerTimer(server + 5000, server, duration: 3, () => ends++);
        host.Frames(2);
        Assert.Equal("00:00:03", label.Text);
        host.Seconds(5);
        Assert.Equal(("00:00:00", 1), (label.Text, ends));
        // With more than two days left the label holds a date instead of a countdown.
        timer.StartServerTimer(server + 200000, server, duration: 200000, null);
        host.Frames(2);
        Assert.Matches(@"^\d{4}/\d\d/\d\d$", label.Text);
    }

    T Place<T>(T timer)
        where T : Component
    {
        Scenes.Place(
            new SceneObject("Canvas")
            {
                Components = { new Canvas() },
                Children = { new SceneObject("Time") { Components = { label, timer } } },
            }
        );
        return timer;
    }
}
