/*
 * Edits the signed-in player's own page in a running client and checks both what the editor shows
 * and what the server keeps. A test first calls Edit with a language, which builds the host, comes
 * home and opens the editor; Edit without arguments opens it again in the same host. Changes go
 * into the fields of EditProfilePage, and saving or leaving goes through the popup's buttons and
 * the questions they raise.
 */
using Quorzel.Client.Tests.Accounts;
using Quorzel.LocalServer;
using Quorzel.LocalServer.Tests;
using Quorzel.Shared.UI.Generic;
using Quorzel.Shared.UI.Popups.Core;
using Quorzel.Shared.UI.UserProfile;

namespace Quorzel.Client.Tests.Profiles;

/// <summary>What players change on their own page, by mouse.</summary>
public sealed class ProfileEditorTests : IAsyncLifetime
{
    const string Editor = "user_profile_edit_page";

    LocalServerHost server = null!;
    PlayingHost host = null!;

    /// <summary>
    /// Starts the server alone, because the host needs a language that each test chooses.
    /// DisposeAsync uses the host, so a test has to call Edit with a language.
    /// </summary>
    public async Task InitializeAsync() => server = await LocalServerHost.StartAsync(FastServer.Options());

    public async Task DisposeAsync()
    {
        host.Dispose();
        await server.DisposeAsync();
    }

    [Theory]
    [InlineData("English")]
    [InlineData("Arabic")]
    public void All_that_is_changed_is_seen_by_others(string language)
    {
        var page = Edit(language);
        page.bioInputField.Text = "Coffee first";
        // Moving the first section down swaps badges and gifts, which gives gifts order 0 and
        // badges order 1 in the settings expected below.
        page.reorderableList.Object.GetAllInChildren<ReorderableListItem>()[0].OnKey(Key.Down, default);
        host.Click("ShowCollectables");
        // Typed at the last moment.
        page.nameInputField.Text = "Layla B";
        host.Press(Editor, "Save");
        // A changed name raises a question about payment, and the editor closes only after it is
        // answered.
        host.Press("change_login_payment_popup", "Yes");
        host.Until(() => !PopupsScheduler.ContainsPopup(Editor), "the end of the editor", 30);

        // A second client reads the page from the server, so the check does not rest on what the
        // first client holds in its own state.
        using var other = new TestClient(server.Address);
        host.Await(other.SignIn(), "another player", 30);
        var seen = host.Await(other.Post($"/en/api/v4/users/{SignedIn.User!.id}", method: "GET"), "the page", 30).Body["user"]!;
        Assert.Equal(("Layla B", "Coffee first"), ((string?)seen["login"], (string?)seen["bio"]));
        Assert.Equal(
            """{"badges":{"order":1,"enabled":true},"gifts":{"order":0,"enabled":true},"collectables":{"order":2,"enabled":false},"show_bio":true,"allow_enlarge_avatar":true}""",
            Json.Write(seen["profile_settings"]!)
        );
    }

    [Fact]
    public void A_taken_name_is_refused_and_what_was_changed_is_not_lost_without_a_question()
    {
        var page = Edit("English");
        // Nothing has been changed yet, so going back must close the editor without the exit
        // question that appears further down.
        host.Click("BackButton");
        host.Until(() => !PopupsScheduler.ContainsPopup(Editor), "the end of an editor without changes");
        host.Until(() => Scenes.Find("EditProfile") is { IsActive: true }, "the page");
        host.Seconds(0.5);
        host.Click("EditProfile");
        host.Until(() => Scenes.Find("BackButton") is { IsActive: true }, "the editor again");
        // The editor was closed and opened again, so the component has to be looked up anew; the
        // earlier reference belongs to the closed one.
        page = Scenes.FindFirst<EditProfilePage>()!;

        page.nameInputField.Text = "KARIM";
        host.Press(Editor, "Save");
        host.Until(() => PopupsScheduler.ContainsPopup("username.not_available"), "the refusal");
        PopupsScheduler.Dismiss("username.not_available");
        // The player's own name goes back in so that the next save is not refused for the name and
        // gets as far as the failing request.
        page.nameInputField.Text = SignedIn.User!.login!;
        page.bioInputField.Text = "Tea";
        server.Control.Fail($"users/{SignedIn.User.id}", 500);
        host.Press(Editor, "Save");
        // Some other popup on top shows that the failure was reported, and the blur being gone
        // shows that the editor can be used again.
        host.Until(() => PopupsScheduler.TopPopupId != Editor && !page.blurEffect.ActiveSelf, "the failure");
        PopupsScheduler.Dismiss();
        host.Seconds(0.5);
        // The failed save left the new text unsaved, so this time going back raises the question.
        // Answering it with button 1 leaves the editor, and the player's bio must not have become
        // the typed text.
        host.Click("BackButton");
        host.Answer("profile_edit_exit_confirmation", 1);
        host.Until(() => !PopupsScheduler.ContainsPopup(Editor), "the end of the editor");
        Assert.NotEqual("Tea", SignedIn.User.bio);
    }

    [Fact]
    public void A_cover_is_chosen_among_the_own_ones_and_taken_off_again()
    {
        Edit("English");
        Choose(701);
        // Cover 701 is drawn by a SkeletonPlayer, so a playing one proves it was applied. Going
        // back to 700 must remove that player and leave no active custom item on the user.
        host.Until(() => Scenes.Find("EditedHead")!.GetInChildren<SkeletonPlayer>() is { IsPlaying: true }, "the cover that moves");
        Choose(700);
        host.Until(
            () => Scenes.Find("EditedHead")!.GetInChildren<SkeletonPlayer>() == null && SignedIn.User!.active_custom_items == "{}",
            "the usual one"
        );

        // Goes through one whole choice. The save button has to be disabled until a panel is
        // chosen, so that check must come before the click on the panel.
        void Choose(int cover)
        {
            host.Click("ChangeCover");
            host.Until(() => Scenes.FindAll<ProfileCoverPanel>().Count() == 3, "the covers");
            host.Seconds(0.5);
            Assert.False(Scenes.FindFirst<ChangeProfileCoverPopup>()!.SaveButton.Interactable);
            host.Click(Scenes.FindAll<ProfileCoverPanel>().Single(panel => panel.profileCoverId == cover).Object);
            host.Press("change_cover_panel_popup", "Save");
            host.Until(() => !PopupsScheduler.ContainsPopup("change_cover_panel_popup"));
        }
    }

    [Fact]
    public void What_was_typed_is_there_again_if_the_editor_was_closed_over_ones_head()
    {
        Edit("English").bioInputField.Text = "Tea";
        // Dismissing everything goes past the exit question, so the editor has no answer that
        // would tell it to drop the typed text.
        PopupsScheduler.DismissAll();
        host.Until(() => PopupsScheduler.IsListEmpty() && Scenes.FindFirst<EditProfilePage>() == null, "home");
        // The name changes while the editor is closed. The untouched name field must then show the
        // new name, while the typed bio comes back.
        SignedIn.User!.login = "Renamed";
        var page = Edit();
        Assert.Equal(("Renamed", "Tea"), (page.nameInputField.Text, page.bioInputField.Text));
        // Discarding and confirming drops the kept text as well, so the next editor starts with an
        // empty bio again.
        host.Press(Editor, "Discard");
        host.Answer("profile_edit_exit_confirmation", 1);
        host.Until(() => Scenes.FindFirst<EditProfilePage>() == null, "the end of the editor");
        Assert.Equal("", Edit().bioInputField.Text);
    }

    EditProfilePage Edit(string language)
    {
        host = new(server, new(), small: true, language: language);
        host.ComeHome();
        return Edit();
    }

    /// <summary>
    /// Needs a host that is at home. It waits for the back button before it looks for the
    /// component, so that the page returned is the one now open.
    /// </summary>
    EditProfilePage Edit()
    {
        CoplayersHelper.GetUser(SignedIn.User!.id);
        host.Until(() => Scenes.Find("EditProfile") is { IsActive: true }, "the own page");
        host.Seconds(0.5);
        host.Click("EditProfile");
        host.Until(() => Scenes.Find("BackButton") is { IsActive: true }, "the editor");
        return Scenes.FindFirst<EditProfilePage>()!;
    }
}
