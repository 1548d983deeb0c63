/*
 * Speakers and listeners of a voice room stand in separate lists, either of which may be null.
 * Each entry has its own id, distinct from the id of its user.
 */
namespace Quorzel.Models;

public class GroupVoiceUsers
{
    public List<GroupVoiceSpeakers>? speakers;
    public List<GroupVoiceListeners>? listeners;
}

public class GroupVoiceSpeakers
{
    public int id;
    public MinUser? user;
}

public class GroupVoiceListeners
{
    public int id;
    public bool raised_hand;
    public MinUser? user;
}

/// <summary>An invitation to speak.</summary>
public class GroupVoiceInvitations
{
    public int id;
    public int group_voice_platform_id;
    public long user_id;
}
