/*
 * Guest mode and the single guests are plain data with shallow clones, so copies share
 * guests_activities and user with their source.
 */
namespace Quorzel.Models;

/// <summary>A club's guest mode.</summary>
public class GroupGuest
{
    /// <summary>
    /// Never null on a new object, and both of its flags start as false.
    /// </summary>
    public GroupGuestOptions guests_activities = new();
    public bool enabled;
    public int guests_count;
    public int remaining_time;
    public bool showGuest;

    public GroupGuest Clone() => (GroupGuest)MemberwiseClone();
}

public class GroupGuestOptions
{
    public bool chat_enabled;
    public bool games_enabled;
}

/// <summary>One guest.</summary>
public class GroupGuestsList
{
    public int id;
    public MinUser? user;

    public GroupGuestsList Clone() => (GroupGuestsList)MemberwiseClone();
}
