/*
 * Lets players join, request, invite, accept and leave, and takes in member changes that arrive as
 * arrays. Two states are kept in step: the clubs state has the open club with its members and
 * requests, and the settings state has the player's own club and his own requests. An answer may
 * come when another club is open, so methods that could be overtaken compare ids with IsOpen
 * before they touch the open club. UpdateGroupUser and DestroyGroupUser pass their array through
 * ReadMember, which drops entries of other clubs.
 */
using Newtonsoft.Json.Linq;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel;

// Coming into clubs, and going out of them.
public sealed partial class ClubsActions
{
    /// <summary>
    /// The HTTP status for something newly made. Joining and requesting both treat any other status
    /// as not having made the membership or the request.
    /// </summary>
    const int Created = 201;

    public static void JoinOpenClub() => JoinOpenClub(Open);

    public static void JoinOpenClub(Group? g)
    {
        // The parameterless overload passes Open, which is null when no club is open; then nothing
        // is sent or counted.
        if (g is null)
            return;
        QuorzelAPI.Ask("post", PathOf(g.id, "/group_users"), null, (status, answer) =>
        {
            Analytics.SendEvent("JoinClub");
            if (status != Created)
                return;
            // An answer with a "group" takes another way: that club becomes the current one and is
            // loaded and shown, without a welcome and without writing the player's own club here.
            if (GroupIn(answer) is { } club)
            {
                Dispatch(ClubsReducer.ActionCreator.UpdateCurrentClub(club));
                GetClub(club.id);
                OurSceneManager.GoToScene("InClub");
                return;
            }
            UniduxWrapper.Dispatch(SettingsReducer.ActionCreator.UpdateUserGroup(g));
            // Inside the club scene only the sub-scene has to change. From elsewhere the club is
            // loaded first, and the welcome is handed to GoToScene as its callback, so that it is
            // not put up over the scene being left.
            if (OurSceneManager.IsActive("InClub"))
            {
                Welcome(g);
                InClubScene.ins?.OpenSubSceneByName("home");
                return;
            }
            GetClub(g.id);
            OurSceneManager.GoToScene("InClub", () => Welcome(g));
        });
    }

    public static void SendJoinRequest() => SendJoinRequest(Open);

    public static void SendJoinRequest(Group? g)
    {
        if (g is null)
            return;
        QuorzelAPI.Ask("post", PathOf(g.id, "/group_join_requests"), null, (status, answer) =>
        {
            Analytics.SendEvent("JoinClub");
            // A request that was made goes to the player's own list in the settings, where
            // RemoveJoinRequestOrDeclineInvitation later looks for it. Otherwise an answer with a
            // "group" only refreshes the current club.
            if (status == Created)
            {
                UniduxWrapper.Dispatch(SettingsReducer.ActionCreator.AddGroupJoinRequest(Json.Read<GroupJoinRequest>(answer)!));
                Welcome(g);
            }
            else if (GroupIn(answer) is { } club)
            {
                Dispatch(ClubsReducer.ActionCreator.UpdateCurrentClub(club));
            }
        });
    }

    public static void RemoveJoinRequestOrDeclineInvitation() => RemoveJoinRequestOrDeclineInvitation(Open);

    public static void RemoveJoinRequestOrDeclineInvitation(Group? g)
    {
        // Requests and invitations share one list, so one search by club id serves both. Without
        // an entry for this club nothing is sent.
        if (g is not null && SignedIn.User?.group_join_requests?.Find(request => request.group_id == g.id) is { } own)
        {
            // The path ends in the user's id, not in an id of the request. The entry stays in the
            // settings until the answer comes.
            QuorzelAPI.Ask("delete", PathOf(g.id, $"/group_join_requests/{Text(own.user_id)}"), null, (_, _) =>
                UniduxWrapper.Dispatch(SettingsReducer.ActionCreator.RemoveJoinRequest(own))
            );
        }
    }

    /// <summary>Asks players into the open club.</summary>
    public static void InviteToClub(List<long> ids)
    {
        if (Open is null)
            return;
        Analytics.SendEvent("SendInvitationToClub");
        Ask("post", "/group_join_requests/invite", new() { ["ids"] = new JArray(ids) }, answer =>
        {
            // An answer that reads as null counts as an empty list: nothing is added, but the
            // popup still closes and the success message still shows.
            foreach (var request in Json.Read<List<GroupJoinRequest>>(answer) ?? [])
                Dispatch(ClubsReducer.ActionCreator.AddGroupJoinRequest(request));
            PopupsScheduler.Dismiss("sharing");
            TellInvited();
        });
    }

    /// <summary>Tells friends of the open club, who may then join it by themselves.</summary>
    public static void ShareClub(List<long> ids)
    {
        if (Open is not { id: var club })
            return;
        var invitation = new JObject { ["id"] = club, ["friend_ids"] = new JArray(ids) };
        // This handler hands over the response itself, so success is tested here. A missing
        // response ends in ShowError(null), which shows the general message.
        QuorzelHandlers.HTTPRequestHandler("notifications/invite_to_group", "post", invitation, (_, response) =>
        {
            PopupsScheduler.DismissAll();
            if (response is { IsSuccess: true })
                TellInvited();
            else
                ShowError(response?.Text);
        });
    }

    public static void AcceptClubInvitation()
    {
        // The id is kept for the callback, because Open may be another club by then.
        if (Open is not { id: var invited })
            return;
        QuorzelAPI.Ask("post", PathOf(invited, "/group_users"), null, (_, answer) =>
        {
            var club = Json.Read<Group>(answer)!;
            UniduxWrapper.Dispatch(SettingsReducer.ActionCreator.UpdateUserGroup(club));
            // The player's own club is recorded above in any case; what follows changes the open
            // club and its screen, and must not touch another one.
            if (!IsOpen(invited))
                return;
            // It may have been pushed before the answer.
            if (SignedIn.User is { } player && ClubsHelper.GetGroupUser(club, player) is { } member)
                Dispatch(ClubsReducer.ActionCreator.UpdateGroupUser(member));
            InClubScene.ins?.OpenSubSceneByName("home");
        });
    }

    /// <summary>The request names the club, which need not be the open one.</summary>
    public static void AcceptMemberRequest(GroupJoinRequest joinRequest) =>
        QuorzelAPI.Ask(
            "post",
            PathOf(joinRequest.group_id, "/group_users/accept_member"),
            new() { ["user_id"] = joinRequest.user_id },
            (_, answer) =>
            {
                // If another club is open, the acceptance stands on the server and there is
                // nothing to change here, as the clubs state holds the members of the open club.
                if (!IsOpen(joinRequest.group_id))
                    return;
                // The answer is the whole club, so the new member is picked out of it by his user
                // id, and then his request is taken off the list.
                Dispatch(
                    ClubsReducer.ActionCreator.UpdateGroupUser(ClubsHelper.GetGroupUser(Json.Read<Group>(answer), joinRequest.user_id))
                );
                Dispatch(ClubsReducer.ActionCreator.RemoveGroupJoinRequest(joinRequest));
            }
        );

    public static void RejectMemberRequest(long uid)
    {
        if (Open?.join_requests?.Find(request => request.user_id == uid) is { } rejected)
            Ask("delete", $"/group_join_requests/{Text(uid)}", null, _ =>
                Dispatch(ClubsReducer.ActionCreator.RemoveGroupJoinRequest(rejected))
            );
        // Popups close without waiting for the answer, and also when no such request was found.
        PopupsScheduler.DismissAll();
    }

    /// <summary>Who removes himself leaves.</summary>
    public static void RemoveMember(long uid)
    {
        // The member is found by user id, but the path needs member.Id, the id of his entry in the
        // club.
        if (Open is { } club && ClubsHelper.GetGroupUser(club, uid) is { } member)
        {
            QuorzelAPI.Ask("delete", PathOf(club.id, $"/group_users/{Text(member.Id)}"), null, (_, _) =>
            {
                // Only the open club's list depends on what is open now. ForgetIfMine runs either
                // way, because the player's own club is kept in the settings.
                if (IsOpen(club.id))
                    Dispatch(ClubsReducer.ActionCreator.RemoveGroupUser(member));
                ForgetIfMine(member, club.id);
            });
        }
        PopupsScheduler.DismissAll();
    }

    /// <param name="permLevel">The bits of <see cref="ClubsHelper.Can"/>.</param>
    public static void UpdateMember(GroupUser gu, string memberType, int permLevel)
    {
        // The change is made on a clone, so that gu keeps its old type and rights if the server
        // refuses. The clone is also the body of the request, so the whole entry is sent.
        var changed = gu.Clone();
        (changed.member_type, changed.admin_permission_level) = (memberType, permLevel);
        Ask("put", $"/group_users/{Text(gu.Id)}", (JObject)Json.ToTree(changed), _ =>
        {
            Dispatch(ClubsReducer.ActionCreator.UpdateGroupUser(changed));
            PopupsScheduler.Show(new BasePopup("admin_success") { Message = I18n.T("success") });
        });
    }

    /// <summary>
    /// The members come under the key "group_users", not as the answer itself.
    /// </summary>
    public static void GetClubMembers() =>
        Ask("get", "/group_users/", null, answer =>
            Dispatch(ClubsReducer.ActionCreator.UpdateMembersList(Json.Read<List<GroupUser>>(answer["group_users"])))
        );

    /// <summary>What admins have done.</summary>
    public static void GetLogEntries() =>
        Ask("get", "/group_log_entries", null, answer =>
            Dispatch(
                ClubsReducer.ActionCreator.SetGroupsLogEntries([
                    .. (Json.Read<List<GroupsLogEntry>>(answer) ?? []).OrderByDescending(entry => entry.created_at),
                ])
            )
        );

    public static void UpdateGroupUser(JArray data)
    {
        // The entry is at index 1. A group_id of 0 is taken to mean the open club: with club 7
        // open, 0 and 7 pass and 9 is dropped. Nothing passes before the club's members are
        // loaded.
        if (ReadMember(data) is not { } member)
            return;
        Dispatch(ClubsReducer.ActionCreator.UpdateGroupUser(member));
        // A membership entry of the player's own ends his waiting for approval, so the unapproved
        // club is cleared.
        if (SignedIn.Is(member.user))
            UniduxWrapper.Dispatch(SettingsReducer.ActionCreator.UpdateUserUnapprovedGroup(null));
    }

    public static void DestroyGroupUser(JArray data)
    {
        if (ReadMember(data) is not { } member)
            return;
        Dispatch(ClubsReducer.ActionCreator.RemoveGroupUser(member));
        if (SignedIn.Is(member.user))
            UniduxWrapper.Dispatch(SettingsReducer.ActionCreator.UpdateUserUnapprovedGroup(null));
        // ReadMember finds a member only while a club is open, hence Open! here.
        ForgetIfMine(member, Open!.id);
    }

    /// <summary>Tells what the server says, or only that something went wrong.</summary>
    public static void ShowError(string? data)
    {
        // Both {"error": {"msg": "Full"}} and {"error": "Full"} show "Full"; an error object
        // without "msg" is shown as its own text. Text that does not parse, or has no "error",
        // gets the general popup.
        if (Json.TryParse(data, out var tree) && tree is JObject answer && answer["error"] is { } error)
            CommonPopupsHelper.ShowWritten(new("something_went_wrong") { Message = ((error as JObject)?["msg"] ?? error).ToText() });
        else
            CommonPopupsHelper.ShowSomethingWentWrongPopup();
    }

    /// <summary>None unless it belongs to the open club.</summary>
    static GroupUser? ReadMember(JArray data) =>
        Open is { group_users: not null } club
        && Json.Read<GroupUser>(data[1]) is { } member
        && (member.group_id == 0 || member.group_id == club.id)
            ? member
            : null;

    /// <summary>
    /// Both conditions matter: the entry must be the signed-in player's, and his recorded club must
    /// be the one left. Leaving club 7 does not wipe a record of club 9.
    /// </summary>
    static void ForgetIfMine(GroupUser member, long club)
    {
        if (SignedIn.Is(member.user) && SignedIn.User?.group?.id == club)
            UniduxWrapper.Dispatch(SettingsReducer.ActionCreator.UpdateUserGroup(null));
    }

    /// <summary>
    /// The cast turns an answer that is not an object into null, where indexing a plain value by
    /// name would throw.
    /// </summary>
    static Group? GroupIn(JToken answer) => Json.Read<Group>((answer as JObject)?["group"]);

    static void TellInvited() => PopupsScheduler.Show(new BasePopup("invite_to_club") { Message = I18n.T("clubs.succ_invite") });

    static void Welcome(Group club) =>
        PopupsScheduler.Show<ClubJoinPopup>(new BasePopup("joining_club") { TemplatePath = "Clubs/ClubJoinPopup" })?.SetClub(club);
}
