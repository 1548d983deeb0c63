using Newtonsoft.Json.Linq;
using Quorzel.Models;

[assembly: AtLoad<Quorzel.ClubCommands>]

namespace Quorzel;

/// <summary>What the server tells of clubs. What is about another club than the open one is left out.</summary>
abstract class ClubCommands : IAtLoad
{
    static Group? Open => UniduxWrapper.State.GetState<ClubsState>().currentGroup;

    public static void AtLoad()
    {
        ClubsReducer.AskForVoiceRoom = ClubsActions.GetVoiceInfo;
        MuxReceiver.Handle("group_leaderboard", ClubsActions.GroupLeaderboard);
        MuxReceiver.Handle("groups_game_leaderboard", ClubsActions.GroupsGameLeaderboard);
        MuxReceiver.Handle("groups_all_games_leaderboard", ClubsActions.AllGamesGroupsLeaderboard);
        MuxReceiver.Handle("group_members_leaderboard", ClubsActions.ClubMembersLeaderboard);
        MuxReceiver.Handle("update_group_likes", ClubsActions.UpdateGroupLikes);
        MuxReceiver.Handle("update_group_comments", ClubsActions.UpdateGroupComments);
        MuxReceiver.Handle("update_group_user", ClubsActions.UpdateGroupUser);
        MuxReceiver.Handle("destroy_group_user", ClubsActions.DestroyGroupUser);
        HandleRequests();
        HandleGuests();
        HandleVoice();
    }

    static void HandleRequests()
    {
        MuxReceiver.Handle("add_join_request_to_club", frame => InOpenClub(frame, ClubsReducer.ActionCreator.AddGroupJoinRequest));
        MuxReceiver.Handle("remove_join_request_from_club", frame => InOpenClub(frame, ClubsReducer.ActionCreator.RemoveGroupJoinRequest));
        MuxReceiver.Handle("receive_club_invitation", frame =>
            UniduxWrapper.Dispatch(SettingsReducer.ActionCreator.AddGroupJoinRequest(Request(frame)))
        );
        MuxReceiver.Handle("remove_join_request", frame =>
            UniduxWrapper.Dispatch(SettingsReducer.ActionCreator.RemoveJoinRequest(Request(frame)))
        );
        MuxReceiver.Handle("clear_join_requests", _ =>
        {
            UniduxWrapper.Dispatch(SettingsReducer.ActionCreator.RemoveAllJoinRequests());
            InClubScene.ins?.OpenSubSceneByName("home");
        });
    }

    static void HandleGuests()
    {
        MuxReceiver.Handle("GroupGuestsEnabled", frame =>
        {
            if (Open != null && (bool?)frame[1]["group_guests_enabled"] == false)
                UniduxWrapper.Dispatch(ClubsReducer.ActionCreator.ClearGuest());
        });
        MuxReceiver.Handle("updateGroupGuests", frame =>
        {
            if (Open != null)
                UniduxWrapper.Dispatch(ClubsReducer.ActionCreator.UpdateGroupGuests(Json.Read<ClubGuestsListApi>(frame[1])!));
        });
    }

    static void HandleVoice()
    {
        MuxReceiver.Handle("updateGroupVoicePlatformUsers", frame =>
        {
            if (Json.Read<GroupVoiceUsersApi>(frame[1]["group_voice_platform_users"]) is { } users)
                UniduxWrapper.Dispatch(ClubsReducer.ActionCreator.UpdateVoiceUsers(users));
        });
        MuxReceiver.Handle("updateGroupVoicePlatformInvitations", frame =>
        {
            if (Json.Read<List<GroupVoiceInvitations>>(frame[1]["group_voice_platform_invitations"]) is { } invitations)
                UniduxWrapper.Dispatch(ClubsReducer.ActionCreator.UpdateVoiceInvitations(invitations));
        });
        MuxReceiver.Handle("destroyGroupVoicePlatform", _ =>
        {
            if (Open != null)
                UniduxWrapper.Dispatch(ClubsReducer.ActionCreator.DeleteVoice());
        });
        MuxReceiver.Handle("clearVoicePlatformSpeakersHistory", frame =>
            UniduxWrapper.Dispatch(ClubsReducer.ActionCreator.ClearCachedVoiceSpeakers((int)frame[1]["platform_id"]!))
        );
    }

    static void InOpenClub(JArray frame, Func<GroupJoinRequest, ClubsReducer.Action> change)
    {
        if (Request(frame) is var request && Open is { } club && (request.group_id == 0 || request.group_id == club.id))
            UniduxWrapper.Dispatch(change(request));
    }

    static GroupJoinRequest Request(JArray frame) => Json.Read<GroupJoinRequest>(frame[1])!;
}
