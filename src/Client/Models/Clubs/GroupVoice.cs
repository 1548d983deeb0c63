/*
 * Holds a voice room's data; users_invitations starts as an empty list, while users may be null.
 */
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
}
