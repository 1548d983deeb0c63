/*
 * Checks game events and power events piece by piece: prize texts, countdowns, joining, switching
 * between events, the events page, rankings and team scores. The scripted server holds prepared
 * answers, pushes frames and lists the requests it got in `Asked`, while its host moves the clock
 * and runs frames. Results are read from the client's state or from the scene. `Open`, `Count` and
 * `Show` set up prizes, a countdown or a whole screen without going through the menus.
 */
using Quorzel.Client.Tests.Connection;
using Quorzel.Shared.UI.Popups.Core;
using static Quorzel.GameEventsHelper;

[assembly: FrameExample("updateEventUser", """[{"id": 3, "game_event_id": 5, "wins": 2, "lives": 1, "claimed_prizes": [1]}]""")]
[assembly: FrameExample("updatePowerEventPoints", """[[{"power_event_id": 3, "power_event_team_id": 1, "new_points": 50}]]""")]

namespace Quorzel.Client.Tests.Events;

public sealed class GameEventTests : IDisposable
{
    readonly ScriptedServer server = new();

    /// <summary>
    /// Fetched anew each time, so that an assertion sees the state after the latest dispatch.
    /// </summary>
    static GameEventState Slice => UniduxWrapper.State.GetState<GameEventState>();

    public void Dispose() => server.Dispose();

    [Fact]
    public void A_level_tells_its_prizes_with_what_belongs_to_each()
    {
        // Item 8 is cached in version 3, the version the prize names, so its text can be made
        // without asking the server.
        StorageHelper.UpdateCachedItemValue(
            new()
            {
                id = 8,
                item_version = 3,
                applies_on = "gift",
                data = new()
                {
                    trans = new() { en = "Rose", ar = "وردة" },
                },
            },
            "{}",
            useIdAsKey: true
        );
        // Only level 3 has a real bundle; null for 4, the empty list for 5 and the missing 6 must
        // all count as no prize.
        Open(
            """{"3": [{"tokens": 50, "xps": 0, "lives_cnt": 2, "mini_items": [{"id": 99}, {"id": 8, "item_version": 3}], "items_details": [{"id": 8, "amount": 3, "duration_days": 0.25}]}], "4": null, "5": []}"""
        );

        // The 0 xps give no entry. Tokens and lives carry -1 in place of an item id, and item 99
        // is listed although it has no details.
        Assert.Equal(
            [(PrizesTypes.Tokens, -1), (PrizesTypes.Life, -1), (PrizesTypes.Items, 99), (PrizesTypes.Items, 8)],
            GetPrizesListInRewardBundle(3, 0)
        );
        Assert.Equal([true, false, false, false], new[] { 3, 4, 5, 6 }.Select(PrizeExists));
        // An item that is not known has version -1.
        Assert.Equal((3, -1), (GetItemVersion(8), GetItemVersion(7)));
        var text = "";
        // Index 1 among the items of the first bundle is item 8: an amount of 3 gives "x3", and
        // 0.25 days are 6 hours. The text is checked right after the call, so the callback has to
        // run within it.
        GetPrizeTextWithDuration("Items", 3, 0, 1, prize => text = prize);
        Assert.Equal("x3 Rose\n6 hours", text);
    }

    /// <summary>
    /// The event lasts 100 seconds. 90,061 seconds are a day, an hour, a minute and a second, of
    /// which only the day is told; 3909 are 1:05:09. At -1 it has begun and 99 seconds are left,
    /// shown as 01:39; at -100 none are left.
    /// </summary>
    [Theory]
    [InlineData(90_061, "Starts in: 1 day")]
    [InlineData(7200, "Starts in: 2 hours")]
    [InlineData(3909, "Starts in: 01:05:09")]
    [InlineData(59, "Starts in: 00:59")]
    [InlineData(-1, "Ends in: 01:39")]
    [InlineData(-100, "The event is over")]
    public void The_countdown_says_what_comes_next(int untilStart, string shown)
    {
        var countdown = Count(untilStart, 100);
        Assert.Equal(shown, countdown.text.Text);
    }

    [Fact]
    public void A_countdown_that_has_slept_through_the_end_goes_on()
    {
        var countdown = Count(10, 100);
        var changes = 0;
        countdown.Changed.Add(() => changes++);
        // The event starts after 10 seconds and ends after 110, so one jump of 500 passes both,
        // and `Changed` may still fire only once.
        server.Host.Clock.Advance(500);
        server.Host.Until(() => changes > 0);
        Assert.Equal((1, "The event is over"), (changes, countdown.text.Text));
    }

    [Fact]
    public void A_wrong_code_is_not_the_end_of_joining()
    {
        server.Answer("post api/v4/game_events/5/game_event_users", "", 500);
        // The two texts in the list become `game_module` and `num_seats`, and a missing code is
        // sent as null. The comparison with the whole of `Asked` also shows that the failed
        // request is not repeated.
        GameEventActions.JoinEvent(5, "tokens", null, ["Baloot", "2"]);
        server.Host.Until(() => PopupsScheduler.ContainsPopup("something_went_wrong"));
        Assert.Equal(
            [
                """post api/v4/game_events/5/game_event_users {"payment_method":"tokens","entry_code":null,"game_module":"Baloot","num_seats":"2"}""",
            ],
            server.Asked
        );
    }

    [Fact]
    public void An_event_is_joined_once_however_often_it_is_asked_for()
    {
        server.Answer("post api/v4/game_events/5/game_event_users", """{"event_user": {"id": 1, "game_event_id": 5}}""");
        GameEventActions.JoinEvent(5, "tokens", "1234", null);
        // No frame runs between the calls, so the second comes while the first is still under way
        // and must not send anything.
        GameEventActions.JoinEvent(5, "tokens", "1234", null);
        server.Host.Until(() => Slice.currentUser is not null);
        Assert.Single(server.Asked);
    }

    [Fact]
    public void Only_what_belongs_to_the_open_event_is_shown()
    {
        server.Answer("get api/v4/game_events/4", """{"game_event": {"id": 4}}""");
        server.Answer("get api/v4/game_events/5", """{"game_event": {"id": 5}, "event_user": {"id": 1, "game_event_id": 5, "wins": 3}}""");
        // Three requests overlap, and the event asked for last has to win whatever else is
        // answered.
        GameEventActions.GetGameEvent(5);
        GameEventActions.GetGameEvent(4);
        GameEventActions.GetGameEvent(5);
        server.Host.Until(() => Slice.currentEvent is not null);
        // A game of another event, which the player has left, is over.
        server.Push("updateEventUser", """[{"id": 2, "game_event_id": 4, "wins": 0}]""");
        // A few frames let an unwanted change show itself; the wins must stay 3 and not become the
        // 0 of event 4.
        server.Host.Frames(5);
        Assert.Equal((5, 3), (Slice.currentEvent!.id, Slice.currentUser!.wins));

        // Leaving while the request is open must also drop its answer, so no event comes back
        // afterwards.
        GameEventActions.GetGameEvent(4);
        GameEventActions.Leave();
        server.Host.Frames(5);
        Assert.Null(Slice.currentEvent);
    }

    [Fact]
    public void Who_looks_at_the_second_page_comes_back_when_its_banner_goes()
    {
        // BANNER stands for the one part that differs between the two answers.
        const string Events = """{"game_events": [{"id": 1}], "expandable_banners": BANNER}""";
        server.Answer("get api/v4/events", Events.Replace("BANNER", """{"type": "game_events"}""", StringComparison.Ordinal));
        Show("Scenes/AllEvents");
        var page = AllEvents.Instance!;
        server.Host.Until(() => page.Expandable.Column.GetInChildren<GameEventBox>() is not null);
        page.EnableExpandableList(true);
        // A page is on screen when its horizontal offset is 0, which is how both moves are
        // recognised.
        server.Host.Until(() => page.Expandable.Transform.AnchoredPosition.X == 0);
        // Takes the place of the first answer for the same address, and is seen only when the page
        // asks again.
        server.Answer("get api/v4/events", Events.Replace("BANNER", "null", StringComparison.Ordinal));
        page.GetEvents();
        server.Host.Until(() => page.Main.Transform.AnchoredPosition.X == 0);
    }

    [Fact]
    public void The_last_minutes_of_a_ranking_are_announced_and_then_it_is_shown()
    {
        Show("Scenes/InEvent");
        server.Host.Frames();
        UniduxWrapper.Dispatch(
            GameEventReducer.ActionCreator.UpdateCurrentGameEvent(
                new()
                {
                    id = 5,
                    num_levels = 3,
                    has_leaderboard = true,
                    starts_at = Time.UtcNow.AddDays(-1),
                    ends_at = Time.UtcNow.AddMinutes(12),
                }
            )
        );
        // About 12 minutes are left, too many for the warning. After 180 more seconds about 9 are
        // left and it shows; after another 600 the event is over, the warning goes and the ranking
        // is requested.
        server.Host.Seconds(3);
        var warning = InEventRenderer.Instance!.leaderboardWarning;
        Assert.False(warning.IsActive);
        server.Host.Clock.Advance(180);
        server.Host.Until(() => warning.IsActive);
        server.Host.Clock.Advance(600);
        server.Host.Until(() => !warning.IsActive);
        server.Host.Until(() => server.Asked.Contains("get api/v4/game_events/5/leaderboard"));
    }

    /// <summary>
    /// Puts a screen's template under a canvas of its own, stretched to fill it, so its parts can
    /// be found and laid out as in the running client.
    /// </summary>
    static void Show(string screen)
    {
        var shown = Resources.Load<Template>(screen)!.Build();
        shown.Transform.Fill();
        Scenes.Place(new SceneObject("Screen") { Components = { new Canvas() }, Children = { shown } });
    }

    [Fact]
    public void Scores_reach_the_teams_of_the_open_contest()
    {
        UniduxWrapper.Dispatch(
            PowerEventReducer.ActionCreator.MergeCurrentPowerEvent(new() { id = 3, teams = [new() { id = 1 }, new() { id = 2 }] })
        );
        // Only the first entry fits: contest 3 and team 2 get 50. The second belongs to contest 4
        // and the third to a team that contest 3 does not have, so team 1 stays at 0.
        server.Push(
            "updatePowerEventPoints",
            """[[{"power_event_id": 3, "power_event_team_id": 2, "new_points": 50}, {"power_event_id": 4, "power_event_team_id": 1, "new_points": 9}, {"power_event_id": 3, "power_event_team_id": 7, "new_points": 9}]]"""
        );
        Assert.Equal([0, 50], UniduxWrapper.State.GetState<PowerEventState>().currentPowerEvent!.teams!.Select(team => team.score));
    }

    [Fact]
    public void That_enough_was_brought_is_told_once_for_each_contest()
    {
        Show("Scenes/InPowerEvent");
        server.Host.Frames();
        // The contests are tried in order, and coming back to 1 after 2 shows that each is
        // remembered, not just the latest.
        Assert.Equal([true, true, false, false], new[] { 1, 2, 1, 2 }.Select(IsTold));

        static bool IsTold(int contest)
        {
            // The screen's contest is set before the dispatch, so that the update belongs to the
            // one being shown.
            InPowerEvent.powerEventId = contest;
            UniduxWrapper.Dispatch(
                PowerEventReducer.ActionCreator.UpdateCurrentPowerEvent(
                    new()
                    {
                        power_event = new() { id = contest, ends_at = Time.UtcNow.AddDays(1) },
                        power_event_user = new(),
                    }
                )
            );
            var isTold = PopupsScheduler.ContainsPopup("PowerEventReachPopUp");
            // Without this a popup from one call would still be there in the next and count as
            // told.
            PopupsScheduler.DismissAll();
            return isTold;
        }
    }

    /// <summary>
    /// A number goes into the amount with its plus, which stands before it in English and after it
    /// in Arabic. Without a number the amount is empty and the reward takes the plus. Colour tags
    /// are dropped, and English rewards get capitals.
    /// </summary>
    [Theory]
    [InlineData("English", "300 tokens", "+300", "Tokens")]
    [InlineData("English", "<color=#F7B900>3 days</color>", "+3", "Days")]
    [InlineData("English", "a table", "", "+A Table")]
    [InlineData("Arabic", "300 توكنز", "300+", "توكنز")]
    [InlineData("Arabic", "طاولة", "", "طاولة+")]
    public void What_adverts_add_is_told_with_a_plus(string language, string text, string amount, string reward)
    {
        I18n.ChangeLanguage(language);
        Assert.Equal((amount, reward), EventPrizesAdsButtonRenderer.Part(text));
    }

    /// <summary>
    /// The prizes must be a JSON object keyed by level, as the cast fails on anything else.
    /// </summary>
    static void Open(string prizes) =>
        UniduxWrapper.Dispatch(
            GameEventReducer.ActionCreator.UpdateCurrentGameEvent(
                new() { id = 5, levels_reward_bundles = (Newtonsoft.Json.Linq.JObject)Json.Parse(prizes) }
            )
        );

    /// <summary>
    /// `untilStart` may be negative for an event that has already begun, and `lasts` counts from
    /// the start, not from now.
    /// </summary>
    EventCountdown Count(int untilStart, int lasts)
    {
        var label = new Label();
        var countdown = new EventCountdown { text = label };
        Scenes.Place(new SceneObject("Countdown") { Transform = { Size = new(2000, 100) }, Components = { label, countdown } });
        var start = TimeAgo.ConvertFromUnixTimestamp(TimeAgo.ConvertToUnixTimestamp(Time.UtcNow) * 1000).AddSeconds(untilStart);
        countdown.StartCountdown(start, start.AddSeconds(lasts));
        // One frame lets the countdown write its text before a caller reads it.
        server.Host.Frames();
        return countdown;
    }
}
