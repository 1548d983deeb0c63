namespace Quorzel.Models;

/// <summary>A club, or a party, which the server sends in the same shape.</summary>
public class Group
{
    public long id;
    public string? name;
    public string? avatar;
    public int level;
    public List<GroupUser>? group_users;
    public List<GroupJoinRequest>? join_requests;
    public int days_to_update_level;
    public List<GroupAnnouncement>? group_announcements;
    public List<GroupsLogEntry>? actions_log;
    public bool has_comments;
    public string? rules;
    public bool approved;
    public bool can_have_avatar;
    public int engagement_count;
    public string? country;
    public string? description;
    public int members_count;
    public int max_size;
    public string? group_type;
    public string? deleted_at;
    public int time_remaining;
    public string? next_week_game;
    public string? current_week_game;
    public string? last_week_game;
    public int online_members;

    /// <summary>Filled by the client, as the two below.</summary>
    public GroupLeaderboardUser[]? lastWeekLeaders;
    public GroupLeaderboardUser[]? currentWeekLeaders;
    public GroupGuest? groupGuest;
    public GroupVoice? group_voice;
    public List<GroupGuestsList>? group_guests;
    public bool guests_enabled;
    public int guests_count;
    public int guests_max_count;
    public DateTime created_at;

    /// <summary>Filled by the client, as the hall of fame.</summary>
    public ClubTrophiesApi? acquired_trophies;
    public List<ClubTrohpiesHallOfFameApi>? clubsHallOfFame;
    public bool isCreator;
    public bool show_system_comps_first;

    /// <summary>Unix seconds.</summary>
    public long voice_platform_banned_until;
    public List<GroupVoiceSpeakers>? voice_platform_speakers_history;

    /// <summary>"Group" or "Party".</summary>
    public string? type;

    public bool IsClub() => type is null or "Group";

    public bool IsParty() => type == "Party";

    public bool IsCreator(User u) => MembershipOf(u.id)?.IsCreator() == true;

    public bool IsSuperAdmin(User u) => MembershipOf(u.id)?.IsSuperAdmin() == true;

    /// <summary>Of any rank, and of those who have only asked to join.</summary>
    public GroupUser? MembershipOf(long userId) => group_users?.Find(member => member.user?.id == userId);

    public bool GuestUser(long userId) => GetGuest(userId) != null;

    public GroupGuestsList? GetGuest(long userId) => group_guests?.Find(guest => guest.user?.id == userId);

    /// <summary>Keeps what the client has filled in: the server sends the club without it.</summary>
    public void TakeOver(Group before)
    {
        lastWeekLeaders ??= before.lastWeekLeaders;
        currentWeekLeaders ??= before.currentWeekLeaders;
        groupGuest ??= before.groupGuest;
        acquired_trophies ??= before.acquired_trophies;
        clubsHallOfFame ??= before.clubsHallOfFame;
        voice_platform_speakers_history ??= before.voice_platform_speakers_history;
    }

    /// <summary>Copies members, requests, posts and log; leaderboards, guests, voice room and trophies are shared.</summary>
    public Group Clone()
    {
        var copy = (Group)MemberwiseClone();
        copy.group_users = group_users?.ConvertAll(member => member.Clone());
        copy.join_requests = join_requests?.ConvertAll(request => request.Clone());
        copy.group_announcements = group_announcements?.ConvertAll(post => post.Clone());
        copy.actions_log = actions_log?.ConvertAll(entry => entry.Clone());
        return copy;
    }
}
