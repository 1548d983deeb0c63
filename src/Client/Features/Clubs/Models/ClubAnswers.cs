/*
 * These are the shapes of the answers about clubs, each wrapping one or more lists or extending a
 * model without adding to it. The lists are nullable, so a reader must cope with a missing one as
 * well as with an empty one.
 */
namespace Quorzel.Models;

public class GroupsListApi
{
    public List<Group>? groups;
    public GroupUser? group_user;
    public Banner? group_banner;
}

public class GroupsLeaderboardApi
{
    public GroupsLeaderboardItem[]? last_week;
    public GroupsLeaderboardItem[]? current_week;
}

public class AllGamesLeaderboardApi
{
    public AllGamesLeaderboardItem[]? last_week;
    public AllGamesLeaderboardItem[]? current_week;
}

public class ClubMembersLeaderboardApi
{
    public GroupLeaderboardUser[]? last_week;
    public GroupLeaderboardUser[]? current_week;
}

/// <summary>
/// Being a GroupGuest itself, the answer fits wherever the model is expected, with no conversion.
/// </summary>
public class ClubGuestModeApi : GroupGuest;

public class ClubVoiceModeApi
{
    public GroupVoice[]? group_voice_platforms;
}

public class GroupVoiceUsersApi : GroupVoiceUsers;

public class ClubVoiceInfoApi : GroupVoice;

public class ClubGuestsListApi
{
    public List<GroupGuestsList>? group_guests;
}

public class GroupCompetitionsApi
{
    public List<Competition>? system_competitions;
    public List<Competition>? normal_competitions;
}

public class ClubTrophiesApi
{
    /// <summary>
    /// ClubInfo joins the lists in the order they come and takes the last trophies as the latest,
    /// so order matters here.
    /// </summary>
    public Dictionary<string, List<AcquiredTrophy>>? grouped_trophies;
    public TrophyProgress? group_trophies_progress;
    public List<GroupTrophies>? all_group_trophies;
}

/// <summary>The answer is an array of these.</summary>
public class ClubTrohpiesHallOfFameApi : GroupTrophiesHallOfFame;
