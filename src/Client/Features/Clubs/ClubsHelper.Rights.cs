using Quorzel.Models;

namespace Quorzel;

public static partial class ClubsHelper
{
    /// <summary>What an administrator may be allowed to do, a bit each: see <see cref="Can"/>.</summary>
    public const int ACCEPT_MEMBER = 1,
        KICK_MEMBER = 2,
        ADD_ANNOUNCEMENT = 4,
        DELETE_COMMENT = 8,
        CREATE_COMPETITION = 16,
        BUY_FEATURES = 32,
        DELETE_ANNOUCEMENT = 64,
        CREATE_NOTIFICATION = 256,
        CREATE_VOICE = 512,
        DELETE_CHAT_MESSAGES = 1024,
        ENABLE_GUESTS = 2048,
        SEND_CHAT_IMAGES = 4096,
        SEND_VOICE_MESSAGES = 8192;

    /// <summary>Whether the player may do it in the open club. The bits count for members of any rank; creator and super admins need none.</summary>
    /// <param name="state">The store's own, unless given.</param>
    public static bool Can(int action, State? state = null)
    {
        state ??= UniduxWrapper.State;
        return state.GetState<ClubsState>().currentGroup is { } club
            && state.GetState<SettingsState>().user is { } player
            && GetGroupUser(club, player) is { } member
            && ((action & ~member.admin_permission_level) == 0 || member.HasSuperAdminAccess());
    }

    /// <summary>In the open club. Admins may delete what plain members and those who have left wrote; everybody his own.</summary>
    public static bool CanDeleteComment(long commentUserID)
    {
        if (
            UniduxWrapper.State.GetState<ClubsState>().currentGroup is not { } club
            || SignedIn.User is not { } player
            || GetGroupUser(club, player) is not { } member
        )
            return false;
        var author = GetGroupUser(club, commentUserID);
        return member.IsCreator() || (member.IsModerator() && author is null or { member_type: MEMBER }) || commentUserID == player.id;
    }

    public static bool CanPostAnnouncement(Group? g, User u) => IsSuperMember(g, u);

    public static bool CanCreateCompetition(Group? g, User u) => IsSuperMember(g, u);

    public static bool CanChangeRules(Group? g, User u) => IsCreator(g, u);

    public static bool CanChangeAvatar(Group? g, User u) => IsCreator(g, u);

    /// <param name="tab">"info", "posts", "activities" or "requests".</param>
    public static bool CanSeeTab(Group? g, User u, string tab) =>
        GetGroupUser(g, u) != null
        && tab switch
        {
            "info" => true,
            "posts" or "activities" => g!.approved,
            "requests" => Can(ACCEPT_MEMBER),
            _ => false,
        };
}
