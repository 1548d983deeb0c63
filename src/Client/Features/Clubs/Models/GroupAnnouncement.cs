/*
 * A club post carries its author, comments and likes, and Group.Clone copies posts through the
 * Clone here. The copy is deep: changing a comment or like in it leaves the source as it was.
 */
namespace Quorzel.Models;

/// <summary>A club post.</summary>
public class GroupAnnouncement
{
    public long id;
    public MinUser? user;
    public List<GroupComment>? comments;
    public string? content;
    public DateTime created_at;
    public List<GroupLike>? likes;
    public int num_comments;
    public int num_likes;
    public bool pinned;
    public bool HasPendingVisualSizeChange;

    public GroupAnnouncement Clone()
    {
        // MemberwiseClone copies references as they are, so the lines below replace each mutable
        // one. A new list or object field needs its own line, or both posts will share it.
        var copy = (GroupAnnouncement)MemberwiseClone();
        copy.user = user?.Clone();
        copy.comments = comments?.ConvertAll(comment => comment.Clone());
        copy.likes = likes?.ConvertAll(like => like.Clone());
        return copy;
    }
}

public class GroupComment
{
    public long id;
    public string? content;
    public DateTime created_at;
    public MinUser? user;
    public long group_announcement_id;

    public GroupComment Clone()
    {
        var copy = (GroupComment)MemberwiseClone();
        copy.user = user?.Clone();
        return copy;
    }
}

public class GroupLike
{
    public long id;
    public long user_id;
    public long group_announcement_id;

    public GroupLike Clone() => (GroupLike)MemberwiseClone();
}
