/*
 * Loads the open club's posts and sends what members write, like, pin and delete, changing the
 * clubs state when the server has answered. FetchPosts replaces the whole list by way of Take,
 * which first rescues comments that were loaded in full. Likes and comments that arrive as arrays
 * go through IsKnown: for a post already held they are added, and for an unknown one the list is
 * fetched silently instead.
 */
using Newtonsoft.Json.Linq;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel;

// Posts, and what members say to them. The forms close when they are sent.
public sealed partial class ClubsActions
{
    const string Posts = "/group_announcements";

    /// <summary>For controls of a screen.</summary>
    public void ReloadClubPosts() => FetchPosts();

    /// <summary>Only members read them.</summary>
    public static void FetchPosts() => FetchPosts(isSilent: false);

    /// <param name="isSilent">The player has not asked for it.</param>
    internal static void FetchPosts(bool isSilent)
    {
        // For a player who is not a member nothing is asked, and the posts already held stay as
        // they are.
        if (ClubsHelper.AmIMember(Open))
            Ask("get", Posts, null, answer => Take(Json.Read<List<GroupAnnouncement>>(answer) ?? []), isSilent);
    }

    static void Take(List<GroupAnnouncement> posts)
    {
        // A post comes with its last comments only; who has asked for all of them may be reading.
        foreach (var post in posts)
        {
            // Held comments are kept only if the total has not changed and more of them are held
            // than came. With 12 held, 3 received and a total still 12, the 12 stay; if the total
            // is now 13, the 3 win, as the held ones are out of date. If no comment list came, the
            // comparison with null is false and nothing is kept.
            if (
                Open?.group_announcements?.Find(known => known.id == post.id) is { comments: { } comments } known
                && known.num_comments == post.num_comments
                && comments.Count > post.comments?.Count
            )
                post.comments = comments;
        }
        // This replaces the list, so the held comments must have been copied over before.
        Dispatch(ClubsReducer.ActionCreator.SetGroupAnnouncements(posts));
    }

    public static void CreateNewPost(string content)
    {
        // Both are checked before the form closes, so that without a club or a player it stays
        // open with its text.
        if (Open is not { id: var club } || SignedIn.User is not { } player)
            return;
        var author = new MinUser(player);
        PopupsScheduler.Dismiss("create_club_post");
        Ask(
            "post",
            Posts,
            new()
            {
                ["group_announcement"] = new JObject { ["content"] = content, ["group_id"] = club },
            },
            answer =>
            {
                // Author, lists and counts are set here whatever the answer holds: a new post has
                // no likes or comments, and its lists are empty rather than null.
                var post = Json.Read<GroupAnnouncement>(answer)!;
                (post.user, post.likes, post.comments, post.num_likes, post.num_comments) = (author, [], [], 0, 0);
                Dispatch(ClubsReducer.ActionCreator.AddGroupAnnouncement(post));
            }
        );
    }

    /// <param name="data">What changes, such as {"pinned": true}.</param>
    public static void UpdatePost(GroupAnnouncement an, JObject data) =>
        Ask("put", PostPath(an.id), new() { ["group_announcement"] = data }, _ =>
        {
            // Data without "pinned" reads as null and leaves the present value. The post itself is
            // changed, but only after the server has agreed.
            an.pinned = (bool?)data["pinned"] ?? an.pinned;
            Dispatch(ClubsReducer.ActionCreator.UpdateGroupAnnouncement(an));
        });

    public static void DeletePost(GroupAnnouncement an)
    {
        PopupsScheduler.Dismiss("delete_club_post");
        Ask("delete", PostPath(an.id), null, _ => Dispatch(ClubsReducer.ActionCreator.RemoveGroupAnnouncement(an)));
    }

    /// <summary>
    /// The like is dispatched without pid, since it names its post in group_announcement_id.
    /// </summary>
    public static void LikePost(long pid) =>
        Ask("post", PostPath(pid, "/group_likes"), null, answer =>
            Dispatch(ClubsReducer.ActionCreator.AddGroupAnnouncementLike(Json.Read<GroupLike>(answer)!))
        );

    public static void UnLikePost(long pid, long lid) =>
        Ask("delete", PostPath(pid, $"/group_likes/{Text(lid)}"), null, _ =>
            Dispatch(ClubsReducer.ActionCreator.RemoveGroupAnnouncementLike(pid, lid))
        );

    public static void WriteComment(string comment, long pid)
    {
        if (SignedIn.User is not { } player)
            return;
        var author = new MinUser(player);
        Ask("post", PostPath(pid, "/group_comments"), new() { ["content"] = comment }, answer =>
        {
            var written = Json.Read<GroupComment>(answer)!;
            // The author is the player who was signed in when the comment was sent, not whoever is
            // at the time of the answer.
            written.user = author;
            Dispatch(ClubsReducer.ActionCreator.AddGroupAnnouncementComment(written));
        });
    }

    /// <summary>
    /// The longer list this brings in is the one that Take protects when the posts are next
    /// fetched.
    /// </summary>
    public static void FetchAllComments(long pid) =>
        Ask("get", PostPath(pid, "/group_comments"), null, answer =>
            Dispatch(ClubsReducer.ActionCreator.ExtendGroupAnnouncementComment(pid, Json.Read<List<GroupComment>>(answer) ?? []))
        );

    public static void DeleteComment(long pID, long cID)
    {
        PopupsScheduler.Dismiss("delete_group_post_comment");
        Ask("delete", PostPath(pID, $"/group_comments/{Text(cID)}"), null, _ =>
            Dispatch(ClubsReducer.ActionCreator.RemoveGroupAnnouncementComment(pID, cID))
        );
    }

    /// <summary>Opens the form if the server has no objection.</summary>
    public static void CanSendNotification() =>
        Ask("get", "/can_send_notification", null, _ =>
            PopupsScheduler.Show(new BasePopup("clubs.send_notification") { TemplatePath = "Clubs/SendNotificationPopup" })
        );

    public static void SendNotification(string content)
    {
        // Everything is closed before the request goes out, so that the success popup shown by the
        // answer is not closed with it.
        PopupsScheduler.DismissAll();
        Ask("post", "/send_notification", new() { ["content"] = content }, _ =>
            PopupsScheduler.Show(new BasePopup("clubs.send_notification_success") { Message = I18n.T("clubs.send_notification_success") })
        );
    }

    public static void UpdateGroupLikes(JArray data)
    {
        var like = Json.Read<GroupLike>(data[1])!;
        if (IsKnown(like.group_announcement_id))
            Dispatch(ClubsReducer.ActionCreator.AddGroupAnnouncementLike(like));
    }

    public static void UpdateGroupComments(JArray data)
    {
        var comment = Json.Read<GroupComment>(data[1])!;
        if (IsKnown(comment.group_announcement_id))
            Dispatch(ClubsReducer.ActionCreator.AddGroupAnnouncementComment(comment));
    }

    /// <summary>What is said to a new post is the first that the client hears of it, so that it asks for the posts.</summary>
    static bool IsKnown(long post)
    {
        // Until the posts have been loaded there is no list to add to, so the news is dropped and
        // no fetch is started.
        if (Open?.group_announcements is not { } posts)
            return false;
        var isKnown = posts.Exists(known => known.id == post);
        // The result stays false although a fetch begins: the caller adds nothing, and the fetched
        // list takes the place of the single change.
        if (!isKnown)
            FetchPosts(isSilent: true);
        return isKnown;
    }

    /// <summary>
    /// The invariant culture keeps the id's format independent of the player's language.
    /// PostPath(5, "/group_likes") gives "/group_announcements/5/group_likes".
    /// </summary>
    static string PostPath(long id, string below = "") => FormattableString.Invariant($"{Posts}/{id}{below}");
}
