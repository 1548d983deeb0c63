/*
 * Keeps the server informed about the club's voice room: its making and closing, who is in it, who
 * is asked to speak and who raises a hand. Methods that need the room's id take it from
 * Open.group_voice and do nothing without it, so the room must be in the state first. Methods
 * about one person's entry or invitation are given its id by the caller. Success callbacks wait
 * for the answer, except for staff who join as ghosts.
 */
using Quorzel.Models;
using Quorzel.Shared.UI.Popups;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel;

// The server's record of the voice room. Sound goes its own way.
public sealed partial class ClubsActions
{
    /// <summary>
    /// Rooms and People end in a slash, so an id can be appended directly. Invitations has none,
    /// because a query may follow it as well; whoever needs the slash adds it.
    /// </summary>
    const string Rooms = "/group_voice_platforms/",
        People = "/group_voice_platform_users/",
        Invitations = "/group_voice_platform_invitations";

    public static void CreateVoice() => Ask("post", Rooms, null, answer =>
        {
            var room = Json.Read<ClubVoiceInfoApi>(answer)!;
            // Speakers cached for this room's id are cleared before the room is set, so that it
            // does not open with old ones.
            Dispatch(ClubsReducer.ActionCreator.ClearCachedVoiceSpeakers(room.id));
            Dispatch(ClubsReducer.ActionCreator.UpdateVoiceInfo(room));
            PopupsScheduler.Show(new BasePopup("voice_add_speaker_info") { Message = I18n.T("inclub.voice.add_speaker_info") });
        });

    /// <summary>An answer does not tell who is invited to speak: what is known of that stays.</summary>
    public static void GetVoiceInfo() => Ask("get", Rooms, null, answer =>
        {
            var rooms = Json.Read<ClubVoiceModeApi>(answer)!;
            // This must come before the dispatch, which hands over the new rooms. Only the first
            // room receives the known invitations; if the list is null or empty, the pattern fails
            // and nothing is carried over.
            if (Open?.group_voice is { } known && rooms.group_voice_platforms is [var room, ..])
                room.users_invitations = known.users_invitations;
            Dispatch(ClubsReducer.ActionCreator.UpdateVoice(rooms));
        });

    public static void DeleteVoice(Action? onDeletedSuccess = null)
    {
        if (Open?.group_voice is { } room)
        {
            Ask("delete", Rooms + Text(room.id), null, _ =>
            {
                // The room leaves the state before the callback runs. When there was no room,
                // neither the request nor the callback happens.
                Dispatch(ClubsReducer.ActionCreator.DeleteVoice());
                onDeletedSuccess?.Invoke();
            });
        }
    }

    /// <summary>Asks a member to speak.</summary>
    public static void VoiceInvitation(long userId)
    {
        // The body names both the room and the member, since the path holds only the club. Success
        // shows the same message as an invitation into the club.
        if (Open?.group_voice is { } room)
            Ask("post", Invitations + "/", new() { ["group_voice_platform_id"] = room.id, ["user_id"] = userId }, _ => TellInvited());
    }

    public static void GetVoiceInvitations()
    {
        if (Open?.group_voice is { } room)
        {
            // The room goes into the query here, not into the path. An answer that reads as null
            // is dispatched as an empty list.
            Ask("get", $"{Invitations}?group_voice_platform_id={Text(room.id)}", null, answer =>
                Dispatch(ClubsReducer.ActionCreator.UpdateVoiceInvitations(Json.Read<List<GroupVoiceInvitations>>(answer) ?? []))
            );
        }
    }

    /// <param name="type">"speaker" or "listener".</param>
    public static void JoinVoice(string type, Action? onJoinSuccess = null)
    {
        // Staff who may enter unseen get no entry on the server: the place is marked as ghost if
        // there is one, and success is reported at once, even without a room.
        if (SignedIn.Settings is { can_ghost_groups: true })
        {
            if (InClubVoice.ins is { } place)
                place.ghost = true;
            onJoinSuccess?.Invoke();
        }
        else if (Open?.group_voice is { } room)
        {
            // Here onJoinSuccess waits for the answer. Without a room it does not run at all, so a
            // caller must not count on it.
            Ask("post", People, new() { ["group_voice_platform_id"] = room.id, ["user_type"] = type }, _ => onJoinSuccess?.Invoke());
        }
    }

    /// <param name="userId">Of the entry in the room: see <see cref="GroupVoice.GetUserPlatformId"/>.</param>
    public static void LeaveVoice(long? userId, Action? onLeaveSuccess = null) =>
        Ask("delete", People + Text(userId), null, _ => onLeaveSuccess?.Invoke());

    /// <summary>Out of a club that is no longer the open one. Nobody waits for the answer.</summary>
    internal static void LeaveVoiceOf(long club, long userId) =>
        QuorzelAPI.Ask("delete", PathOf(club, People + Text(userId)), isSilent: true);

    /// <summary>
    /// The state is not changed here, so the caller learns of the removal only through
    /// onDeleteSuccess.
    /// </summary>
    public static void DeleteVoiceInvitation(long? invitationId, Action? onDeleteSuccess = null) =>
        Ask("delete", $"{Invitations}/{Text(invitationId)}", null, _ => onDeleteSuccess?.Invoke());

    /// <inheritdoc cref="LeaveVoice"/>
    public static void VoiceRaiseHand(long userId, bool raise) => Ask("put", People + Text(userId), new() { ["raised_hand"] = raise });

    /// <param name="offenderId">A place in the list, not an id.</param>
    public static void ReportVoicePlatform(List<long> ids, string description, int offenderId) =>
        QuorzelAPI.Ask(
            "post",
            "support_issues/report_group_voice_platform_issue",
            new() { ["offender_id"] = ids[offenderId], ["description"] = description },
            onFailure: CommonPopupsHelper.ShowSomethingWentWrongPopup,
            isSilent: true
        );
}
