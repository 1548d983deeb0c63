using Newtonsoft.Json.Linq;
using Quorzel.LocalServer;
using Quorzel.Shared.UI.Popups.Core;
using Quorzel.Shared.UI.Popups.Core.Helpers;

namespace Quorzel.Client.Tests.Arenas;

/// <summary>The screen of the arenas, by mouse. What the server tells of arenas is the test's own.</summary>
public sealed class ArenaScreenTests : IAsyncLifetime
{
    const string Prizes =
        """[{"name": "zirovav.players", "show_badge": true, "reward_bundle_ranges": [{"min_rank": 1, "max_rank": 2, "reward_bundle": {"tokens": 300}}]}, {"name": "zirovav.players", "reward_bundle_ranges": [{"min_rank": 3, "max_rank": 4, "reward_bundle": {"xps": 10}}]}]""";

    LocalServerHost server = null!;
    PlayingHost host = null!;

    public async Task InitializeAsync()
    {
        server = await LocalServerHost.StartAsync(FastServer.Options());
        host = new(server, new(), language: "English");
        host.Frames();
        StorageHelper.ES3_Save(StorageHelper.Zirovav_Onboarding_Shown, true);
        host.ComeHome();
    }

    public async Task DisposeAsync()
    {
        host.Dispose();
        await server.DisposeAsync();
    }

    static ZirovavArena Screen => ZirovavArena.Instance!;

    static bool IsOn(ArenaPage page) => page.Object.IsActive && !Screen.PagesInTransition;

    static long Me => SignedIn.User!.id;

    void Answer(string path, string body, int times = 1) =>
        server.Control.Plan(
            new(path)
            {
                Status = 200,
                Body = body,
                Times = times,
            }
        );

    static string Offers(bool isJoined = false) => $$"""{"arenas": [{{Offer(12, isJoined)}}, {{Offer(13, false)}}]}""";

    static string Offer(int id, bool isJoined) =>
        $$"""{"id": {{id}}, "state": "new", "name": "zirovav.title", "num_players": 4, "num_rounds": 2, "entry_fee": 100, "joined": {{(isJoined ? "true" : "false")}}, "active_arena_id": {{(isJoined ? 600 : 0)}}, "arena_reward_bundles_categories": {{Prizes}}}""";

    /// <param name="players">By their ids, with a mark behind those who are out.</param>
    static JObject Game(string state, params string[] players)
    {
        var game = JObject.Parse(Offer(600, isJoined: true));
        game["state"] = state;
        game["players"] = new JArray(
            players.Select(player => new JObject
            {
                ["id"] = long.Parse(player.TrimEnd('!'), System.Globalization.CultureInfo.InvariantCulture),
                ["login"] = "Player" + player,
                ["state"] = player.EndsWith('!') ? "finished" : "playing",
            })
        );
        game["previous_round_scores"] = new JObject(players.Select((player, i) => new JProperty(player.TrimEnd('!'), 100 - 10 * i)));
        return game;
    }

    void Push(string command, params object[] arguments) => server.Control.Push(new JArray([command, .. arguments]));

    void OpenList()
    {
        Answer("arena_options", Offers(), times: 5);
        DeepLink.Open("quorzel://zirovav");
        host.Until(() => Screen != null && Screen.ListPage.Cards.GetAllInChildren<ArenaListItem>().Count == 2, "the list");
    }

    [Fact]
    public void An_arena_is_joined_after_a_question_and_left_again()
    {
        OpenList();
        host.Click("Arena");
        host.Until(() => IsOn(Screen.DetailsPage), "the arena");
        Assert.Equal(
            [1, 2],
            Screen
                .DetailsPage.prizeLevels.GetAllInChildren<RankBadge>()
                .Select(badge => int.Parse(badge.rankText.Text, System.Globalization.CultureInfo.InvariantCulture))
        );
        Assert.Equal(4, Screen.DetailsPage.prizeLevels.GetAllInChildren<ArenaPrizeGridItem>().Count);

        host.Click("Join");
        host.Until(() => PopupsScheduler.ContainsPopup(ArenaJoinConfirmationPopup.PopupName), "the question");
        host.Click("Confirm");
        host.Until(
            () =>
                server.Log.Entries.Any(entry =>
                    entry
                        .ToString()
                        .Contains("""["arenas","Solitaire",{"source":"arenas_list","arena_option_id":12}]""", StringComparison.Ordinal)
                ),
            "the search"
        );

        Push("arenas_enqueued", new JObject { ["queue_timeout"] = 6 });
        host.Until(CompetitionPopupsHelper.CompetitionsMatchmakingPopUpExists, "the search on display");
        Push("go_to_arena", Game("new", $"{Me}", "7"));
        host.Until(() => IsOn(Screen.JoinedPage), "the arena that was joined");
        Assert.Equal(
            (2, 2),
            (
                Screen.JoinedPage.playerGroups.GetAllInChildren<ArenaPlayerUI>().Count,
                Screen.JoinedPage.playerGroups.SelfAndDescendants().Count(part => part.Name == "EmptySeat")
            )
        );

        // Its card leads to the prizes, and these back to the arena.
        host.Click("Arena");
        host.Until(() => IsOn(Screen.DetailsPage), "the prizes");
        host.Click("Join");
        host.Until(() => IsOn(Screen.JoinedPage), "the arena again");
        Answer("arenas/leave", "{}");
        host.Click("ArenaButton");
        host.Until(() => PopupsScheduler.ContainsPopup("leave_arena_confirmation"), "the question");
        host.Click("PrimaryButton");
        Push("leave_arena");
        host.Until(() => IsOn(Screen.ListPage), "the list");
        Assert.False(ZirovavArena.IsInActiveArena);
    }

    [Fact]
    public void Whoever_is_out_of_an_arena_may_join_it_from_where_its_prizes_are_seen()
    {
        OpenList();
        Push("update_arena", Game("new", $"{Me}"));
        host.Until(() => ZirovavArena.IsInActiveArena, "the arena");
        Screen.TransitionToPage(ZirovavArena.Page.ArenaDetailsPage, ZirovavArena.ArenaGame);
        host.Until(() => IsOn(Screen.DetailsPage), "the prizes");
        Assert.Equal("zirovav.back_to_lobby", Screen.DetailsPage.buttonText.Term);
        Push("leave_arena");
        host.Until(() => Screen.DetailsPage.buttonText.Term == "zirovav.join", "the offer");
    }

    [Fact]
    public void News_during_a_slide_count_once_it_is_over()
    {
        OpenList();
        Push("update_arena", Game("new", $"{Me}"));
        host.Until(() => ZirovavArena.IsInActiveArena, "the arena");
        Screen.TransitionToPage(ZirovavArena.Page.JoinedArenaPage, ZirovavArena.ArenaGame);
        Answer("arenas/600", new JObject { ["arena"] = Game("new", $"{Me}") }.ToString());
        Assert.True(Screen.PagesInTransition);
        ZirovavArena.OnArenaLeft();
        host.Until(() => IsOn(Screen.ListPage) && !Screen.JoinedPage.Object.IsActive, "the list");
    }

    [Fact]
    public void Whoever_is_out_is_set_apart_and_the_results_go_by_the_last_round()
    {
        OpenList();
        Push("update_arena", Game("running", $"{Me}", "7", "8", "9!"));
        host.Until(() => ZirovavArena.IsInActiveArena, "the arena");
        ZirovavArena.GoToJoinedArena();
        host.Until(() => IsOn(Screen.JoinedPage), "the players");
        Assert.Equal(
            [
                [Me, 7, 8],
                [9],
            ],
            Groups()
        );

        Push("update_arena", Game("finished", "9!", $"{Me}!", "7!", "8!"));
        host.Until(() => Groups().Count == 2 && Groups()[0].Count == 2, "the results");
        Assert.Equal(
            [
                [9, Me],
                [7, 8],
            ],
            Groups()
        );

        static List<List<long>> Groups() =>
            Screen
                .JoinedPage.playerGroups.GetAllInChildren<ArenaPlayersGroup>()
                .ConvertAll(group => group.Object.GetAllInChildren<ArenaPlayerUI>().ConvertAll(player => player.userDetails.id));
    }

    [Fact]
    public void A_link_shows_the_arena_that_it_names_and_one_that_cannot_be_had_the_list()
    {
        Answer("arena_options", Offers(), times: 5);
        Answer("arenas/13", $$"""{"arena": {{Offer(13, false)}}}""");
        DeepLink.Open("quorzel://zirovav?id=13");
        host.Until(() => Screen != null && Screen.DetailsPage.buttonArea.IsActive && !OurSceneManager.loadingScene, "the arena");

        Answer("arenas/12", $$"""{"arena": {{Offer(12, false).Replace("100", "250", StringComparison.Ordinal)}}}""");
        DeepLink.Open("quorzel://zirovav?id=12");
        host.Until(() => Screen.sharedContentParent.GetInChildren<ArenaListItem>()!.entryFeeText.Text == "250", "the other arena");

        OurSceneManager.GetBack();
        host.Until(() => IsOn(Screen.ListPage), "the list");
        OurSceneManager.GetBack();
        host.Until(() => OurSceneManager.GetActiveScene() == "Home" && !OurSceneManager.loadingScene, "home");
        server.Control.Fail("arenas/14", 404);
        DeepLink.Open("quorzel://zirovav?id=14");
        host.Until(() => Screen != null && IsOn(Screen.ListPage), "the list");
    }

    [Fact]
    public void Who_lacks_the_fee_is_offered_tokens()
    {
        Answer("arenas/13", $$"""{"arena": {{Offer(13, false).Replace("100", "9000000", StringComparison.Ordinal)}}}""");
        DeepLink.Open("quorzel://zirovav?id=13");
        host.Until(() => Screen != null && Screen.DetailsPage.buttonArea.IsActive && !OurSceneManager.loadingScene, "the arena");
        host.Click("Join");
        host.Until(() => PopupsScheduler.ContainsPopup(ArenaJoinConfirmationPopup.PopupName), "the question");
        host.Click("Confirm");
        host.Until(() => PopupsScheduler.ContainsPopup("instant_purchase_popup"), "the offer");
        Assert.DoesNotContain(server.Log.Entries, entry => entry.Name == "matchmaking/join");
    }
}
