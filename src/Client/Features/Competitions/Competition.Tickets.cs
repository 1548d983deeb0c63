namespace Quorzel.Models;

public partial class Competition
{
    /// <summary>How many kinds of tickets the player has that pay the entry.</summary>
    public int GetTicketsCount() => GameItemsHelper.GetCompetitionTicketCount(entry_fee, game_module);
}
