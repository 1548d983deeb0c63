/*
 * Covers a club's posts from three sides: how GroupPost.Shorten cuts a text for the feed, how two
 * members see each other's posts, likes and comments, and what the server refuses a plain member.
 * The long test drives one player through the client's screens while a second one, a TestClient,
 * sends bare requests to the same server. The permission test needs no client and reads the
 * answer's status directly.
 */
using Newtonsoft.Json.Linq;
using Quorzel.LocalServer;
using Quorzel.LocalServer.Tests;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Client.Tests.Clubs;

public sealed class ClubPostTests
{
    const string Api = "/en/api/v4/clubs/";

    static Group Club => UniduxWrapper.State.GetState<ClubsState>().currentGroup!;

    [Theory]
    [InlineData("one\ntwo\nthree", "one\ntwo ...")]
    [InlineData("one\ntwo", "one\ntwo")]
    public void A_feed_shows_two_lines(string text, string shown) => Assert.Equal(shown, GroupPost.Shorten(text));

    /// <summary>
    /// A hundred letters stay whole; from 101 on, 97 are kept and the ending is added. In the last
    /// case the emoji takes up places 96 and 97 as a surrogate pair, so a cut after 97 would split
    /// it and the text ends after 96.
    /// </summary>
    [Fact]
    public void A_feed_shows_a_hundred_letters()
    {
        var text = new string('a', 101);
        Assert.Equal(text[..100], GroupPost.Shorten(text[..100]));
        Assert.Equal(text[..97] + " ...", GroupPost.Shorten(text));
        Assert.Equal(text[..96] + " ...", GroupPost.Shorten(text[..96] + "😀 and more"));
    }

    [Fact]
    public async Task Members_post_like_comment_and_see_each_other_do_so()
    {
        await using var server = await LocalServerHost.StartAsync(FastServer.Usual);
        using var host = new PlayingHost(server, new MemoryDisk(), language: "English");
        host.ComeHome();
        ClubsActions.CreateClub("River Card Players", "", "open");
        host.Until(() => PopupsScheduler.ContainsPopup("waiting_for_club_approval"), "the club");
        PopupsScheduler.DismissAll();
        using var other = new TestClient(server.Address);
        Wait(other.SignIn("another"));
        // The second player has to belong to the club before liking and commenting in it below.
        Wait(other.Post($"{Api}{Club.id}/group_users"));

        ClubPart("posts");
        ClubPart("CreatePost");
        host.Until(() => PopupsScheduler.GetPopupFromList("create_club_post")?.SceneObject is not null, "the form");
        host.Seconds(0.6);
        host.Click(Scenes.FindAll<CreatePostPopUp>()[0].text.Object);
        host.Type("Thursday at nine");
        host.Click("Post");
        host.Until(() => Club.group_announcements is [{ content: "Thursday at nine" }], "the post");
        // The waits below read num_likes from this very object, so they are met only if the store
        // changes the post in place.
        var post = Club.group_announcements![0];
        Wait(other.Post($"{Api}{Club.id}/group_announcements/{post.id}/group_likes"));
        // The count goes 0, 1, 2, 1: the other's like, the own like, then the own one taken back
        // by a second click on the same button.
        host.Until(() => post.num_likes == 1, "the other's like");
        ClubPart("Like");
        host.Until(() => post.num_likes == 2, "the own like");
        host.Seconds(0.6);
        ClubPart("Like");
        host.Until(() => post.num_likes == 1, "that it is taken back");

        ClubPart("Comment");
        host.Until(() => Scenes.FindAll<PostView>().Count == 1 && !OurSceneManager.loadingScene, "the post's own screen");
        Wait(other.Post($"{Api}{Club.id}/group_announcements/{post.id}/group_comments", new() { ["content"] = "I'm in" }));
        host.Until(() => Scenes.FindAll<GroupPostComment>().Count == 1, "the other's comment");
        host.Seconds(1);
        host.Click("WriteComment");
        host.Type("Good");
        host.PressKey(Key.Enter);
        host.Until(() => Scenes.FindAll<GroupPostComment>().Count == 2, "the own comment");

        // Somebody deletes the post, and goes on talking.
        UniduxWrapper.Dispatch(ClubsReducer.ActionCreator.RemoveGroupAnnouncement(post));
        // No frame runs between the dispatch and this check, so the popup has to be there as soon
        // as the store has changed.
        Assert.True(PopupsScheduler.ContainsPopup("post_unavailable"));
        PopupsScheduler.DismissAll();
        // Any later change to the club reaches the open post's screen too; the notice, once
        // dismissed, must not return with it.
        UniduxWrapper.Dispatch(ClubsReducer.ActionCreator.UpdateClubRules("none"));
        Assert.False(PopupsScheduler.ContainsPopup("post_unavailable"));

        // Waits through the host instead of awaiting, so that the client goes on running
        // meanwhile. A failed request never meets the condition, and the wait then names the other
        // player.
        void Wait(Task task) => host.Until(() => task.IsCompletedSuccessfully, "the other player", 30);

        // Looks the part up again for the click, since the screen may have replaced it during the
        // pause.
        void ClubPart(string name)
        {
            host.Until(() => Find() is not null, name);
            host.Seconds(0.6);
            host.Click(Find()!);

            // Searches below the club's screen, so a part of the same name elsewhere is not taken
            // for it.
            SceneObject? Find() => InClubScene.ins?.Object.SelfAndDescendants().FirstOrDefault(part => part.IsActive && part.Name == name);
        }
    }

    [Theory]
    [InlineData("PUT", "{\"group_announcement\":{\"pinned\":true}}")]
    [InlineData("DELETE", "{}")]
    public async Task The_server_lets_no_member_pin_or_delete(string method, string body)
    {
        await using var server = await LocalServerHost.StartAsync(FastServer.Usual);
        using var member = new TestClient(server.Address);
        await member.SignIn("member");
        // The answer to joining carries the club with its announcements, which saves a request for
        // a post's id. Club 1 must therefore come with at least one post.
        var club = (await member.Post(Api + "1/group_users")).Body;
        var answer = await member.Post($"{Api}1/group_announcements/{club["group_announcements"]![0]!["id"]}", JObject.Parse(body), method);
        Assert.Equal(System.Net.HttpStatusCode.Forbidden, answer.Status);
    }
}
