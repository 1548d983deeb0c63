/*
 * A log line names who acted, on whom, and with what details, any of which may be missing. Clone
 * copies all three objects, so a copied log can be changed on its own.
 */
namespace Quorzel.Models;

/// <summary>A line of the club's actions log.</summary>
public class GroupsLogEntry
{
    public long id;
    public MinUser? user;
    public MinUser? target;
    public string? content;
    public DateTime created_at;
    public GroupsLogEntryInfo? info;

    public GroupsLogEntry Clone()
    {
        var copy = (GroupsLogEntry)MemberwiseClone();
        copy.user = user?.Clone();
        copy.target = target?.Clone();
        copy.info = info?.Clone();
        return copy;
    }
}

public class GroupsLogEntryInfo
{
    public string? klass;

    public GroupsLogEntryInfo Clone() => (GroupsLogEntryInfo)MemberwiseClone();
}
