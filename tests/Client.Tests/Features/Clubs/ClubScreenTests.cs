/*
 * Follows links, buttons and tabs on a club's screen, each test with a server and a client of its
 * own that end with the test. The first test runs once for each value of the routing setting,
 * because the way back differs between them. Find and UntilOpen look at the club's screen itself,
 * so that a test goes on when the right part is really there.
 */
using Quorzel.LocalServer;

namespace Quorzel.Client.Tests.Clubs;

/// <summary>The ways onto a club's screen, within it, and back, under both routers.</summary>
public sealed class ClubScreenTests
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task Links_lead_from_club_to_club_and_back(bool isNewer)
    {
        await using var server = await LocalServerHost.StartAsync(
            FastServer.Usual with
            {
                Settings = new() { ["use_new_routes_management"] = isNewer },
            }
        );
        using var host = new PlayingHost(server, new MemoryDisk(), language: "English");
        // The link comes without waiting for home, so the client has to keep it until it has
        // started.
        DeepLinking.GoTo("quorzel://clubs/5");
        UntilOpen(5);
        Assert.Equal("أهل الديرة", UniduxWrapper.State.GetState<ClubsState>().currentGroup!.name);
        host.Until(() => InClubScene.ins!.Object.GetInChildren<ClubInfo>() is not null, "what an outsider sees");
        // The inner page belongs to members; an outsider gets the club's information instead.
        Assert.False(InClubScene.ins!.home.IsActive);

        // The web address has to lead to a club just as the app's own scheme does, here from an
        // open club to another.
        DeepLinking.GoTo("https://www.quorzel.com/en/clubs/7");
        UntilOpen(7);
        host.Seconds(1);
        host.Click("BackArrow");
        // The newer routing remembers club 5 and returns there, while the older one goes straight
        // home.
        if (isNewer)
            UntilOpen(5);
        else
            host.Until(() => OurSceneManager.GetActiveScene() == "Home", "home");

        // The scene object may be there before its club is loaded, or still show the previous one,
        // so the id and the end of loading are checked too.
        void UntilOpen(long club) =>
            host.Until(
                () => InClubScene.ins is { Object.IsActive: true } && ClubsActions.IsOpen(club) && !OurSceneManager.loadingScene,
                $"club {club}"
            );
    }

    [Fact]
    public async Task A_guest_looks_around_talks_and_leaves()
    {
        await using var server = await LocalServerHost.StartAsync(FastServer.Usual);
        using var host = new PlayingHost(server, new MemoryDisk(), language: "English");
        host.ComeHome();
        ClubsActions.GetClubsList();
        host.Until(() => UniduxWrapper.State.GetState<ClubsState>().clubsList is not null, "the clubs");
        // Needs a club on the server's list that admits guests, since the button for them is what
        // the test clicks next.
        var club = UniduxWrapper.State.GetState<ClubsState>().clubsList!.Find(found => found.guests_enabled)!;
        DeepLinking.GoTo($"quorzel://clubs/{club.id}");
        host.Until(() => Find("JoinAsGuest") is not null, "the way in");
        host.Seconds(1);
        host.Click(Find("JoinAsGuest")!);
        host.Until(() => Find("LeaveGuest") is not null, "that the player is a guest");
        // Waits for earlier messages first, so that the guest's own is seen to come after them.
        // While no messages are loaded the comparison with null is false and the wait goes on.
        host.Until(() => ChatHelper.GetMessages($"k_{club.id}")?.Count > 1, "what members have said");
        host.Seconds(1);
        host.Click(Find("Message")!);
        host.Type("Hello");
        host.PressKey(Key.Enter);
        host.Until(() => ChatHelper.GetLastMessage($"k_{club.id}")?.Content() == "Hello", "the message");

        // The tab leads a guest back there.
        OurSceneManager.GoToScene("Home");
        host.ComeHome();
        host.Seconds(1);
        // The player belongs to no club but is still a guest in one, and the tab has to open that
        // club instead of the list.
        host.Click("Clubs");
        host.Until(() => Find("LeaveGuest") is not null, "the same club");
        host.Seconds(1);
        host.Click(Find("LeaveGuest")!);
        // Leaving has to clear the guest's club on the signed-in user as well as change the scene.
        host.Until(() => SignedIn.User!.group_for_guest is null && OurSceneManager.GetActiveScene() == "Home", "the way out");
    }

    [Fact]
    public async Task A_page_of_two_tabs_opens_at_the_one_that_is_named()
    {
        await using var server = await LocalServerHost.StartAsync(FastServer.Usual);
        using var host = new PlayingHost(server, new MemoryDisk());
        host.ComeHome();
        ClubsActions.CreateClub("River Card Players", "", "open");
        host.Until(() => Find("Ways") is not null, "the club");
        InClubScene.ins!.OpenSubSceneByName("posts");
        host.Until(() => Find("ClubPosts") is not null, "its posts");
        // Posts and information share a page that is already open, so naming the other tab has to
        // switch it: the posts must be gone, not just covered.
        InClubScene.ins.OpenSubSceneByName("clubInfo");
        host.Until(() => Find("About") is not null && Find("ClubPosts") is null, "what it is");
    }

    /// <summary>
    /// Gives null while no club's screen exists, and passes over inactive parts, so a hidden tab
    /// counts as absent.
    /// </summary>
    static SceneObject? Find(string name) =>
        InClubScene.ins?.Object.SelfAndDescendants().FirstOrDefault(part => part.IsActive && part.Name == name);
}
