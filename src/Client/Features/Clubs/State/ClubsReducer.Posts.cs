/*
 * Applies the actions about posts, their likes and their comments to the open club. Reduce calls
 * ReducePosts once it knows that a club is open. Actions on an existing post look it up by id in
 * the case guard, so one for a post that isn't loaded matches no case and changes nothing.
 */
using Quorzel.Models;

namespace Quorzel;

public abstract partial class ClubsReducer
{
    public sealed partial class Reducer
    {
        static void ReducePosts(Group club, Action action)
        {
            switch (action.ActionType)
            {
                case ActionType.SetGroupAnnouncements:
                    club.group_announcements = action.gans;
                    break;
                // New posts, likes and comments go to the front, so the lists run from newest to
                // oldest as they are added.
                case ActionType.AddGroupAnnouncement:
                    (club.group_announcements ??= []).Insert(0, action.gan!);
                    break;
                case ActionType.RemoveGroupAnnouncement:
                    // FindAll builds a new list, so whoever still holds the old one sees no
                    // removal.
                    club.group_announcements = club.group_announcements?.FindAll(post => post.id != action.gan!.id);
                    break;
                case ActionType.UpdateGroupAnnouncement when Post(club, action.gan!.id) is { } old:
                    // The new post takes the old one's index, so the order stays.
                    club.group_announcements![club.group_announcements.IndexOf(old)] = action.gan;
                    break;
                case ActionType.AddGroupAnnouncementLike when Post(club, action.glike!.group_announcement_id) is { } post:
                    post.num_likes++;
                    (post.likes ??= []).Insert(0, action.glike);
                    break;
                case ActionType.RemoveGroupAnnouncementLike when Post(club, action.groupAnnID) is { } post:
                    post.num_likes--;
                    post.likes = post.likes?.FindAll(like => like.id != action.likeID);
                    break;
                case ActionType.AddGroupAnnouncementComment when Post(club, action.cm!.group_announcement_id) is { } post:
                    (post.comments ??= []).Insert(0, action.cm);
                    post.num_comments++;
                    break;
                case ActionType.RemoveGroupAnnouncementComment when Post(club, action.groupAnnID) is { } post:
                    // The count falls only if the comment was in the loaded list, so removing it
                    // twice lowers it once.
                    if (post.comments?.Find(comment => comment.id == action.commentID) is { } removed && post.comments.Remove(removed))
                        post.num_comments--;
                    break;
                case ActionType.ExtendGroupAnnouncementComment when Post(club, action.groupAnnID) is { } post:
                    post.comments = action.listGMS;
                    break;
            }
        }

        /// <summary>
        /// Null both when no posts are loaded and when none has the id.
        /// </summary>
        static GroupAnnouncement? Post(Group club, long id) => club.group_announcements?.Find(post => post.id == id);
    }
}
