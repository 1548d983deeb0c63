namespace Quorzel.Models;

/// <summary>A club's voice room.</summary>
public class GroupVoice
{
    public int id;
    public GroupVoiceUsers? users;
    public int max_speakers;
    public int max_listeners;
    public long creator_id;
    public List<GroupVoiceInvitations> users_invitations = [];

    public bool IamSpeaker() => users?.speakers?.Exists(speaker => SignedIn.Is(speaker.user)) == true;

    public bool IamListener() => users?.listeners?.Exists(listener => SignedIn.Is(listener.user)) == true;

    public int GetRaisedHandsCount() => users?.listeners?.Count(listener => listener.raised_hand) ?? 0;

    /// <summary>The user's entry in the room: as a speaker first, else as a listener.</summary>
    public int? GetUserPlatformId(long userId) =>
        users?.speakers?.Find(speaker => speaker.user?.id == userId)?.id ?? GetListener(userId)?.id;

    public GroupVoiceListeners? GetListener(long userId) => users?.listeners?.Find(listener => listener.user?.id == userId);

    public bool IamInvitedToSpeak() => GetInviteId(-1) != null;

    /// <param name="id">The invited user, or -1 for the signed-in one.</param>
    public int? GetInviteId(long id)
    {
        var invited = id == -1 ? SignedIn.User?.id : id;
        return users_invitations?.Find(invitation => invitation.user_id == invited)?.id;
    }

    public GroupVoice Clone() => (GroupVoice)MemberwiseClone();
}
