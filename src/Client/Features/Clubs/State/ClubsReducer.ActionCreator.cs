/*
 * Makes the actions that change the clubs' state, so that callers needn't know which field of the
 * flat Action belongs to which type. Making one changes nothing; it takes effect when it is
 * dispatched and reaches the Reducer. Actions about a club's members, posts, guests, trophies or
 * voice room work on the club that is open then, and are dropped if none is.
 */
using Quorzel.Models;

namespace Quorzel;

public abstract partial class ClubsReducer
{
    public static class ActionCreator
    {
        /// <summary>
        /// The state keeps this very list, not a copy, so a later change by the caller would show
        /// there too.
        /// </summary>
        public static Action UpdateClubsList(List<Group>? clubs) => new() { ActionType = ActionType.UpdateClubsList, groupsList = clubs };

        public static Action UpdateMyClubID(long cid) => new() { ActionType = ActionType.UpdateMyClubID, myclubID = cid };

        public static Action UpdateClubsLeaderboard(GroupsLeaderboardApi api) =>
            new() { ActionType = ActionType.UpdateClubsLeaderboard, api = api };

        /// <summary>
        /// Same type as the general leaderboard but carried in gapi; put into api, it would make
        /// the reducer set both weeks of the game leaderboard to null.
        /// </summary>
        public static Action UpdateClubsGameLeaderboard(GroupsLeaderboardApi api) =>
            new() { ActionType = ActionType.UpdateClubsGameLeaderboard, gapi = api };

        public static Action UpdateAllGameLeaderboard(AllGamesLeaderboardApi api) =>
            new() { ActionType = ActionType.UpdateClubsAllGameLeaderboard, agapi = api };

        /// <summary>
        /// The result lands in the open club, unlike the other leaderboards, which belong to the
        /// clubs' state itself.
        /// </summary>
        public static Action UpdateMembersLeaderboard(ClubMembersLeaderboardApi api) =>
            new() { ActionType = ActionType.UpdateClubMembersLeaderboard, mapi = api };

        public static Action UpdateLeaderboardWeek(int week) =>
            new() { ActionType = ActionType.UpdateLeaderboardWeek, leaderboardWeek = week };

        /// <summary>
        /// Null closes the open club. A club with the id of the open one first takes over from it,
        /// see ReduceSlice.
        /// </summary>
        public static Action UpdateCurrentClub(Group? club) => new() { ActionType = ActionType.UpdateCurrentClub, currentGroup = club };

        /// <summary>
        /// Appends without looking for the same member; UpdateGroupUser is the one that replaces an
        /// entry or adds a missing one.
        /// </summary>
        public static Action AddGroupUser(GroupUser member) => new() { ActionType = ActionType.AddGroupUser, groupUser = member };

        public static Action RemoveGroupUser(GroupUser member) => new() { ActionType = ActionType.RemoveGroupUser, groupUser = member };

        /// <summary>
        /// A null member is let through here and ignored by the reducer.
        /// </summary>
        public static Action UpdateGroupUser(GroupUser? member) => new() { ActionType = ActionType.UpdateGroupUser, groupUser = member };

        public static Action UpdateMembersList(List<GroupUser>? members) =>
            new() { ActionType = ActionType.UpdateMembersList, groupMembers = members };

        /// <summary>
        /// The count is a difference, not a total: with 12 online, -1 gives 11. The reducer sets it
        /// to 0 once used, so an action counts once, and a second change needs a new one.
        /// </summary>
        public static Action UpdateOnlineMembersCount(int count) =>
            new() { ActionType = ActionType.UpdateOnlineMembersCount, onlineMembersToAdd = count };

        public static Action AddGroupJoinRequest(GroupJoinRequest request) =>
            new() { ActionType = ActionType.AddGroupJoinRequest, groupJoinRequest = request };

        /// <summary>
        /// Matched by the user_id of the request, so a request object with just that filled in is
        /// enough for the reducer.
        /// </summary>
        public static Action RemoveGroupJoinRequest(GroupJoinRequest request) =>
            new() { ActionType = ActionType.RemoveGroupJoinRequest, groupJoinRequest = request };

        public static Action SetGroupAnnouncements(List<GroupAnnouncement>? posts) =>
            new() { ActionType = ActionType.SetGroupAnnouncements, gans = posts };

        public static Action AddGroupAnnouncement(GroupAnnouncement post) =>
            new() { ActionType = ActionType.AddGroupAnnouncement, gan = post };

        /// <summary>
        /// Does nothing if the club has no loaded post with this id; it never adds one.
        /// </summary>
        public static Action UpdateGroupAnnouncement(GroupAnnouncement post) =>
            new() { ActionType = ActionType.UpdateGroupAnnouncement, gan = post };

        public static Action RemoveGroupAnnouncement(GroupAnnouncement post) =>
            new() { ActionType = ActionType.RemoveGroupAnnouncement, gan = post };

        /// <summary>
        /// The post is found through the like's own group_announcement_id, so that must be set.
        /// </summary>
        public static Action AddGroupAnnouncementLike(GroupLike like) =>
            new() { ActionType = ActionType.AddGroupAnnouncementLike, glike = like };

        /// <summary>
        /// The post's id comes first, then the like's; both are long, so the compiler won't notice
        /// a swap.
        /// </summary>
        public static Action RemoveGroupAnnouncementLike(long pid, long lid) =>
            new()
            {
                ActionType = ActionType.RemoveGroupAnnouncementLike,
                groupAnnID = pid,
                likeID = lid,
            };

        public static Action AddGroupAnnouncementComment(GroupComment comment) =>
            new() { ActionType = ActionType.AddGroupAnnouncementComment, cm = comment };

        public static Action RemoveGroupAnnouncementComment(long pID, long cID) =>
            new()
            {
                ActionType = ActionType.RemoveGroupAnnouncementComment,
                groupAnnID = pID,
                commentID = cID,
            };

        /// <summary>
        /// The given list takes the place of the post's comments, so it must hold the earlier ones
        /// too if they are to stay.
        /// </summary>
        public static Action ExtendGroupAnnouncementComment(long announcementID, List<GroupComment> listGM) =>
            new()
            {
                ActionType = ActionType.ExtendGroupAnnouncementComment,
                groupAnnID = announcementID,
                listGMS = listGM,
            };

        /// <summary>
        /// Stores the id alone, without checking that the open club has such a post.
        /// </summary>
        public static Action UpdateCurrentPost(long pID) => new() { ActionType = ActionType.UpdateCurrentPost, groupAnnID = pID };

        public static Action SetGroupsLogEntries(List<GroupsLogEntry>? entries) =>
            new() { ActionType = ActionType.SetGroupsLogEntries, actionsLog = entries };

        public static Action UpdateClubRules(string? newRules) => new() { ActionType = ActionType.UpdateClubRules, rules = newRules };

        public static Action UpdateClubDescription(string? description) =>
            new() { ActionType = ActionType.UpdateClubDescription, description = description };

        public static Action UpdateClubType(string? type) => new() { ActionType = ActionType.UpdateClubType, type = type };

        /// <summary>
        /// Both lists are written together, so null for one of them wipes what was there.
        /// </summary>
        public static Action SetClubCompetitions(List<Competition>? systemComps, List<Competition>? normalComps) =>
            new()
            {
                ActionType = ActionType.SetClubCompetitions,
                clubSystemComps = systemComps,
                clubNormalComps = normalComps,
            };

        public static Action UpdateGameModule(string? gameModule) =>
            new() { ActionType = ActionType.UpdateGameModule, gameModule = gameModule };

        public static Action ClearReducer() => new() { ActionType = ActionType.ClearReducer };

        public static Action UpdateGuestMode(ClubGuestModeApi guestMode) =>
            new() { ActionType = ActionType.UpdateGuestMode, groupGuestApi = guestMode };

        public static Action UpdateGroupGuests(ClubGuestsListApi guests) =>
            new() { ActionType = ActionType.UpdateGroupGuests, group_guests = guests };

        /// <summary>
        /// Handled by the same case as UpdateGuestMode, hence the new object: the club's guest
        /// record is replaced by a blank one, not by null.
        /// </summary>
        public static Action ClearGuest() => new() { ActionType = ActionType.ClearGuest, groupGuestApi = new() };

        /// <summary>
        /// Needs a guest record on the open club, which UpdateGuestMode brings; without it nothing
        /// happens.
        /// </summary>
        public static Action JoinedAsGuest() => new() { ActionType = ActionType.JoinedAsGuest };

        /// <summary>
        /// Of the rooms in the answer the first becomes the club's room; an answer without rooms
        /// leaves the present one.
        /// </summary>
        public static Action UpdateVoice(ClubVoiceModeApi rooms) => new() { ActionType = ActionType.UpdateVoice, groupVoiceApi = rooms };

        public static Action UpdateVoiceUsers(GroupVoiceUsersApi users) =>
            new() { ActionType = ActionType.UpdateVoiceUsers, groupVoiceUsersApi = users };

        public static Action UpdateVoiceInvitations(List<GroupVoiceInvitations> invitations) =>
            new() { ActionType = ActionType.UpdateVoiceInvitations, usersVoiceInvitations = invitations };

        public static Action UpdateVoiceInfo(ClubVoiceInfoApi room) =>
            new() { ActionType = ActionType.UpdateVoiceInfo, groupVoiceInfoApi = room };

        public static Action DeleteVoice() => new() { ActionType = ActionType.DeleteVoice };

        /// <summary>
        /// Empties the remembered speakers if the id is that of the club's room, or if the club has
        /// no room.
        /// </summary>
        public static Action ClearCachedVoiceSpeakers(long Id) =>
            new() { ActionType = ActionType.ClearCachedVoiceSpeakers, platformId = Id };

        public static Action UpdateTrophies(ClubTrophiesApi? trophies) =>
            new() { ActionType = ActionType.UpdateTrophies, clubTrophiesApi = trophies };

        public static Action UpdateTrophiesHallOfFame(List<ClubTrohpiesHallOfFameApi>? clubs) =>
            new() { ActionType = ActionType.UpdateTrophiesHallOfFame, clubTrophiesHallOfFameApi = clubs };
    }
}
