using Newtonsoft.Json.Linq;
using Quorzel.Models;

namespace Quorzel;

/// <summary>What clubs ask of the server.</summary>
public sealed partial class ClubsActions : Component
{
    const string NotThere = "What clubs ask of the server";

    public static void GetClubsList(JObject? filterData = null) => NotYet.Say(NotThere);
    public static void SearchQuorzelClubs(string searchVal, Action<List<Group>> callback, JObject? filterData = null) => callback([]);
    public static void GetDeletedClubsList() => NotYet.Say(NotThere);
    public static void RestoreDeletedClub(long id) => NotYet.Tell(NotThere);
    public static void GetClub(long gid, bool getGuestMode = false) => NotYet.Say(NotThere);
    public static void CreateClub(string clubName, string description, string type) => NotYet.Tell(NotThere);
    public static void DeleteClub(long gid) => NotYet.Tell(NotThere);
    public static void UpdateClubInfo(JObject data) => NotYet.Tell(NotThere);
    public static void UploadAvatar(byte[] image, Action? callback = null) => NotYet.Tell(NotThere);
    public static void JoinOpenClub() => NotYet.Tell(NotThere);
    public static void JoinOpenClub(Group? g) => NotYet.Tell(NotThere);
    public static void SendJoinRequest() => NotYet.Tell(NotThere);
    public static void SendJoinRequest(Group? g) => NotYet.Tell(NotThere);
    public static void RemoveJoinRequestOrDeclineInvitation() => NotYet.Tell(NotThere);
    public static void RemoveJoinRequestOrDeclineInvitation(Group? g) => NotYet.Tell(NotThere);
    public static void InviteToClub(List<long> ids) => NotYet.Tell(NotThere);
    public static void ShareClub(List<long> ids) => NotYet.Tell(NotThere);
    public static void AcceptClubInvitation() => NotYet.Tell(NotThere);
    public static void AcceptMemberRequest(GroupJoinRequest joinRequest) => NotYet.Tell(NotThere);
    public static void RejectMemberRequest(long uid) => NotYet.Tell(NotThere);
    public static void RemoveMember(long uid) => NotYet.Tell(NotThere);
    public static void UpdateMember(GroupUser gu, string memberType, int permLevel) => NotYet.Tell(NotThere);
    public static void GetClubMembers() => NotYet.Say(NotThere);
    public static void GetLogEntries() => NotYet.Say(NotThere);

    public static void FetchPosts() => NotYet.Say(NotThere);
    public static void CreateNewPost(string content) => NotYet.Tell(NotThere);
    public static void UpdatePost(GroupAnnouncement an, JObject data) => NotYet.Tell(NotThere);
    public static void DeletePost(GroupAnnouncement an) => NotYet.Tell(NotThere);
    public static void LikePost(long pid) => NotYet.Tell(NotThere);
    public static void UnLikePost(long pid, long lid) => NotYet.Tell(NotThere);
    public static void WriteComment(string comment, long pid) => NotYet.Tell(NotThere);
    public static void FetchAllComments(long pid) => NotYet.Say(NotThere);
    public static void DeleteComment(long pID, long cID) => NotYet.Tell(NotThere);
    public static void CanSendNotification() => NotYet.Tell(NotThere);
    public static void SendNotification(string content) => NotYet.Tell(NotThere);

    public static void GetGuestMode(Action? callback = null) => NotYet.Say(NotThere);
    public static void EditGuestMode(bool chat, bool activity) => NotYet.Tell(NotThere);
    public static void GetGuests() => NotYet.Say(NotThere);
    public static void JoinAsGuest(long gid, Action? callback = null) => NotYet.Tell(NotThere);
    public static void LeaveGuest(long? guestId) => NotYet.Tell(NotThere);
    public static void RemoveGuest(long? guestId) => NotYet.Tell(NotThere);
    public static void JoinAsGhost(Group thisClub) => NotYet.Say(NotThere);
    public static void LeaveAsGhost() => NotYet.Say(NotThere);

    public static void CreateVoice() => NotYet.Tell(NotThere);
    public static void GetVoiceInfo() => NotYet.Say(NotThere);
    public static void DeleteVoice(Action? onDeletedSuccess = null) => NotYet.Tell(NotThere);
    public static void VoiceInvitation(long userId) => NotYet.Tell(NotThere);
    public static void GetVoiceInvitations() => NotYet.Say(NotThere);
    public static void JoinVoice(string type, Action? onJoinSuccess = null) => NotYet.Tell(NotThere);
    public static void LeaveVoice(long? userId, Action? onLeaveSuccess = null) => NotYet.Say(NotThere);
    public static void DeleteVoiceInvitation(long? invitationId, Action? onDeleteSuccess = null) => NotYet.Tell(NotThere);
    public static void VoiceRaiseHand(long userId, bool raise) => NotYet.Tell(NotThere);
    public static void ReportVoicePlatform(List<long> ids, string description, int offenderId) => NotYet.Tell(NotThere);

    public static void GetClubsLeaderboard() => NotYet.Say(NotThere);
    public static void GetClubsGameLeaderboard(string gameModule) => NotYet.Say(NotThere);
    public static void GetGamesLeadersLeaderboard() => NotYet.Say(NotThere);
    public static void GetWeeklyGameLeaderboards(string clubID) => NotYet.Say(NotThere);
    public static void GetClubTrophies(Action? onSuccess = null) => NotYet.Say(NotThere);
    public static void SetClubFeaturedTrophy(int trophyId) => NotYet.Tell(NotThere);
    public static void GetClubsHallOfFame() => NotYet.Say(NotThere);
    public static void FetchCompetitions() => NotYet.Say(NotThere);
    public static void FetchClubGames() => NotYet.Say(NotThere);
}
