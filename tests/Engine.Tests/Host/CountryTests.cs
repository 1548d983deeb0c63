using System.Globalization;

namespace Quorzel.Engine.Tests;

public class CountryTests
{
    /// <summary>Names of places at a table are made of numbers, and some countries write -1 with a hidden mark.</summary>
    [Fact]
    public void The_computers_country_shows_in_no_text()
    {
        CultureInfo.CurrentCulture = new("ar-JO");
        using var abroad = new TestHost(100, 200);
        Assert.Equal("seat-1 2.5", $"seat{-1} {2.5}");
        var elsewhere = "";
        var thread = new Thread(() => elsewhere = $"seat{-1}");
        thread.Start();
        thread.Join();
        Assert.Equal("seat-1", elsewhere);
    }
}
