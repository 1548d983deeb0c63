/*
 * Describes log entries and their details as plain data, where Clone copies an entry together with
 * its users and info.
 */
namespace Quorzel.Models;

/// <summary>A line of the competition's log.</summary>
public class CompetitionLog
{
    public long id;
    public DateTime created_at;
    public User? user;
    public string? content;
    public User? target;
    public CompetitionInfo? info;
    public bool HasPendingVisualSizeChange;

    public CompetitionLog Clone()
    {
        var copy = (CompetitionLog)MemberwiseClone();
        // MemberwiseClone copies only references, so each nested object is cloned in turn; a null
        // stays null.
        copy.user = user?.Clone();
        copy.target = target?.Clone();
        copy.info = info?.Clone();
        return copy;
    }
}

public class CompetitionInfo
{
    public string? type;
    public string? klass;
    public string? description;
    public string? reason;
    public long? round;
    public long? seat_id;
    public double? position;
    public long? game_id;
    public long? duration;

    /// <summary>
    /// Holds only strings and nullable numbers, so a shallow copy shares nothing that can change.
    /// </summary>
    public CompetitionInfo Clone() => (CompetitionInfo)MemberwiseClone();
}
