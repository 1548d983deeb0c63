/*
 * Checks how division points, seasons, titles and new levels reach the player, with a scripted
 * server that answers requests and pushes frames when told to. Some tests write the signed-in
 * settings or the game list straight into the client's state and ask the helpers or the home tile;
 * others push `update_division_points` and look for what appears in the scene. Settings and
 * answers have to be in place before the code that reads them runs, so each test sets them first.
 */
using Quorzel.Client.Tests.Connection;
using Quorzel.Divisions;
using Quorzel.Models;

[assembly: FrameExample("update_division_points", """[{"game_module": "Vavader", "points": [10, 40], "max_level_points": 100}]""")]

namespace Quorzel.Client.Tests.Divisions;

using Helper = Quorzel.Divisions.Helper;

public sealed class DivisionsTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new instance for each case, so each row of a theory has its own server, which
    /// `Dispose` ends.
    /// </summary>
    readonly ScriptedServer server = new();

    public void Dispose() => server.Dispose();

    [Theory]
    [InlineData("Vavader", 0, true, true, true)]
    [InlineData("Vavader", null, true, true, false)]
    [InlineData("Chess", 5, true, false, false)]
    [InlineData("vavader", 5, false, false, false)]
    public void Points_are_shown_where_a_division_runs(string game, int? points, bool hasDivision, bool isRunning, bool isShown)
    {
        // Vavader runs, and Chess is listed without running, so its 5 points stay hidden. The name
        // is matched with its case, so "vavader" has no division at all. Points of 0 are shown,
        // but null is not.
        SignedIn.Settings!.active_divisions_list = [new() { game_module = "Vavader", running = true }, new() { game_module = "Chess" }];
        Assert.Equal(
            (hasDivision, isRunning, isShown),
            (
                Helper.IsGameModuleHaveDivision(game),
                Helper.IsDivisionRunning(game),
                Helper.CanShowDivisionsPoint(new Competition { game_module = game, division_points = points })
            )
        );
    }

    [Fact]
    public void Time_passes_from_when_the_settings_came()
    {
        server.Host.Clock.Advance(600);
        // 500 seconds were left when the settings came and 600 have passed, which makes -100; the
        // tolerance of 5 allows for time the test itself takes.
        Assert.Equal(-100, Helper.UpdateTimer(500), 5f);
    }

    [Fact]
    public void Home_goes_on_with_the_next_season()
    {
        UniduxWrapper.State.GetState<GameListState>().gameName = "Vavader";
        // The season has so little time left that it ends while the test waits.
        SignedIn.Settings!.active_divisions_list =
        [
            new()
            {
                id = 1,
                game_module = "Vavader",
                ends_at = 2,
            },
        ];
        // The title answer names the next division with an end far ahead, which is what lets the
        // timer come back after the closing statement.
        server.Answer(
            "get api/v4/divisions_titles/1001",
            """{"divisions_titles": {"Vavader": {"active_division": {"division_id": 2, "division_ends_at": "2099-01-01T00:00:00Z"}}}}"""
        );
        var tile = Scenes.Place(HomeButton.Build()).Get<HomeButton>()!;
        server.Host.Until(() => tile.endOfSeasonStatement.ActiveSelf, "the end");
        server.Host.Until(() => tile.timerObj.ActiveSelf, "the next season");
    }

    [Fact]
    public void A_hint_shows_once_for_each_division()
    {
        // The helper remembers what it has answered: the first 7 uses up the hint for that
        // division, the second gets none, and 8 still has its own.
        Assert.Equal([true, false, true], new long[] { 7, 7, 8 }.Select(Helper.ShouldShowMultiplierTooltip));
    }

    [Theory]
    [InlineData("[120, 180]", 200, "+60")]
    [InlineData("[180, 150]", 200, "+30")]
    [InlineData("[]", 200, null)]
    [InlineData("[120, 180]", 0, null)]
    public void What_a_game_has_brought_is_told_above_everything_if_it_is_known(string points, int most, string? shown)
    {
        // The text is the distance between the two points with a plus: 180 - 120 gives +60, and
        // 180 down to 150 gives +30. Without points, or with a maximum of 0, no notice is built
        // and the lookup yields null.
        server.Push("update_division_points", $$"""[{"game_module": "vavader", "points": {{points}}, "max_level_points": {{most}}}]""");
        Assert.Equal(shown, Scenes.FindFirst<Quorzel.Divisions.TopNotchUI>()?.plusPoints.Text);
    }

    [Fact]
    public void Gains_are_told_one_after_the_other()
    {
        // Both frames arrive before any wait, so the second gain comes while the first has still
        // to be told.
        foreach (var points in new[] { "[0, 10]", "[0, 20]" })
            server.Push("update_division_points", $$"""[{"game_module": "vavader", "points": {{points}}, "max_level_points": 200}]""");
        // The newest notice must carry the expected gain and be alone, so +20 passes only once the
        // notice for +10 has gone.
        foreach (var gain in new[] { "+10", "+20" })
            server.Host.Until(
                () =>
                    Scenes.FindAll<Quorzel.Divisions.TopNotchUI>() is [.., var last] all && last.plusPoints.Text == gain && all.Count == 1,
                gain
            );
    }

    [Fact]
    public void Titles_open_at_the_pinned_one_and_others_tell_that_they_can_be_pinned()
    {
        // The pinned game is the last of three, so that opening at the first card would fail the
        // test.
        server.Answer(
            "get api/v4/divisions_titles/1001",
            """{"divisions_titles": {"Baloot": {"active_division": {}}, "Trix": {"active_division": {}}, "Vavader": {"active_division": {}}}, "selected_game_module": "Vavader"}"""
        );
        DivisionsActions.LoadProfile(1001, null);
        server.Host.Until(() => Scenes.FindFirst<QuorzelGenericSwiper>() != null, "the titles");
        server.Host.Seconds(1);
        // The swiper's index is used on the list of cards, which relies on both having the same
        // order.
        var (cards, shown) = (Scenes.FindAll<DivisionsProfileBox>().ToList(), Scenes.FindFirst<QuorzelGenericSwiper>()!);
        Assert.Equal(("Vavader", false), (cards[shown.CurrentIndex].gameModule, cards.Exists(card => card.tooltip.Object.IsActive)));
        // One step back leaves the pinned card for one that is not pinned, and only there may the
        // hint appear.
        shown.PreviousTicket();
        server.Host.Until(() => cards.Exists(card => card.tooltip.Object.IsActive), "the hint");
    }

    [Fact]
    public void A_new_level_is_shown_and_can_be_left_though_its_pictures_never_come()
    {
        // The points are empty, so there is no gain to tell and only the new level is shown. Its
        // button must come without waiting for the icon.
        server.Push(
            "update_division_points",
            """[{"game_module": "Vavader", "points": [], "level_progression_info": {"old_level_icon": "https://x.example/1.png", "new_level_name": "divisions.level.house"}}]"""
        );
        server.Host.Until(() => Scenes.Find("Continue") is { IsActive: true }, "the button");
        server.Host.Click("Continue");
        server.Host.Until(() => !Quorzel.Shared.UI.Popups.Core.PopupsScheduler.IsPopupFromQueueOnScreen(), "its end");
    }
}
