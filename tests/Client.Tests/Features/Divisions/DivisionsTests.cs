using Quorzel.Client.Tests.Connection;
using Quorzel.Models;

[assembly: FrameExample("update_division_points", """[{"game_module": "Vavader", "points": [10, 40], "max_level_points": 100}]""")]

namespace Quorzel.Client.Tests.Divisions;

using Helper = Quorzel.Divisions.Helper;

public sealed class DivisionsTests : IDisposable
{
    readonly ScriptedServer server = new();

    public void Dispose() => server.Dispose();

    [Theory]
    [InlineData("Vavader", 0, true, true, true)]
    [InlineData("Vavader", null, true, true, false)]
    [InlineData("Chess", 5, true, false, false)]
    [InlineData("vavader", 5, false, false, false)]
    public void Points_are_shown_where_a_division_runs(string game, int? points, bool hasDivision, bool isRunning, bool isShown)
    {
        SignedIn.Settings!.active_divisions_list = [new() { game_module = "Vavader", running = true }, new() { game_module = "Chess" }];
        Assert.Equal((hasDivision, isRunning, isShown),
            (Helper.IsGameModuleHaveDivision(game), Helper.IsDivisionRunning(game), Helper.CanShowDivisionsPoint(new Competition { game_module = game, division_points = points })));
    }

    [Fact]
    public void Time_passes_from_when_the_settings_came()
    {
        server.Host.Clock.Advance(600);
        Assert.Equal(-100, Helper.UpdateTimer(500), 5f);
    }

    [Fact]
    public void A_hint_shows_once_for_each_division()
    {
        Assert.Equal([true, false, true], new long[] { 7, 7, 8 }.Select(Helper.ShouldShowMultiplierTooltip));
    }
}
