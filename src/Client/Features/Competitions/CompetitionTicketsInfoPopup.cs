namespace Quorzel;

/// <summary>Tells which tickets a player has.</summary>
public sealed class CompetitionTicketsInfoPopup : Component
{
    public void Initialize(string? gameModule) => NotYet.Say("Telling of a player's tickets");
}
