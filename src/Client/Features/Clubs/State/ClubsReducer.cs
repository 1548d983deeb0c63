/*
 * Ties the clubs' part of the app state to the actions that change it. At load it registers two
 * reducers: one for its own Action, and one that follows the player's record to learn which club
 * is the player's own. An Action is one flat object whose type decides which fields the reducer
 * reads. Components listen for changes through On.
 */
using Quorzel.Models;

[assembly: AtLoad<Quorzel.ClubsReducer>]

namespace Quorzel;

public abstract partial class ClubsReducer : IAtLoad
{
    public const string name = "Clubs";

    /// <summary>
    /// A new value needs a case in one of the Reducer's methods; without one the action passes
    /// through and changes nothing.
    /// </summary>
    public enum ActionType
    {
        UpdateClubsList,
        UpdateMyClubID,
        UpdateClubsLeaderboard,
        UpdateClubsGameLeaderboard,
        UpdateClubsAllGameLeaderboard,
        UpdateClubMembersLeaderboard,
        UpdateLeaderboardWeek,
        UpdateCurrentClub,
        AddGroupUser,
        RemoveGroupUser,
        SetGroupAnnouncements,
        AddGroupAnnouncement,
        UpdateGroupAnnouncement,
        RemoveGroupAnnouncement,
        AddGroupAnnouncementLike,
        RemoveGroupAnnouncementLike,
        AddGroupAnnouncementComment,
        RemoveGroupAnnouncementComment,
        ExtendGroupAnnouncementComment,
        UpdateGroupUser,
        SetGroupsLogEntries,
        UpdateClubRules,
        UpdateClubDescription,
        UpdateClubType,
        UpdateCurrentPost,
        SetClubCompetitions,
        UpdateGameModule,
        ClearReducer,
        AddGroupJoinRequest,
        RemoveGroupJoinRequest,
        UpdateMembersList,
        UpdateOnlineMembersCount,
        UpdateGuestMode,
        UpdateGroupGuests,
        ClearGuest,
        UpdateVoice,
        UpdateVoiceUsers,
        UpdateVoiceInvitations,
        UpdateVoiceInfo,
        UpdateTrophies,
        DeleteVoice,
        JoinedAsGuest,
        UpdateTrophiesHallOfFame,
        ClearCachedVoiceSpeakers,
    }

    /// <summary>
    /// Subscribes under the name above, so that name has to match the one the clubs' state goes by.
    /// </summary>
    public static void On(Component component, SubCallback callback) => UniduxWrapper.Subscribe(component, [name], callback);

    public static void RegisterReducer()
    {
        // The two take different action types: Reducer takes this class's Action, OwnClub that of
        // SettingsReducer.
        UniduxWrapper.RegisterReducer(new Reducer());
        UniduxWrapper.RegisterReducer(new OwnClub());
    }

    static void IAtLoad.AtLoad() => RegisterReducer();

    /// <summary>Carries what its type needs; the rest keeps its default.</summary>
    public sealed class Action
    {
        /// <summary>
        /// Must be set: left out, it is the first value, UpdateClubsList, which with a null
        /// groupsList would empty the list of clubs.
        /// </summary>
        public ActionType ActionType;
        public List<Group>? groupsList;
        public long myclubID;
        public GroupsLeaderboardApi? api;
        public GroupsLeaderboardApi? gapi;
        public AllGamesLeaderboardApi? agapi;
        public ClubMembersLeaderboardApi? mapi;
        public ClubGuestModeApi? groupGuestApi;
        public ClubVoiceModeApi? groupVoiceApi;
        public GroupVoiceUsersApi? groupVoiceUsersApi;
        public List<GroupVoiceInvitations>? usersVoiceInvitations;
        public ClubVoiceInfoApi? groupVoiceInfoApi;
        public ClubGuestsListApi? group_guests;
        public int leaderboardWeek;
        public Group? currentGroup;
        public GroupUser? groupUser;
        public GroupJoinRequest? groupJoinRequest;
        public List<GroupAnnouncement>? gans;
        /// <summary>
        /// Carries the post for adding, updating and removing; removal reads just its id.
        /// </summary>
        public GroupAnnouncement? gan;
        public GroupLike? glike;
        public long likeID;
        /// <summary>
        /// The post that an action is about, shared by removing likes and comments, replacing
        /// comments and choosing the current post.
        /// </summary>
        public long groupAnnID;
        public long commentID;
        public GroupComment? cm;
        public List<GroupsLogEntry>? actionsLog;
        public string? rules;
        public string? description;
        public string? type;
        public List<Competition>? clubSystemComps;
        public List<Competition>? clubNormalComps;
        public string? gameModule;
        public List<GroupComment>? listGMS;
        public List<GroupUser>? groupMembers;
        /// <summary>
        /// The one field the reducer writes to: it goes back to 0 after use.
        /// </summary>
        public int onlineMembersToAdd;
        public ClubTrophiesApi? clubTrophiesApi;
        public List<ClubTrohpiesHallOfFameApi>? clubTrophiesHallOfFameApi;
        public long platformId;
    }
}
