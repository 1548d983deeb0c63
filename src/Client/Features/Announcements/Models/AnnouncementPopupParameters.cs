namespace Quorzel;

public sealed class AnnouncementPopupParameters
{
    public string ImageLink { get; set; } = "";

    /// <summary>Where a tap on the picture leads; may be empty.</summary>
    public string? URL { get; set; }

    /// <summary>0 shows no name, 1 the player's login, any other the player's number.</summary>
    public int UserType { get; set; }
}
