/*
 * Plays through a founder's dealings with a club on a local server: creating it, writing its
 * rules, waiting for approval, chatting, deleting and restoring it, and looking at its trophies.
 * Most tests begin with Found, which assigns the host and creates the club, and go on with Press;
 * the one about the form creates its own. Where a reply has to be a certain one, it is planned on
 * the server's Control before the client asks. DisposeAsync ends the host before the server.
 */
using Quorzel.LocalServer;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Client.Tests.Clubs;

/// <summary>What a founder does with his club, from its rules to its end and back.</summary>
public sealed class ClubRunningTests : IAsyncLifetime
{
    LocalServerHost server = null!;
    PlayingHost host = null!;

    /// <summary>
    /// Looked up in the store each time, because the current club can be replaced or cleared by
    /// what a test does.
    /// </summary>
    static Group Club => UniduxWrapper.State.GetState<ClubsState>().currentGroup!;

    static TextField Line => InClubScene.ins!.chat.Input.Component.nativeInput;

    public async Task InitializeAsync() => server = await LocalServerHost.StartAsync(FastServer.Usual);

    public async Task DisposeAsync()
    {
        host.Dispose();
        await server.DisposeAsync();
    }

    [Fact]
    public void A_form_whose_name_is_taken_comes_back_as_it_was()
    {
        host = new(server, new MemoryDisk(), language: "English");
        host.ComeHome();
        // Home may ask for the deleted ones only now.
        server.Control.Plan(new("clubs/index_deleted"));
        // The refusal serves one request: the first try gets status 422, and the second, with
        // nothing changed in the form, goes through.
        server.Control.Fail("clubs", 422, """{"error": {"msg": "Taken"}}""");
        CreateClubButton.OnPress();
        host.ClickIn(CreateClub.Id, "Name");
        host.Type("River Card Players");
        host.ClickIn(CreateClub.Id, "Description");
        host.Type("Every evening");
        host.ClickIn(CreateClub.Id, "Create");
        host.ClickIn("ensure_create_club");
        // Waits for whichever popup tells of the refusal, that is, a top one that is neither the
        // form nor its confirmation.
        host.Until(() => PopupsScheduler.TopPopupId is not (null or CreateClub.Id or "ensure_create_club"), "the refusal");
        PopupsScheduler.Dismiss();
        // Nothing is typed again, so the name and description in the store below prove that the
        // form kept them.
        host.ClickIn(CreateClub.Id, "Create");
        host.ClickIn("ensure_create_club");
        host.Until(() => Club is { name: "River Card Players", description: "Every evening" }, "the club");
    }

    [Fact]
    public void Rules_being_typed_outlast_what_happens_in_the_club()
    {
        Found();
        Press("Menu");
        Press("rulesButton");
        Press("Edit");
        Press("Rules");
        host.Type("Kind words only");
        // A change to another part of the club arrives in the middle of typing. A screen that
        // filled its field from the store again would lose the text before Save.
        UniduxWrapper.Dispatch(ClubsReducer.ActionCreator.UpdateClubDescription("Something else"));
        host.Frames(3);
        Press("Save");
        host.ClickIn("club_rules_edit");
        host.Until(() => Club.rules == "Kind words only", "the new rules");
    }

    [Fact]
    public void A_founder_who_waits_for_approval_can_write_as_soon_as_it_is_there()
    {
        Found();
        Club.approved = false;
        // The flag above is changed on the stored object itself, which tells nobody; dispatching
        // the same club makes the screen take notice.
        UniduxWrapper.Dispatch(ClubsReducer.ActionCreator.UpdateCurrentClub(Club));
        var scene = InClubScene.ins!;
        host.Until(() => scene.pending.IsActive && !scene.chat.Input.Object.IsActive, "the wait");
        // The test approves nothing itself. The approval has to come from the server and swap the
        // notice for the input line without the screen being opened again.
        host.Until(() => !scene.pending.IsActive && scene.chat.Input.Object.IsActive, "the line to write in", 20);
    }

    [Fact]
    public void The_clubs_chat_gives_way_to_other_conversations_and_to_pages()
    {
        Found();
        Press("Message");
        host.Type("Who plays");
        // Another conversation takes over the chat, and the club's has to step aside. The
        // half-written line must still be there when it returns.
        SocialViewManager.ShowConversationPopup("f_1");
        host.Until(() => !InClubScene.ins!.chat.Object.IsActive, "the conversation above the club's");
        host.Seconds(1);
        SocialViewManager.DismissAll(immediate: false);
        host.Until(() => IsChatOpen() && Line.Text == "Who plays", "the club's chat again");

        InClubScene.ins!.OpenMembersList();
        host.Until(() => !IsChatOpen(), "a page in its place");
        host.Seconds(1);
        SocialViewManager.ToggleSocialView(true, false);
        Press("Chat1");
        host.Until(() => IsChatOpen() && PopupsScheduler.IsListEmpty(), "the way back to the chat");
        host.Seconds(1);
        // Typed without a click on the line, so this also checks that the way back gives it the
        // focus and puts the cursor at the end.
        host.Type(" with me?");
        Assert.Equal("Who plays with me?", Line.Text);

        // Both are needed: the store must have the club's channel as the current one, such as
        // "k_5" for club 5, and the input line must be visible.
        static bool IsChatOpen() => UniduxWrapper.State.GetState<ChatState>().channelID == $"k_{Club.id}" && Line.Object.IsActive;
    }

    [Fact]
    public void A_deleted_club_comes_back_with_its_founder()
    {
        Found();
        // Kept now, because Club no longer leads to this club once it is deleted.
        var club = Club.id;
        Press("Menu");
        Press("clubSettingButton");
        Press("DeleteOrLeave");
        host.ClickIn("delete_club");
        host.Until(() => SignedIn.User is { group: null } && OurSceneManager.GetActiveScene() == "Home", "a start without a club", 30);
        DeepLinking.GoTo("quorzel://settings");
        // The settings may come as a screen of their own or over the current one, so either sign
        // will do.
        host.Until(
            () => Scenes.Find("DeletedClubsSetting") is { IsActive: true } || OurSceneManager.GetActiveScene() == "Settings",
            "the settings"
        );
        host.Seconds(1);
        Scenes.FindAll<Quorzel.Shared.UI.Settings.SettingsProfileRenderer>()[0].DisplayDeletedClubsList();
        host.Until(() => Scenes.FindAll<Quorzel.Clubs.DeletedClubItem>().Exists(row => row.Object.IsActive), "the deleted club");
        host.Seconds(0.6);
        host.Click(Scenes.FindAll<Quorzel.Clubs.DeletedClubItem>().Find(row => row.Object.IsActive)!.Object);
        Press("Restore");
        // The restored club has to arrive in three places: on the screen, in the signed-in user
        // and as the store's own club.
        host.Until(
            () =>
                InClubScene.ins is { Object.IsActive: true }
                && SignedIn.User!.group?.id == club
                && UniduxWrapper.State.GetState<ClubsState>().myClubID == club,
            "the club, as one's own"
        );
    }

    [Fact]
    public void The_wall_shows_each_trophy_once_and_those_beyond_its_places()
    {
        Found();
        const string trophies = """
            {"all_group_trophies": [{"category": "tables", "trophies": [{"group_trophy_id": 1, "name": "Die"}, {"group_trophy_id": 2}, {"group_trophy_id": 3}, {"group_trophy_id": 4}, {"group_trophy_id": 5}, {"group_trophy_id": 6}]}, {"category": "tables", "trophies": [{"group_trophy_id": 7}]}],
             "grouped_trophies": {"tables": [{"group_trophy_id": 1, "acquired_group_trophy_id": 11}], "journeys": [{"group_trophy_id": 99, "acquired_group_trophy_id": 12}]},
             "group_trophies_progress": {"total_trophy_points": 0}}
            """;
        // Planned for several requests, as the wall is opened twice and may ask more than once.
        server.Control.Plan(
            new($"clubs/{Club.id}/acquired_group_trophies")
            {
                Status = 200,
                Body = trophies,
                Times = 9,
            }
        );
        // The second round shows that opening the wall again does not add its trophies to those of
        // the first.
        for (var i = 0; i < 2; i++)
        {
            InClubScene.ins!.OpenClubTrophy();
            // The list holds seven trophies in two groups of one category. Trophy 99 is acquired
            // but not listed and gets a slot of its own, which makes eight. Acquired are two: 1
            // and 99.
            host.Until(() => Slots().Count == 8, "the trophies");
            host.Seconds(0.5);
            Assert.Equal(2, Slots().Count(slot => slot.isAcquired));
            InClubScene.ins.CloseSubScene();
            host.Seconds(0.5);
        }

        // Gives an empty list until the shelf exists, so that the wait above can go on asking.
        static List<TrophyShelf> Slots() =>
            [.. ClubTrophiesShelf.ins?.Object.SelfAndDescendants().Select(part => part.Get<TrophyShelf>()).OfType<TrophyShelf>() ?? []];
    }

    /// <summary>
    /// Must come first in a test that uses it, as it creates the host. It leaves the player in a
    /// new club, with the notice about approval dismissed so that it does not cover the buttons.
    /// </summary>
    void Found()
    {
        host = new(server, new MemoryDisk(), language: "English");
        host.ComeHome();
        ClubsActions.CreateClub("River Card Players", "", "open");
        host.Until(() => PopupsScheduler.ContainsPopup("waiting_for_club_approval"), "the club");
        PopupsScheduler.DismissAll();
        host.Seconds(1);
    }

    /// <summary>
    /// Waits until the named object is active and gives the screen a moment to settle before
    /// clicking, so that presses can follow one another directly.
    /// </summary>
    void Press(string name)
    {
        host.Until(() => Scenes.Find(name) is { IsActive: true }, name);
        host.Seconds(0.6);
        host.Click(name);
    }
}
