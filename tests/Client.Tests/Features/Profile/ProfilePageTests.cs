/*
 * Checks the newer profile page against a scripted web instead of a server. Answer builds replies
 * from the fields record, collections and status at the moment of each request, so a test changes
 * them before it triggers the request they are meant for. Open sets the record, asks for a player
 * and waits for the finished page; Shows and Asked then tell which parts are visible and how often
 * an address was requested. Relations and new names arrive apart from the web, as pushes or store
 * dispatches.
 */
using System.Collections.Specialized;
using System.Text;
using Newtonsoft.Json.Linq;
using Quorzel.Client.Tests.Connection;
using Quorzel.Interface;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;
using Quorzel.Shared.UI.UserProfile;

namespace Quorzel.Client.Tests.Profiles;

public sealed class ProfilePageTests : IDisposable
{
    const long Me = 1001,
        Huda = 7;

    /// <summary>
    /// Starts with a comma because Open puts it straight after the avatar, inside the same JSON
    /// object.
    /// </summary>
    const string Everything = """
        ,"level":38,"country":"Jordan","ar_country":"الأردن","country_code":"jo","bio":"Coffee first","group":{"id":4,"name":"Jasmine","members_count":38},
        "division_title":{"id":7,"title":"games.Vavader","game_module":"Vavader"},"profile_badges":[3],
        "profile_settings":{"badges":{"order":2,"enabled":true},"gifts":{"order":0,"enabled":true},"collectables":{"order":1,"enabled":true},"show_bio":true,"allow_enlarge_avatar":true}
        """;

    // Each test begins with a frame: from then on it runs on the engine's thread.
    readonly OnlineHost online = new();
    string record = "",
        collections = "[]";
    /// <summary>
    /// Used for player records and collections alike; other addresses are answered with an empty
    /// object without it.
    /// </summary>
    int status = 200;

    /// <summary>
    /// The answers are scripted and the setting for the new page is switched on before a test can
    /// open a profile.
    /// </summary>
    public ProfilePageTests()
    {
        online.Socket.Accept();
        Web.Answer = Answer;
        SignedIn.Settings!.use_new_profile_page = true;
    }

    public void Dispose() => online.Dispose();

    ClientHost Host => online.Host;

    ScriptedWeb Web => (ScriptedWeb)Host.Engine.Platform.Web;

    /// <summary>
    /// Looked up on each access, so it is null while no page is open and follows a page that was
    /// opened again.
    /// </summary>
    static SceneObject? Page => Scenes.Find("UserProfilePage(Clone)");

    /// <summary>
    /// The first match wins: an address with /users/ in it gets the record even if it ends in
    /// item_collections.
    /// </summary>
    WebAnswer Answer(WebRequest request) =>
        request.Address.AbsolutePath switch
        {
            var path when path.Contains("/users/", StringComparison.Ordinal) => ScriptedWeb.Text($$"""{"user":{{record}}}""", status),
            var path when path.EndsWith("item_collections", StringComparison.Ordinal) => ScriptedWeb.Text(
                $$"""{"item_collections":{{collections}}}""",
                status
            ),
            _ => ScriptedWeb.Text("{}"),
        };

    /// <summary>
    /// Sets the record before asking, since the request may be answered as soon as frames run. The
    /// collectables section is among the parts waited for, so tests can count its request from here
    /// on.
    /// </summary>
    void Open(long id, string more = "")
    {
        record = $$"""{"id":{{id}},"login":"Huda","avatar":"q:default"{{more}}}""";
        CoplayersHelper.GetUser(id);
        Host.Until(() => Shows("Lines") && Shows("CollectablesSection"), "the page", 1);
        Host.Seconds(0.5);
    }

    /// <summary>
    /// False for a missing page, a missing part and an inactive part alike, which lets it serve as
    /// a condition while the page is still being built.
    /// </summary>
    static bool Shows(string part) => Page.OrNull()?.FindDeepChild(part) is { IsActive: true };

    /// <summary>
    /// Compares the end of the path, so users/7 does not count requests for anything below that
    /// player.
    /// </summary>
    int Asked(string path) => Web.Asked.Count(request => request.Address.AbsolutePath.EndsWith(path, StringComparison.Ordinal));

    /// <summary>
    /// Sends one row of the coplayers push; the relation is its fifth value, and the others stay
    /// the same for all tests.
    /// </summary>
    static void Push(long id, int relation) =>
        MuxReceiver.ExecCommand(
            (JArray)Json.Parse($$"""["coplayers", [[{{id}}, "Huda", "", null, {{relation}}, 0, null, "{}", 1, true, ""]]]""")
        );

    /// <summary>
    /// Empty records show what a page does without: another's page drops the badges, while the own
    /// one keeps them with a hint on earning and offers to add a bio. The expected names must
    /// follow the order of the parts array, as they are compared as one joined string.
    /// </summary>
    [Theory]
    [InlineData(Huda, "", "BefriendButton SideMenu GiftsSection")]
    [InlineData(Huda, Everything, "Country ProfileClub DivisionTitleProfile Story BefriendButton SideMenu BadgesSection GiftsSection")]
    [InlineData(Me, "", "PlayerNumber AddBio EditProfile BadgesSection HowToEarn GiftsSection")]
    [InlineData(Me, Everything, "Country PlayerNumber ProfileClub DivisionTitleProfile Story EditProfile BadgesSection GiftsSection")]
    public void Each_page_shows_what_there_is_and_nothing_else(long id, string more, string shown)
    {
        Host.Frames();
        SignedIn.User!.player_number = "4820";
        Open(id, more);
        string[] parts =
        [
            "Country",
            "PlayerNumber",
            "ProfileClub",
            "DivisionTitleProfile",
            "Story",
            "AddBio",
            "BefriendButton",
            "SideMenu",
            "EditProfile",
            "BadgesSection",
            "HowToEarn",
            "GiftsSection",
        ];
        Assert.Equal(shown, string.Join(' ', parts.Where(Shows)));
    }

    [Fact]
    public void The_sections_stand_in_their_owners_order()
    {
        Host.Frames();
        Open(Huda, Everything);
        // The record gives gifts order 0, collectables 1 and badges 2, which differs from the
        // order in which it lists them.
        Assert.Equal(
            ["gifts", "collectables", "badges"],
            Page!.FindDeepChild("Sections")!.Children.Where(section => section.IsActive).Select(section => section.Name)
        );
    }

    /// <summary>
    /// One button serves three relations with different requests: at 0 it asks for state 3, at 3 it
    /// goes back to 0, and at 4 it asks for 1.
    /// </summary>
    [Theory]
    [InlineData(0, "BefriendButton", 3)]
    [InlineData(3, "BefriendButton", 0)]
    [InlineData(4, "BefriendButton", 1)]
    [InlineData(1, "FriendButton", 0)]
    [InlineData(5, "UnblockButton", 0)]
    public void What_the_player_is_to_the_other_decides_about_the_button(int relation, string button, int wanted)
    {
        Host.Frames();
        Open(Huda);
        // The record carries no relation, so the push decides about the button, and it has to
        // reach a page that is already open.
        Push(Huda, relation);
        Host.Frames(2);
        Assert.Equal([button], new[] { "BefriendButton", "FriendButton", "UnblockButton" }.Where(Shows));
        Host.Click(button);
        // Ending relation 1 raises a question first. Nothing is sent until its first button is
        // pressed, here by calling the callback directly.
        if (relation == 1)
        {
            Host.Until(() => PopupsScheduler.ContainsPopup("remove_friend"), "the question");
            PopupsScheduler.GetPopupFromList("remove_friend")!.Buttons![0].Callback!();
        }
        Host.Until(() => Asked("coplayers/transition") == 1, "the request");
        // The id travels as a string and the state as a number, so the body is compared as exact
        // text.
        Assert.Equal(
            $$"""{"id":"7","state":{{wanted}}}""",
            Encoding.UTF8.GetString(Web.Asked.Last(request => request.Method == "POST").Body!)
        );
    }

    [Fact]
    public void A_page_may_grow_out_of_the_picture_that_was_pressed()
    {
        Host.Frames();
        SignedIn.Settings!.profile_page_shared_content_animation_enabled = true;
        var picture = new PlayerPicture(100);
        Scenes.Place(new SceneObject("Screen") { Components = { new Canvas(), new CanvasScaler() }, Children = { picture } });
        picture.Component.SetUser(new MinUser { id = Huda, avatar = "q:default" });
        // Set by hand because the page is opened from the picture here and not through Open.
        record = """{"id":7,"login":"Huda"}""";
        UserProfilePage.LoadProfilePageWithSharedContent(picture.Component);
        Host.Until(() => Shows("CollectablesSection"), "the page", 1);
        Host.Seconds(0.5);
        var panel = Page!.Find("Panel")!;
        // At the end of the growth the panel fills the page and its corners are square, while the
        // pressed picture stays invisible until the page is gone.
        Assert.Equal((Page.Transform.Size, 0f), (panel.Transform.Size, panel.Get<RoundedImage>()!.Radius.TopLeft));
        Assert.Equal(0, picture.Object.Get<TransparencyGroup>()!.Alpha);
        PopupsScheduler.DismissAll();
        Host.Seconds(0.5);
        Assert.Equal(1, picture.Object.Get<TransparencyGroup>()!.Alpha);
    }

    [Fact]
    public void A_page_without_an_answer_closes_and_says_so()
    {
        Host.Frames();
        status = 500;
        record = "{}";
        CoplayersHelper.GetUser(Huda);
        Host.Until(() => PopupsScheduler.ContainsPopup("something_went_wrong"), "the message");
        Assert.False(PopupsScheduler.ContainsPopup("profile_7"));
        // Id 0 opens nothing at all, so this can be checked at once without running frames.
        CoplayersHelper.GetUser(0);
        Assert.False(PopupsScheduler.ContainsPopup("profile_0"));
    }

    [Fact]
    public void The_own_page_is_asked_for_again_after_another_and_stays_without_an_answer()
    {
        Host.Frames();
        Open(Me);
        // Opening the page has already asked once, so only a count above this one proves a new
        // request.
        var before = Asked($"users/{Me}");
        Host.Click("AllBadges");
        Host.Until(() => PopupsScheduler.ContainsPopup(CoplayersHelper.BadgesPopup), "the badges");
        // Must fail before the badges are closed, because closing them is what makes the page ask
        // again. Unlike the first load, this failure keeps the page open and shows no message.
        status = 500;
        PopupsScheduler.Dismiss(CoplayersHelper.BadgesPopup);
        Host.Until(() => Asked($"users/{Me}") > before, "the next question");
        Host.Seconds(0.5);
        Assert.Equal((true, false), (Shows("BadgesSection"), PopupsScheduler.ContainsPopup("something_went_wrong")));
    }

    [Fact]
    public void Whoever_closes_it_early_hears_no_more_of_it()
    {
        Host.Frames();
        record = """{"id":7}""";
        CoplayersHelper.GetUser(Huda);
        // Closes the page before any further frame runs, so the answer arrives when nobody is
        // waiting. It must then neither fill PlayerProfile nor raise a message.
        PopupsScheduler.Dismiss(UserProfilePage.CurrentlyOpenProfilePopupId!);
        Host.Until(() => Asked("users/7") == 1, "the request");
        Host.Seconds(1);
        Assert.Null(UniduxWrapper.State.GetState<GlobalState>().PlayerProfile);
        Assert.True(PopupsScheduler.IsListEmpty());
    }

    [Fact]
    public void A_new_name_is_seen_at_once_on_the_own_page_alone()
    {
        Host.Frames();
        // The same update of the own user goes out on both pages. The record says Huda each time,
        // so Nour on the own page can only come from the update, and the other page must ignore
        // it.
        foreach (var (id, name) in new[] { (Me, "Nour"), (Huda, "Huda") })
        {
            Open(id);
            UniduxWrapper.Dispatch(
                SettingsReducer.ActionCreator.UpdateUser(
                    new()
                    {
                        user = new()
                        {
                            id = Me,
                            login = "Nour",
                            avatar = "q:hidden",
                        },
                        user_settings = SignedIn.Settings,
                    }
                )
            );
            Host.Frames(2);
            Assert.Equal(name, Page!.FindDeepChild("Lines")!.GetInChildren<LoginTextUI>()!.login!.Text);
            PopupsScheduler.DismissAll();
            // Leaves time for the page to go, since the next round finds its page by the same
            // name.
            Host.Seconds(1);
        }
    }

    [Fact]
    public void However_often_collectables_change_they_are_asked_for_once_each_time()
    {
        Host.Frames();
        Open(Huda);
        var before = Asked("item_collections");
        // Three changes without a frame between them must lead to one request: the count goes from
        // 1 to 2, not to 4.
        for (var i = 0; i < 3; i++)
            UniduxWrapper.Dispatch(CollectablesReducer.ActionCreator.UpdatePreviewItemCollection(null));
        Host.Seconds(0.2);
        Assert.Equal((1, before + 1), (before, Asked("item_collections")));
    }

    [Fact]
    public void The_wall_has_shelves_of_three_which_a_failure_leaves_standing()
    {
        Host.Frames();
        // Seven items fill two shelves of three and leave one for the last.
        collections = Json.Write(new JArray(Enumerable.Range(1, 7).Select(id => new JObject { ["id"] = id })));
        PlayerProfileHelper.ShowCollectableWallPopup(Huda);
        // Reads the children anew at each call, because the shelves may be rebuilt after a change.
        SceneObject[] Shelves() => [.. Scenes.Find("Shelves")!.Children];
        Host.Until(() => Shelves().Length == 3, "the shelves");
        Assert.Equal([3, 3, 1], Shelves().Select(shelf => shelf.Find("Items")!.ChildCount));
        status = 500;
        var before = Asked("item_collections");
        UniduxWrapper.Dispatch(CollectablesReducer.ActionCreator.UpdatePreviewItemCollection(null));
        Host.Until(() => Asked("item_collections") > before, "the next question");
        Host.Seconds(0.2);
        // A failed answer must not be taken for an empty collection, so the three shelves stay and
        // the sign for an empty wall stays hidden.
        Assert.Equal((3, false), (Shelves().Length, Scenes.Find("NothingHere") is { IsActive: true }));
    }

    /// <summary>
    /// No id means the signed-in player, 1001. An id that is not a number opens nothing, and only
    /// the last path leads straight to the wall.
    /// </summary>
    [Theory]
    [InlineData("profile", "", "profile_1001")]
    [InlineData("profile", "7", "profile_7")]
    [InlineData("profile", "x", null)]
    [InlineData("profile/collectables", "", "profile_1001")]
    [InlineData("profile/collectables_btn_click", "", "profile_1001")]
    [InlineData("profile/collectables_wall", "", "collectables_wall_popup")]
    public void Links_lead_to_players(string path, string id, string? popup)
    {
        Host.Frames();
        record = """{"id":7}""";
        new Routes().ExecCallback(path, id == "" ? [] : new NameValueCollection { ["id"] = id });
        Assert.Equal(popup is null, PopupsScheduler.IsListEmpty());
        if (popup is not null)
            Assert.True(PopupsScheduler.ContainsPopup(popup));
    }
}
