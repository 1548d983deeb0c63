using Quorzel.Models;

namespace Quorzel;

public static partial class ClubsHelper
{
    /// <summary>A member of any rank; one who has only asked to join is none.</summary>
    public static bool IsMember(Group group, User user) => group.group_users?.Find(member => member.user?.id == user.id)
        is { member_type: "member" or "admin" or "creator" or "super_admin" };
}
