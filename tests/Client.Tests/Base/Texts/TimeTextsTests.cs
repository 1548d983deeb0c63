using System.Globalization;
using Quorzel.Helpers;

namespace Quorzel.Client.Tests.Texts;

public class TimeTextsTests : IDisposable
{
    readonly ClientHost host = new();

    public TimeTextsTests() => StorageHelper.WriteStorage(StorageHelper.LanguageKey, "English");

    public void Dispose() => host.Dispose();

    [Theory]
    [InlineData(-3600, "Just now")]
    [InlineData(59, "59 seconds ago")]
    [InlineData(60, "A minute ago")]
    [InlineData(86_399, "23 hours ago")]
    [InlineData(29 * 86_400, "29 days ago")]
    [InlineData(45 * 86_400, "A month ago")]
    [InlineData(362 * 86_400, "1 year")]
    [InlineData(800 * 86_400, "2 years")]
    public void The_age_of_a_date(int seconds, string text) => Assert.Equal(text, TimeAgo.TimeAgoFrom(Time.UtcNow.AddSeconds(-seconds)));

    [Theory]
    [InlineData(-100, "a few seconds ago", "seconds")]
    [InlineData(3, "in a few seconds", "seconds")]
    [InlineData(80, "in 80 seconds", "seconds")]
    [InlineData(5_000, "in 83 minutes", "minutes")]
    [InlineData(120_960, "in 34 hours", "hours")]
    [InlineData(216_000, "in 2 days", "days")]
    public void The_time_left(int seconds, string text, string unit) =>
        Assert.Equal((text, unit), TimeAgo.TimeLeftUntilWithType(TimeAgo.ConvertToUnixTimestamp(Time.UtcNow) + seconds));

    [Fact]
    public void Durations()
    {
        Assert.Equal("2 hours", TimeAgo.TranslateTime(2, TimeAgo.HOUR));
        Assert.Equal("1 year", TimeAgo.TranslateTime(365, TimeAgo.DAY));
        Assert.Equal("1 day", TimeAgo.TranslateDays(1));
        Assert.Equal(
            ["", "1 hour", "12 hours", "1 day", "2.5 days", "3.3 days"],
            new double?[] { null, 0.01, 0.5, 1, 2.5, 3.3f }.Select(TimeHelper.GetDurationText)
        );
        Assert.Equal("3.3 days", TimeAgo.TranslateDays(3.3f));
        Assert.Equal(
            ["hours,2", "minutes,60", "days,2"],
            new[] { 5_400, 3_600, 172_800 }.Select(seconds => TimeAgo.SecondsToDaysOrHoursOrMinutes(seconds))
        );
        Assert.Equal(["00:59", "59:59", "01:00:00", "100:00:01"], new[] { 59, 3_599, 3_600, 360_001 }.Select(TimeAgo.TimeFormat));
        StorageHelper.WriteStorage(StorageHelper.LanguageKey, "Arabic");
        Assert.Equal("قبل 3 ساعات", TimeAgo.TimeAgoFrom(Time.UtcNow.AddHours(-3), applyRTL: false));
        Assert.Equal(I18n.RTL("ساعتان"), TimeAgo.TranslateTime(2, TimeAgo.HOUR));
        Assert.Equal(I18n.RTL("30 يومًا"), TimeAgo.TranslateDays(30));
    }

    [Theory]
    [InlineData("fa-IR")]
    [InlineData("th-TH")]
    public void Dates_of_the_server_are_the_same_on_every_device(string culture)
    {
        var before = CultureInfo.CurrentCulture;
        CultureInfo.CurrentCulture = new(culture);
        try
        {
            Assert.Equal(new DateTime(2024, 3, 1, 20, 30, 0), TimeAgo.ToUtcDateTime("2024-03-01T20:30:00Z"));
            Assert.Equal(new DateTime(2024, 3, 1, 20, 30, 0), TimeAgo.ToUtcDateTime("2024-03-01 20:30:00"));
        }
        finally
        {
            CultureInfo.CurrentCulture = before;
        }
    }
}
