namespace Quorzel.Models;

public class QuorzelRadioStation
{
    public int id;

    /// <summary>The place in the list, for the next and the previous station.</summary>
    public int localId;
    public string? name_en;
    public string? name_ar;
    public string[]? url;
    public int bitrate;
    public string? format;
    public bool enable_requenst_song;
}
