/*
 * Keeps the open club's voice room, its users and the speakers heard so far. Reduce calls
 * ReduceVoice after the other parts. News about users can arrive before the room itself is known;
 * then the room is asked for through AskForVoiceRoom and the news is dropped.
 */
using Quorzel.Models;

namespace Quorzel;

public abstract partial class ClubsReducer
{
    /// <summary>
    /// Starts as a call that does nothing, so the reducer can use it before a real one is given.
    /// </summary>
    static readonly PerRun<System.Action> askForVoiceRoom = new(() => () => { });

    /// <summary>Asks the server for the open club's voice room; the answer comes as an action. Given by the clubs' requests.</summary>
    public static System.Action AskForVoiceRoom
    {
        get => askForVoiceRoom.Value;
        set => askForVoiceRoom.Value = value;
    }

    public sealed partial class Reducer
    {
        static void ReduceVoice(Group club, Action action)
        {
            switch (action.ActionType)
            {
                // An answer with no rooms fails the pattern and leaves the club's room alone;
                // DeleteVoice is what removes it.
                case ActionType.UpdateVoice when action.groupVoiceApi?.group_voice_platforms is [var room, ..]:
                    club.group_voice = room;
                    break;
                case ActionType.UpdateVoiceInfo:
                    club.group_voice = action.groupVoiceInfoApi;
                    break;
                case ActionType.UpdateVoiceUsers:
                    UpdateVoiceUsers(club, action.groupVoiceUsersApi!);
                    break;
                case ActionType.UpdateVoiceInvitations when club.group_voice != null:
                    club.group_voice.users_invitations = action.usersVoiceInvitations ?? [];
                    break;
                case ActionType.DeleteVoice:
                    club.group_voice = null;
                    break;
                case ActionType.ClearCachedVoiceSpeakers when club.group_voice == null || club.group_voice.id == action.platformId:
                    club.voice_platform_speakers_history = [];
                    break;
            }
        }

        static void UpdateVoiceUsers(Group club, GroupVoiceUsers now)
        {
            // Without a user list there is nothing to update, and only a member of the club asks
            // for the room.
            if (club.group_voice?.users is not { } users)
            {
                if (SignedIn.User is { } player && ClubsHelper.IsMember(club, player))
                    AskForVoiceRoom();
                return;
            }
            // A null list means no news: listeners and speakers each keep what they had.
            users.listeners = now.listeners ?? users.listeners;
            if (now.speakers == null)
                return;
            users.speakers = now.speakers;
            // Whoever has spoken is remembered.
            var history = club.voice_platform_speakers_history ??= [];
            // Compared by id: a history of 3 with speakers 3 and 8 becomes 3, 8.
            foreach (var speaker in now.speakers)
            {
                if (!history.Exists(earlier => earlier.id == speaker.id))
                    history.Add(speaker);
            }
        }
    }
}
