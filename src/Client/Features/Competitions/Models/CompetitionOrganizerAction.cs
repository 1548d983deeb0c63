/*
 * Records an action on a user of a competition, with its details in a nested object that Clone
 * copies too.
 */
namespace Quorzel.Models;

/// <summary>A refund or a ban.</summary>
public class CompetitionOrganizerAction
{
    public long id;
    public long user_id;
    public long competition_id;
    public string? action;
    public CompetitionOrganizerActionInfo? info;
    public DateTime created_at;
    public DateTime updated_at;

    public CompetitionOrganizerAction Clone()
    {
        var copy = (CompetitionOrganizerAction)MemberwiseClone();
        // Left shared, a change to the details of one copy would show in the other.
        copy.info = info?.Clone();
        return copy;
    }
}

public class CompetitionOrganizerActionInfo
{
    public int? duration;
    public string? reason;
    public string? source;

    public CompetitionOrganizerActionInfo Clone() => (CompetitionOrganizerActionInfo)MemberwiseClone();
}
