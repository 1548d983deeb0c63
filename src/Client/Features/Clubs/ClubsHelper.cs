using Quorzel.Models;

namespace Quorzel;

/// <summary>Who is what in a club, and so may do what. Without a club the answer is always no.</summary>
public static partial class ClubsHelper
{
    public const string REQUEST = "request",
        ADMIN = "admin",
        MEMBER = "member",
        CREATOR = "creator",
        SUPER_ADMIN = "super_admin";

    public static readonly IReadOnlyList<string> REAL_MEMBERS = [ADMIN, MEMBER, CREATOR, SUPER_ADMIN];
    public static readonly IReadOnlyList<string> SUPER_MEMBERS = [ADMIN, CREATOR, SUPER_ADMIN];

    public static GroupUser? GetGroupUser(Group? g, long uid) => g?.MembershipOf(uid);

    public static GroupUser? GetGroupUser(Group? g, User u) => GetGroupUser(g, u.id);

    /// <summary>A member of any rank; one who has only asked to join is none.</summary>
    public static bool IsMember(Group? g, User u) => IsAnyOf(REAL_MEMBERS, g, u);

    public static bool IsSuperMember(Group? g, User u) => IsAnyOf(SUPER_MEMBERS, g, u);

    /// <summary>The creator is none.</summary>
    public static bool IsAdmin(Group? g, User u) => GetGroupUser(g, u)?.IsModerator() == true;

    public static bool IsCreator(Group? g, User u) => GetGroupUser(g, u)?.IsCreator() == true;

    public static bool AmIMember(Group? group) => group != null && SignedIn.User?.group?.id == group.id;

    public static bool IsRequestingMembership(Group? g, User u) => HasJoinRequest(g, u, invite: false);

    public static bool IsInvited(Group? g, User u) => HasJoinRequest(g, u, invite: true);

    /// <summary>Nobody is a guest in his own club.</summary>
    public static bool IsGuest(Group? g, User u) => g != null && u.group_for_guest?.id == g.id && u.group?.id != g.id;

    public static bool guestCanChat(Group? g, User? u) =>
        u != null && IsGuest(g, u) && g!.groupGuest?.guests_activities is { chat_enabled: true };

    /// <summary>Members always can.</summary>
    public static bool guestCanPlayGames(Group? g, User u) =>
        IsMember(g, u) || (IsGuest(g, u) && g!.groupGuest?.guests_activities is { games_enabled: true });

    public static bool IamVoiceCreator(Group? g, User? u) => u != null && g?.group_voice?.creator_id == u.id;

    static bool IsAnyOf(IReadOnlyList<string> ranks, Group? g, User u) =>
        GetGroupUser(g, u)?.member_type is { } rank && ranks.Contains(rank);

    static bool HasJoinRequest(Group? g, User u, bool invite) =>
        g != null && u.group_join_requests?.Exists(request => request.group_id == g.id && request.invite == invite) == true;
}
