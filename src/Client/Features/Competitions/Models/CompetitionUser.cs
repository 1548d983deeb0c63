namespace Quorzel.Models;

/// <summary>A player of a competition, or a request to join it.</summary>
public class CompetitionUser
{
    public long id;
    public long competition_id;
    public MinUser? user;
    public string? status;
    public bool? is_playing;
    public DateTime? created_at;
    public long? ticket_id;
    public string? source;
    public long? source_id;

    public CompetitionUser Clone()
    {
        var copy = (CompetitionUser)MemberwiseClone();
        copy.user = user?.Clone();
        return copy;
    }
}
