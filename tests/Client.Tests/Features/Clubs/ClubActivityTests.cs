/*
 * Takes one player through a club's activities against a local server: joining, reading the rows,
 * then opening a table for the club. InitializeAsync starts the server before the test, the test
 * itself assigns the host, and DisposeAsync puts the host away before the server it talks to. Rows
 * and Held serve the middle part, where competitions are dispatched straight into the store.
 */
using Quorzel.LocalServer;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Client.Tests.Clubs;

public sealed class ClubActivityTests : IAsyncLifetime
{
    LocalServerHost server = null!;
    PlayingHost host = null!;

    public async Task InitializeAsync() => server = await LocalServerHost.StartAsync(FastServer.Usual);

    public async Task DisposeAsync()
    {
        host.Dispose();
        await server.DisposeAsync();
    }

    [Fact]
    public void Members_see_what_is_on_and_open_a_table_for_the_club()
    {
        host = new(server, new MemoryDisk(), language: "English");
        host.ComeHome();
        DeepLinking.GoTo("quorzel://clubs/1");
        host.Until(() => Scenes.Find("JoinClub") is { IsActive: true }, "the way in");
        host.Seconds(1);
        host.Click("JoinClub");
        host.Until(() => PopupsScheduler.ContainsPopup("joining_club") && InClubScene.ins!.home.IsActive, "the welcome inside");
        InClubScene.ins!.OpenSubSceneByName("activities");
        host.Until(() => Rows().Length == 2, "a competition and a table of residents");
        Assert.Equal((true, true), (Rows()[0].compDetails.IsActive, Rows()[1].gameDetails.IsActive));

        // Competition 1 stands in both lists. Ids 1, 2 and 3 plus the table make four rows, where
        // counting it twice would make five.
        UniduxWrapper.Dispatch(ClubsReducer.ActionCreator.SetClubCompetitions([Held(1, -1), Held(2, -1)], [Held(3, 7), Held(1, -1)]));
        host.Until(() => Rows().Length == 4, "each competition once");
        // Competition 3, organized by user 7, comes first and has no highlight; the two with
        // organizer -1 follow with theirs.
        Assert.Equal([false, true, true], Rows().Take(3).Select(row => row.systemCompHighlight.IsActive));

        // Nothing is dispatched in between, so the made-up competitions have to give way by
        // themselves.
        host.Until(() => Rows().Length == 2, "what is on by now", 30);

        host.Seconds(0.5);
        host.Click("NewActivity");
        host.Seconds(1);
        Assert.False(
            Scenes.FindFirst<CreateNewClubActivity>()!.competition.Interactable,
            "Competitions are held by those who lead the club"
        );
        host.Click("NewTable");
        host.Seconds(1);
        host.Click("Create");
        host.Until(() => OurSceneManager.GetActiveScene() == "InGame" && GameStore.GroupID == 1, "the club's table", 30);
    }

    /// <summary>
    /// Sorts by height on the screen, highest first, so that indexes follow what the player sees
    /// and not the order of the scene tree.
    /// </summary>
    static ClubActivitiesBar[] Rows() =>
        [.. Scenes.FindAll<ClubActivitiesBar>().Where(row => row.Object.IsActive).OrderByDescending(row => row.Transform.Position.Y)];

    static Competition Held(long id, int organizer) =>
        new()
        {
            id = id,
            game_module = "Vavader",
            name_term = "competitions.names.daily",
            user = new() { id = organizer },
        };
}
