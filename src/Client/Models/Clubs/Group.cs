/*
 * Holds a club's or party's data as plain fields, with members, join requests, log entries, guests
 * and voice room as nested records. The names mix snake_case and camelCase and no attribute maps
 * them, so a renamed field would no longer match its key.
 */
namespace Quorzel.Models;

/// <summary>A club, or a party, which the server sends in the same shape.</summary>
public class Group
{
    public long id;
    public string? name;
    public string? avatar;
    public int level;
    /// <summary>
    /// Null when nothing has filled it, which is not the same as an empty list.
    /// </summary>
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
    /// <summary>
    /// Stored by itself and not counted from group_users, so the two can differ.
    /// </summary>
    public int members_count;
    public int max_size;
    public string? group_type;
    /// <summary>
    /// Text that may be null, whereas created_at is a DateTime and holds its default value when
    /// unset.
    /// </summary>
    public string? deleted_at;
    public int time_remaining;
    public string? next_week_game;
    public string? current_week_game;
    public string? last_week_game;
    public int online_members;
    public GroupLeaderboardUser[]? lastWeekLeaders;
    public GroupLeaderboardUser[]? currentWeekLeaders;
    public GroupGuest? groupGuest;
    public GroupVoice? group_voice;
    public List<GroupGuestsList>? group_guests;
    public bool guests_enabled;
    public int guests_count;
    public int guests_max_count;
    public DateTime created_at;
    public ClubTrophiesApi? acquired_trophies;
    public List<ClubTrohpiesHallOfFameApi>? clubsHallOfFame;
    public bool isCreator;
    public bool show_system_comps_first;
    public long voice_platform_banned_until;
    public List<GroupVoiceSpeakers>? voice_platform_speakers_history;
    public string? type;
}
