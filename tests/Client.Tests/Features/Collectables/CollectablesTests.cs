/*
 * Checks collectables against a ScriptedServer, which gives prepared answers by verb and address
 * and keeps in Asked what was requested. Some tests call the helpers alone; the others start an
 * action or open a screen, then let server.Host run until the answer has come through. An answer
 * has to be set before the request that needs it. Popups and the previewed collection are global,
 * so tests look there for the outcome.
 */
using System.Text;
using Newtonsoft.Json.Linq;
using Quorzel.Client.Tests.Connection;
using Quorzel.Collectables;
using Quorzel.Collectables.Helpers;
using Quorzel.Interface;
using Quorzel.Shared.UI.Popups.Core;

[assembly: FrameExample("lootBoxRewarded", """[{"loot_box": {"id": 5, "name": "chest"}, "user_item_id": 77}]""")]
[assembly: FrameExample(
    "timedLootBoxRewarded",
    """[{"slots": [{"id": 1}], "slot_to_add": {"id": 1, "usable": true, "loot_box": {"id": 5}}, "slots_with_extra": [{"id": 2, "usable": false}]}]"""
)]

namespace Quorzel.Client.Tests.Collectables;

public sealed class CollectablesTests : IDisposable
{
    readonly ScriptedServer server = new();

    public void Dispose() => server.Dispose();

    static ItemCollection? Shown => UniduxWrapper.State.GetState<CollectablesState>().previewItemCollection;

    [Theory]
    [InlineData("", 0, "locked")]
    [InlineData("-", 0, "locked")]
    [InlineData("+-", 0, "unlocked")]
    [InlineData("+-", 1, "upgradable")]
    [InlineData("++", 2, "unlocked")]
    public void A_collection_opens_with_its_first_level(string claimed, int level, string state)
    {
        // Each sign is a level, "+" if claimed, and the number counts from 0. In "+-" level 1 is
        // the unclaimed one after a claimed one, so it is upgradable; in "++" level 2 lies past
        // the end, and the collection stays unlocked.
        var collection = new ItemCollection
        {
            number_of_levels = claimed.Length,
            levels = [.. claimed.Select(mark => new Level { claimed = mark == '+' })],
        };
        Assert.Equal(state, CollectablesHelper.GetCurrentCollectionState(collection, level));
    }

    [Fact]
    public void Cards_count_no_more_than_they_are_needed()
    {
        // Of card 5 the player has 7 but 3 are needed, so 3 count. Card 6 is missing and card 8
        // has -1, so both count 0: the sum is 3 and the set is not complete.
        Dictionary<int, int> mine = new() { [5] = 7, [8] = -1 },
            needed =
                new()
                {
                    [5] = 3,
                    [6] = 2,
                    [8] = 1,
                };
        Assert.Equal(3, CollectablesHelper.GetNumberOfOwnedCollectablesFromRequired(mine, needed));
        Assert.False(CollectablesHelper.HasUserCollectedAllRequiredItems(mine, needed));
        Assert.True(CollectablesHelper.HasUserCollectedAllRequiredItems(mine, new() { [5] = 7 }));
        // No cards at all are enough when nothing is required.
        Assert.True(CollectablesHelper.HasUserCollectedAllRequiredItems(null, []));
    }

    [Fact]
    public void The_first_page_carries_the_filters_and_later_ones_their_token()
    {
        const string path = "get api/v4/special_items_store/permanent_store_collections?page_size=20&page_token=";
        // The first page has no token from the server, so the client makes one from its filters,
        // as JSON in Base64. Filters left null don't appear in it. Escaping is needed because
        // Base64 may contain +, / and =.
        var token = Uri.EscapeDataString(Convert.ToBase64String(Encoding.UTF8.GetBytes("""{"filters":{"rarity":"epic"}}""")));
        server.Answer(
            path + token,
            """{"item_collections": [{"id": 1}], "pagination": {"next_page_token": "a+b", "has_next_page": true}}"""
        );
        var pages = new List<string>();
        CollectablesActions.GetPermanentCollectables(
            (found, page) => pages.Add($"{found.Count} {page?.next_page_token}"),
            () => pages.Add("none"),
            20,
            null,
            "epic",
            null
        );
        server.Host.Until(() => pages.Count == 1);
        // The plus sign of the token must arrive as %2B, since a bare + in a query is commonly
        // read as a space. The empty answer has no collections, so the second callback is called.
        server.Answer(path + "a%2Bb", "{}");
        CollectablesActions.GetPermanentCollectables(null, () => pages.Add("none"), 20, "a+b", null, null);
        server.Host.Until(() => pages.Count == 2);
        Assert.Equal(["1 a+b", "none"], pages);
        // The body names page_token only when the caller passed one: the token made from filters
        // is in the address alone.
        Assert.Equal([$$"""{{path}}{{token}} {"page_size":20}""", $$"""{{path}}a%2Bb {"page_size":20,"page_token":"a+b"}"""], server.Asked);
    }

    [Fact]
    public void A_page_that_failed_is_asked_for_again_with_the_next_scroll()
    {
        const string path = "get api/v4/item_collections?filters%5Bstate%5D=in_progress&filters%5Bseason_state%5D=inactive";
        string Page(int first, bool hasMore) =>
            Json.Write(
                new JObject
                {
                    ["item_collections"] = new JArray(
                        Enumerable.Range(first, 12).Select(id => new JObject { ["id"] = id, ["number_of_levels"] = 1 })
                    ),
                    ["pagination"] = new JObject { ["next_page_token"] = "b", ["has_next_page"] = hasMore },
                }
            );
        server.Answer(path, Page(1, hasMore: true));
        var screen = Resources.Load<Template>("Scenes/UpgradableCollectableItems")!.Create(Scenes.Find("LightBoxCanvas")!);
        var scroll = screen.GetInChildren<ScrollView>(includeInactive: true)!;
        server.Host.Until(() => scroll.Content!.Object.ChildCount > 0, "the first page");
        // Takes the place of the good answer for the same address, so the next scroll fails and
        // the one after the third Answer succeeds.
        server.Answer(path, "", 500);
        Scroll(until: 2);
        server.Host.Until(() => PopupsScheduler.ContainsPopup("something_went_wrong"), "the failure");
        PopupsScheduler.DismissAll();
        server.Answer(path, Page(13, hasMore: false));
        // The third question shows that the failure didn't leave the list waiting or take it for
        // finished.
        Scroll(until: 3);

        void Scroll(int until) =>
            server.Host.Until(
                () =>
                {
                    // Goes to and fro between 0.1 and 0.3 near the lower end, so each look is a
                    // new scroll. A fixed position would move the list once and then no more.
                    scroll.NormalizedPosition = new(0, scroll.NormalizedPosition.Y > 0.2f ? 0.1f : 0.3f);
                    // Wants the exact number, so a client that asks more often than expected can
                    // pass it by and fail.
                    return server.Asked.Count == until;
                },
                $"question {until}"
            );
    }

    [Fact]
    public void What_explains_a_season_counts_down_with_its_heading()
    {
        // It would soon tell that there is no connection.
        Scenes.Find("OurWebSocket")!.Destroy();
        var heading = new CollectablesSectionHeader("Season") { Object = { Transform = { Size = new(Theme.CanvasWidth, 100) } } };
        Scenes.Find("LightBoxCanvas")!.Children.Add(heading);
        // Starts with 600 seconds. After 65 of them 535 are left, which is 8 minutes and 55
        // seconds, so the popup must begin with "00:08"; a popup that counted from 600 anew would
        // not.
        heading.Init("collectables.seasonal_section_title", null, CollectablesPopupsHelper.InfoPopupType.Seasonal, 600);
        server.Host.Seconds(65);
        server.Host.Click("Help");
        server.Host.Until(
            () =>
                PopupsScheduler.GetPopupFromList("info_button_seasonal")?.SceneObject?.FindDeepChild("Left")?.Get<Label>()
                    is { Text: var left }
                && left.StartsWith("00:08", StringComparison.Ordinal),
            "the time left"
        );
    }

    /// <summary>The new level is told of whatever is open by then, and changes nothing else that is.</summary>
    [Theory]
    [InlineData(12, 3)]
    [InlineData(13, 1)]
    public void A_new_level_belongs_to_the_collection_that_was_paid_for(int open, int level)
    {
        // Tells the store that level 40 belongs to collection 12, before that level is paid for.
        UniduxWrapper.Dispatch(
            CollectablesReducer.ActionCreator.UpdatePreviewItemCollection(
                new()
                {
                    id = 12,
                    number_of_levels = 5,
                    levels = [new() { id = 40 }],
                }
            )
        );
        server.Answer("post api/v4/item_collection_levels/advance", """{"item_collection": {"id": 12, "current_level_number": 3}}""");
        CollectablesActions.AdvanceItemCollectionLevel(40);
        var shown = new ItemCollection { id = open, current_level_number = 1 };
        // Changes what is open after the request was made and before the frames in which its
        // answer is taken in. With 12 open the level goes from 1 to 3; with 13 open it has to stay
        // 1.
        UniduxWrapper.Dispatch(CollectablesReducer.ActionCreator.UpdatePreviewItemCollection(shown));
        server.Host.Frames(10);
        Assert.Equal((open, level), (Shown!.id, Shown.current_level_number));
    }

    [Fact]
    public void Slots_know_the_time_of_the_server()
    {
        server.Answer("get api/v4/loot_box_slots", """{"slots": [{"id": 3, "unlocking_started_at": null}], "server_time": 1700000000}""");
        TimedLootBoxSlots? found = null;
        CollectablesActions.GetTimedLootBoxes((_, slots) => found = slots);
        server.Host.Until(() => found != null);
        // The clock runs on from the server's time while the test does, hence the range of five
        // seconds.
        Assert.InRange(ServerClock.Now, 1_700_000_000, 1_700_000_005);
        // A slot that nobody has started to unlock keeps null and doesn't become 0, which would be
        // a time.
        Assert.Equal((3, (int?)null), (found!.Slots![0].Id, found.Slots[0].UnlockingStartedAt));
    }

    [Fact]
    public void A_first_visit_that_the_server_refuses_can_be_left_and_made_again()
    {
        server.Answer("post api/v4/special_items_store/onboarding_finished", "", 500);
        // Shown before the action, so that the wait below can see the refusal close it. The visit
        // stays unfinished and can be made again.
        PopupsScheduler.Show(new BasePopup(CollectablesPopupsHelper.MascotPopup) { Message = "Hold it" });
        CollectablesActions.FinishOnBoarding();
        server.Host.Until(() => !PopupsScheduler.ContainsPopup(CollectablesPopupsHelper.MascotPopup));
        Assert.False(CollectablesHelper.DidUserFinishOnBoarding());
    }
}
