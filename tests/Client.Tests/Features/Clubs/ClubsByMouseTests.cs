/*
 * Plays whole stories of joining a club, from founding it, asking or being invited up to being a
 * member, with clicks and keys on one side and plain requests on the other. InitializeAsync starts
 * the server, and each test calls Begin first, which fills host and other and opens the list of
 * clubs. Two of the stories end in Talk, which needs the club on the screen and the player in it.
 * Since others don't find a club before it is approved, each test lets UntilApproved pass before
 * it searches or invites.
 */
using Newtonsoft.Json.Linq;
using Quorzel.LocalServer;
using Quorzel.LocalServer.Tests;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Client.Tests.Clubs;

/// <summary>Two players find each other in a club: one by mouse, and somebody else who speaks to the same server.</summary>
public sealed class ClubsByMouseTests : IAsyncLifetime
{
    const string Name = "River Card Players",
        Api = "/en/api/v4/";

    /// <summary>Before that, others don't find a club.</summary>
    const double UntilApproved = 61;

    /// <summary>
    /// The server is set by InitializeAsync, the two below by Begin. DisposeAsync uses all three,
    /// so a test has to begin with Begin.
    /// </summary>
    LocalServerHost server = null!;
    PlayingHost host = null!;
    TestClient other = null!;

    public async Task InitializeAsync() => server = await LocalServerHost.StartAsync(FastServer.Usual);

    /// <summary>
    /// Both clients go before the server they are connected to.
    /// </summary>
    public async Task DisposeAsync()
    {
        other.Dispose();
        host.Dispose();
        await server.DisposeAsync();
    }

    [Fact]
    public void Who_founds_a_club_lets_another_in_and_they_talk()
    {
        Begin();
        host.Click("Found");
        // Keys go to whatever is selected, so typing has to wait until the field has the focus.
        host.Until(() => Selection.Current?.Name == "Name", "the first field");
        host.Type(Name);
        // The bar writes here, and presses whatever else the keys have reached.
        host.PressKey(Key.Tab);
        host.PressKey(Key.Space);
        host.ClickIn("club_creation", "Create");
        host.ClickIn("ensure_create_club");
        // Scene and store are filled separately, and Club!.id is read soon after, so both are
        // waited for.
        host.Until(() => InClubScene.ins is { Object.IsActive: true } && Club is not null, "the club");
        host.Until(() => PopupsScheduler.ContainsPopup("waiting_for_club_approval"), "what comes next");
        PopupsScheduler.DismissAll();
        host.Seconds(1);
        var club = Club!.id;
        // Lets the approval time go by on the host, or the search below would not find the club.
        host.Seconds(UntilApproved);

        CompetitionsHelper.ShowNewCompsCreationPopup("club");
        host.Seconds(1);
        Assert.True(Scenes.FindFirst<CreateClubCompetitionRenderer>()!.form.chatShare.Component.isOn, "Members hear of competitions");
        PopupsScheduler.DismissAll();
        host.Seconds(1);

        // The search is in small letters while the club's name begins with "River", so the match
        // can't depend on case.
        var found = JArray.Parse(host.Await(other.Send("GET", Api + "clubs/search", new() { ["name"] = "river" }), "the search", 30).Text);
        Assert.Equal(club, (long)found[0]["id"]!);
        Wait(other.Post($"{Api}clubs/{club}/group_join_requests"));
        // The request reaches the founder's client by itself. Its row must be there before Accept
        // can be pressed.
        host.Until(() => ClubsHelper.GetJoinRequests(Club).Count == 1, "the request");
        host.Seconds(0.5);
        host.Click(Part("members"));
        host.Seconds(1.5);
        host.Click(Part("Accept"));
        host.Until(() => ClubsHelper.GetClubMembers(Club).Count == 2, "the new member");
        host.Seconds(0.5);
        // Leaves the members for the chat of the club, where Talk looks for the field Message.
        host.Click("BackArrow");
        host.Seconds(0.6);

        Talk();
    }

    [Fact]
    public void Who_finds_a_club_asks_is_let_in_and_they_talk()
    {
        Begin();
        var founded = host.Await(
            other.Post(
                Api + "clubs",
                new()
                {
                    ["group"] = new JObject
                    {
                        ["name"] = Name,
                        ["group_type"] = "closed",
                        ["description"] = "Cards every evening after nine. Beginners are welcome, kind words are a must.",
                    },
                }
            ),
            "the other's club",
            30
        ).Body;
        host.Seconds(UntilApproved);
        host.Click("Search");
        host.Type("river");
        // Waits for the club by its id, since rows from before the search may still be on the
        // screen.
        host.Until(() => Rows().Any(row => row.ClubId == (long)founded["id"]!), "the club");
        host.Seconds(0.5);
        host.Click(Rows()[0].Object);
        host.Until(() => Club is not null, "the club");
        host.Seconds(1);
        host.Click(Part("RequestToJoin"));
        host.Until(() => PopupsScheduler.ContainsPopup("joining_club"), "what comes next");
        // Compares the key of the text, not its wording, so a new translation doesn't break the
        // test. A closed club gives "asked_to_join" first, and the popup has to turn to "welcome"
        // once the player is let in.
        Assert.Equal("clubs.asked_to_join", Scenes.FindFirst<ClubJoinPopup>()!.title.Term);
        // 1001 has to be the id of the player at the host, for the next wait is for him to be let
        // in.
        Wait(other.Post($"{Api}clubs/{founded["id"]}/group_users/accept_member", new() { ["user_id"] = 1001 }));
        host.Until(() => InClubScene.ins!.home.IsActive, "that the player is in");
        host.Until(() => Scenes.FindFirst<ClubJoinPopup>()!.title.Term == "clubs.welcome", "the welcome");
        PopupsScheduler.DismissAll();
        host.Seconds(1);
        Talk();
    }

    [Fact]
    public void Whoever_is_invited_hears_of_it_and_joins()
    {
        Begin();
        var group = new JObject
        {
            ["name"] = Name,
            ["group_type"] = "closed",
            ["description"] = "",
        };
        var club = host.Await(other.Post(Api + "clubs", new() { ["group"] = group }), "the other's club", 30).Body["id"]!;
        host.Seconds(UntilApproved);
        Wait(other.Send("POST", $"{Api}clubs/{club}/group_join_requests/invite", new() { ["ids"] = new JArray(1001) }));
        // A count that hasn't arrived yet reads as 0, so the wait simply goes on.
        host.Until(() => UserNotifications.CountData.GetValueOrDefault("alerts") == 1, "the invitation");
        host.Click("NotificationsHeaderButton");
        host.Until(() => Scenes.FindFirst<NewNotificationsRenderer>() is not null, "its row", 30);
        host.Click(Scenes.FindFirst<NewNotificationsRenderer>()!.ListItem);
        // Opening the notification must lead into the club and close the popups behind it, or they
        // would cover the buttons used next.
        host.Until(() => Club is not null && PopupsScheduler.IsListEmpty(), "the club");
        host.Seconds(1);
        Assert.True(Part("DeclineInvitation").IsActive);

        host.Click("BackArrow");
        host.Seconds(1);
        host.Click("Search");
        host.Type("river");
        host.Until(() => Rows().Any(row => row.ClubId == (long)club), "the club's row");
        host.Seconds(0.5);
        // The club is closed, yet its row offers to join at once, because the player has been
        // invited.
        host.Click(Rows()[0].joinButton.Object);
        host.Until(() => SignedIn.User!.group?.id == (long)club, "that the player is in");
    }

    /// <summary>Both write, and both read it.</summary>
    void Talk()
    {
        host.Click(Part("Message"));
        host.Type("Hello");
        host.PressKey(Key.Enter);
        // Takes the message from the other player's own connection, which shows that the server
        // passed it on and the sender's screen didn't merely echo it.
        var told = host.Await(other.Receive("updateChat"), "the message", 30);
        Assert.Equal("Hello", (string?)told[2]["content"]![0]);
        Wait(
            other.Call(
                "symposium",
                "send_message",
                new JObject
                {
                    ["channel_id"] = $"k_{Club!.id}",
                    ["content"] = "Good evening",
                    ["content_type"] = "text",
                    ["pseudo_message_id"] = "p",
                }
            )
        );
        // The channel of a club is "k_" and its id, the same on both sides; any other key would
        // find no message.
        host.Until(() => ChatHelper.GetLastMessage($"k_{Club!.id}")?.Content() == "Good evening", "the answer", 10);
        host.Seconds(0.5);
    }

    static GroupsListItem[] Rows() => [.. Scenes.FindAll<GroupsListItem>().Where(row => row.Object.IsActive)];

    /// <summary>On the screen of the club.</summary>
    static SceneObject Part(string name) => InClubScene.ins!.Object.SelfAndDescendants().First(part => part.IsActive && part.Name == name);

    /// <summary>
    /// The other player signs in before he connects, and connects before any story goes on, so that
    /// Receive and Call have a connection in Talk.
    /// </summary>
    void Begin()
    {
        host = new(server, new MemoryDisk(), language: "English");
        host.Window.Resize(new(1080, 1620));
        host.ComeHome();
        other = new(server.Address);
        Wait(other.SignIn("another"));
        Wait(other.Connect());
        host.Click("Clubs");
        host.Until(() => UniduxWrapper.State.GetState<ClubsState>().clubsList is not null, "the clubs");
        host.Seconds(1);
    }

    static Quorzel.Models.Group? Club => UniduxWrapper.State.GetState<ClubsState>().currentGroup;

    void Wait(Task task) => host.Until(() => task.IsCompletedSuccessfully, "the other player", 30);
}
