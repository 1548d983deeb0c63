/*
 * Applies a clubs action to the state. Reduce first changes the clubs' own slice, then passes the
 * same action to the methods for the open club, its posts and its voice room. Each of them picks
 * out the types it knows and lets the others pass. The state is changed in place and the same
 * object is returned, so a reference taken earlier sees the new values.
 */
using Quorzel.Models;

namespace Quorzel;

public abstract partial class ClubsReducer
{
    public sealed partial class Reducer : ReducerBase<State, Action>
    {
        public override State Reduce(State state, Action action)
        {
            var clubs = state.GetState<ClubsState>();
            // The slice comes first because it may change which club is open: after
            // UpdateCurrentClub the methods below get the new club, and after ClearReducer there
            // is none and they are skipped.
            ReduceSlice(clubs, action);
            if (clubs.currentGroup != null)
            {
                ReduceClub(clubs.currentGroup, action);
                ReducePosts(clubs.currentGroup, action);
                ReduceVoice(clubs.currentGroup, action);
            }
            return state;
        }

        static void ReduceSlice(ClubsState clubs, Action action)
        {
            switch (action.ActionType)
            {
                case ActionType.UpdateClubsList:
                    clubs.clubsList = action.groupsList;
                    break;
                case ActionType.UpdateMyClubID:
                    clubs.myClubID = action.myclubID;
                    break;
                case ActionType.UpdateClubsLeaderboard:
                    // An answer that is null sets both weeks to null instead of keeping the old
                    // leaders.
                    clubs.lastWeekLeaders = action.api?.last_week;
                    clubs.currentWeekLeaders = action.api?.current_week;
                    break;
                case ActionType.UpdateClubsGameLeaderboard:
                    clubs.lastWeekGameLeaders = action.gapi?.last_week;
                    clubs.currentWeekGameLeaders = action.gapi?.current_week;
                    break;
                case ActionType.UpdateClubsAllGameLeaderboard:
                    clubs.lastWeekAllGamesLeaders = action.agapi?.last_week;
                    clubs.currentWeekAllGamesLeaders = action.agapi?.current_week;
                    break;
                case ActionType.UpdateLeaderboardWeek:
                    clubs.showLeaderboard = action.leaderboardWeek;
                    break;
                case ActionType.UpdateCurrentClub:
                    // The same club loaded again takes over from the object it replaces, which
                    // must happen before the assignment drops that object. If club 7 is open, a
                    // new 7 does so; club 8 or null simply replaces it.
                    if (clubs.currentGroup is { } before && before.id == action.currentGroup?.id)
                        action.currentGroup.TakeOver(before);
                    clubs.currentGroup = action.currentGroup;
                    break;
                case ActionType.UpdateCurrentPost:
                    clubs.currentPost = action.groupAnnID;
                    break;
                case ActionType.SetClubCompetitions:
                    clubs.clubSystemCompetitions = action.clubSystemComps;
                    clubs.clubNormalCompetitions = action.clubNormalComps;
                    break;
                case ActionType.UpdateGameModule:
                    clubs.gameModule = action.gameModule;
                    break;
                case ActionType.ClearReducer:
                    Clear(clubs);
                    break;
            }
        }

        /// <summary>The leaderboards of games stay.</summary>
        static void Clear(ClubsState clubs)
        {
            // -1 stands for no club, the same value that OwnClub sets when the player has none.
            clubs.myClubID = -1;
            clubs.clubsList = null;
            clubs.lastWeekLeaders = clubs.currentWeekLeaders = null;
            clubs.currentGroup = null;
            clubs.clubSystemCompetitions = clubs.clubNormalCompetitions = null;
            clubs.showLeaderboard = 0;
            clubs.currentPost = 0;
            clubs.gameModule = "";
        }

        /// <summary>
        /// Changes the open club's own fields. Lists that may not be loaded yet are created for an
        /// addition, while a removal leaves them null.
        /// </summary>
        static void ReduceClub(Group club, Action action)
        {
            switch (action.ActionType)
            {
                case ActionType.UpdateClubMembersLeaderboard:
                    club.currentWeekLeaders = action.mapi?.current_week;
                    club.lastWeekLeaders = action.mapi?.last_week;
                    break;
                case ActionType.AddGroupUser:
                    (club.group_users ??= []).Add(action.groupUser!);
                    break;
                case ActionType.RemoveGroupUser:
                    // Gives the club a new list without the member; a walk over the old one isn't
                    // disturbed.
                    club.group_users = club.group_users?.FindAll(member => member.Id != action.groupUser!.Id);
                    break;
                case ActionType.UpdateGroupUser when action.groupUser != null:
                    ReplaceMember(club.group_users ??= [], action.groupUser);
                    break;
                case ActionType.UpdateMembersList:
                    // Copied, because AddGroupUser and ReplaceMember change the club's list in
                    // place and would otherwise change the sender's too.
                    club.group_users = action.groupMembers?.ToList();
                    break;
                case ActionType.UpdateOnlineMembersCount:
                    // Adds a difference, which may be negative, to the number the club came with.
                    club.online_members += action.onlineMembersToAdd;
                    // The same action may be dispatched again.
                    action.onlineMembersToAdd = 0;
                    break;
                case ActionType.AddGroupJoinRequest:
                    (club.join_requests ??= []).Add(action.groupJoinRequest!);
                    break;
                case ActionType.RemoveGroupJoinRequest:
                    // Compares users, not request ids, so all requests of that user go at once.
                    club.join_requests = club.join_requests?.FindAll(request => request.user_id != action.groupJoinRequest!.user_id);
                    break;
                case ActionType.SetGroupsLogEntries:
                    club.actions_log = action.actionsLog;
                    break;
                case ActionType.UpdateClubRules:
                    club.rules = action.rules;
                    break;
                case ActionType.UpdateClubDescription:
                    club.description = action.description;
                    break;
                case ActionType.UpdateClubType:
                    club.group_type = action.type;
                    break;
                case ActionType.UpdateGuestMode or ActionType.ClearGuest:
                    club.groupGuest = action.groupGuestApi;
                    // Kept in step with the guest record: true only if there is one and it is
                    // enabled.
                    club.guests_enabled = action.groupGuestApi is { enabled: true };
                    break;
                case ActionType.JoinedAsGuest when club.groupGuest != null:
                    club.groupGuest.showGuest = true;
                    break;
                case ActionType.UpdateGroupGuests:
                    club.group_guests = action.group_guests?.group_guests;
                    // The count follows the list, and a missing list counts as 0.
                    club.guests_count = club.group_guests?.Count ?? 0;
                    break;
                case ActionType.UpdateTrophies:
                    club.acquired_trophies = action.clubTrophiesApi;
                    break;
                case ActionType.UpdateTrophiesHallOfFame:
                    club.clubsHallOfFame = action.clubTrophiesHallOfFameApi;
                    break;
            }
        }

        /// <summary>
        /// Swaps in the changed member at the same index, or puts an unknown one first. With
        /// members 4 and 9, a changed 9 stays second, while 5 gives 5, 4, 9.
        /// </summary>
        static void ReplaceMember(List<GroupUser> members, GroupUser changed)
        {
            // FindIndex gives -1 when no member has the id, hence the test for 0 or more.
            var place = members.FindIndex(member => member.Id == changed.Id);
            if (place >= 0)
                members[place] = changed;
            else
                members.Insert(0, changed);
        }
    }
}
