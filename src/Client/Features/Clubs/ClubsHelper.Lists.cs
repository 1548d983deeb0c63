using Newtonsoft.Json.Linq;
using Quorzel.Models;

namespace Quorzel;

public static partial class ClubsHelper
{
    /// <summary>A new list, without those who have only asked to join.</summary>
    public static List<GroupUser> GetClubMembers(Group? g) => g?.group_users?.FindAll(member => member.member_type != REQUEST) ?? [];

    public static int GetClubMembersSize(Group? g) => GetClubMembers(g).Count;

    /// <summary>Players who ask to join.</summary>
    public static List<GroupJoinRequest> GetJoinRequests(Group? g) => g?.join_requests?.FindAll(request => !request.invite) ?? [];

    /// <summary>Players whom the club has asked.</summary>
    public static List<GroupJoinRequest> GetClubIvitedPlayers(Group? g) => g?.join_requests?.FindAll(request => request.invite) ?? [];

    /// <summary>Of the entry in the guest list, not of the player.</summary>
    public static int? GetGuestId(Group? g, long userId) => g?.GetGuest(userId)?.id;

    /// <summary>The player's entry in the club's own ranking under its place, which counts from 1. None without one.</summary>
    public static Dictionary<int, GroupLeaderboardUser>? GetGroupLeaderboardUser(Group? group, User user, bool currentWeek)
    {
        var leaders = (currentWeek ? group?.currentWeekLeaders : group?.lastWeekLeaders) ?? [];
        var place = Array.FindIndex(leaders, leader => leader.min_user?.id == user.id);
        return place < 0 ? null : new() { [place + 1] = leaders[place] };
    }

    public static int GetEngagedCount(Group g) => g.engagement_count;

    /// <summary>How far the club is on its way to the next level. The figures above the last one are the server's own convention.</summary>
    public static JObject CalculateActiveMembers(Group g)
    {
        var thresholds = UniduxWrapper.State.GetState<SettingsState>().consts?.app_consts?.group_level_threshold ?? [];
        var engaged = GetEngagedCount(g);
        var index = thresholds.FindIndex(threshold => threshold > engaged);
        var (next, passed) = index switch
        {
            < 0 => (-1, -1),
            0 => (thresholds[0], 0),
            _ => (thresholds[index], thresholds[index - 1]),
        };
        return new()
        {
            ["cnt"] = engaged - passed,
            ["cmtCount"] = engaged,
            ["cmtTarget"] = next,
            ["target"] = next - passed,
            ["targetIndex"] = index < 0 ? thresholds.Count + 1 : index,
        };
    }
}
