using Quorzel.LocalServer;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Client.Tests.Competitions;

/// <summary>The list of a game's competitions, and the ways into and out of it.</summary>
public sealed class CompetitionListTests : IAsyncLifetime
{
    LocalServerHost server = null!;

    static CompetitionState Slice => UniduxWrapper.State.GetState<CompetitionState>();

    public async Task InitializeAsync() => server = await LocalServerHost.StartAsync(FastServer.Usual);

    public async Task DisposeAsync() => await server.DisposeAsync();

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task A_card_leads_into_the_room_and_back_to_the_same_game(bool isNewer)
    {
        await using var other = await LocalServerHost.StartAsync(
            FastServer.Usual with
            {
                Settings = new() { ["use_new_routes_management"] = isNewer },
            }
        );
        using var host = new PlayingHost(other, new MemoryDisk(), language: "English");
        host.ComeHome();
        host.Seconds(0.5);
        host.Click("Competitions");
        Card(host, "Vavader");

        // Another game than home's is chosen on the list's own screen.
        AllCompetitionsView.Show();
        host.Until(() => Scenes.FindAll<GameBar>().Count > 1, "the games");
        host.Seconds(0.6);
        host.Click(Scenes.FindAll<GameBar>().Find(bar => bar.icon.Sprite == FavGameBar.GetGameSprite("Baloot"))!.Object);
        var card = Card(host, "Baloot");
        var wanted = card.model!.id;
        host.Seconds(0.6);
        host.Click(card.organizerAvatar.Object.Parent!);
        host.Until(() => Slice.CurrentCompetition?.id == wanted && !OurSceneManager.loadingScene, "the room");
        host.Seconds(1);
        host.Click("BackArrow");
        host.Until(() => OurSceneManager.GetActiveScene() == "AllCompetitions" && !OurSceneManager.loadingScene, "the list");
        Card(host, "Baloot");
        host.Seconds(0.5);
        host.Click("BackArrow");
        host.Until(() => OurSceneManager.GetActiveScene() == "Home" && Slice is { Competitions: null, gameModule: "Vavader" }, "home");
    }

    /// <summary>The first one that has a room, once those of the game are listed.</summary>
    static CompetitionBox Card(PlayingHost host, string game)
    {
        CompetitionBox? found = null;
        host.Until(
            () =>
                (
                    found = Scenes
                        .FindAll<CompetitionBox>()
                        .Find(box => box.Object.IsActive && box.model is { rapid_competition: not true } shown && shown.game_module == game)
                )
                    is not null,
            $"the competitions of {game}",
            10
        );
        return found!;
    }

    [Fact]
    public void An_empty_page_says_so_and_one_that_fails_does_not_load_for_ever()
    {
        server.Control.Plan(new("competitions/competitions") { Status = 500, Times = 1 });
        using var host = new PlayingHost(server, new MemoryDisk(), language: "English");
        host.ComeHome();
        host.Forgive(() =>
        {
            OurSceneManager.GoToScene("AllCompetitions");
            host.Until(
                () => Scenes.FindAll<CompetitionsList>().Exists(page => page.Object.FindDeepChild("NothingHere") is { IsActive: true }),
                "that there are none"
            );
        });
    }

    [Fact]
    public void Once_the_time_of_a_listed_competition_is_up_the_list_is_asked_for_again()
    {
        using var host = new PlayingHost(server, new MemoryDisk(), language: "English");
        host.ComeHome();
        OurSceneManager.GoToScene("AllCompetitions");
        Card(host, "Vavader");
        var asked = TimesAsked();
        Slice.Competitions!.First(competition => competition is { round: 0, must_start_before: not null }).must_start_before = 1;
        host.Until(() => TimesAsked() > asked, "the question", 10);

        int TimesAsked() => server.Log.Entries.Count(entry => entry.Name.Contains("competitions/competitions", StringComparison.Ordinal));
    }

    [Fact]
    public void The_list_shows_that_a_competition_begins()
    {
        using var host = new PlayingHost(server, new MemoryDisk(), language: "English");
        host.ComeHome();
        OurSceneManager.GoToScene("AllCompetitions");
        var joined = Card(host, "Vavader").model!;
        CompetitionActions.RequestToJoin(joined, "tokens", source: null, sourceId: null, static () => { });
        host.Until(() => Slice.Competitions!.First(listed => listed.id == joined.id).round > 0, "the first round", 120);
    }

    [Fact]
    public void A_search_that_finds_nothing_ends_without_a_word()
    {
        server.Control.Plan(
            new("competitions/find_me_competition")
            {
                Status = 422,
                Body = """{"error": {"msg": "None"}}""",
                Times = 1,
            }
        );
        using var host = new PlayingHost(server, new MemoryDisk(), language: "English");
        host.ComeHome();
        OurSceneManager.GoToScene("AllCompetitions");
        Card(host, "Vavader");
        host.Seconds(1);
        host.Click("FindMe");
        host.Until(
            () =>
                server.Log.Entries.Any(entry => entry.Name.EndsWith("find_me_competition", StringComparison.Ordinal))
                && !PopupsScheduler.ContainsPopup(CompetitionsMatchmakingPopUp.PopupName),
            "the end of the search"
        );
        host.Frames(3);
        Assert.True(PopupsScheduler.IsListEmpty());
    }

    [Fact]
    public void Pages_hold_what_belongs_there_in_the_order_chosen()
    {
        using var host = new ClientHost();
        SignedIn.LookIn(() => new User { id = 7 }, () => Json.Read<UserSettings>("""{"shown_rooms_game_modules": ["Pool"]}"""));
        UniduxWrapper.Dispatch(
            CompetitionReducer.ActionCreator.UpdateCompetitionList(
                new()
                {
                    competitions =
                    [
                        new()
                        {
                            id = 1,
                            round = 0,
                            entry_fee = 50,
                            user = new() { id = -1 },
                        },
                        new()
                        {
                            id = 2,
                            round = 0,
                            entry_fee = 10,
                            user = new() { id = 3 },
                        },
                        new() { id = 3, round = 2 },
                        new() { id = 4, round = -1 },
                        new()
                        {
                            id = 5,
                            round = -1,
                            mine = true,
                        },
                        new()
                        {
                            id = 6,
                            round = -2,
                            mine = true,
                        },
                    ],
                }
            )
        );
        Assert.Equal("1 2|3|5 4|5 6", Pages());
        UniduxWrapper.Dispatch(CompetitionReducer.ActionCreator.UpdateSortType("money_a"));
        UniduxWrapper.Dispatch(CompetitionReducer.ActionCreator.UpdateGameModule("Pool"));
        Assert.Equal("1|2|3 -2 5 4|5 6", Pages());

        static string Pages() =>
            string.Join(
                '|',
                Enumerable
                    .Range(0, 4)
                    .Select(page =>
                        string.Join(' ', CompetitionPages.Fill((CompetitionPage)page, UniduxWrapper.State).Select(one => one.id))
                    )
            );
    }
}
