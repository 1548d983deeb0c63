using Quorzel.Models;

namespace Quorzel;

/// <summary>For joining with a computer partner.</summary>
public sealed class CompetitionAiJoinPopupParameters
{
    public Competition? Model { get; set; }

    /// <summary>A ticket for all games.</summary>
    public Item? CompTicket { get; set; }
    public Item? GameTicket { get; set; }
    public bool HideTokens { get; set; }
    public string? From { get; set; }
    public long? FromId { get; set; }
}

public sealed class CompetitionSuggestedPopupParameters
{
    public Competition? Competition { get; set; }

    /// <summary>The player joins, or goes to the room first.</summary>
    public Action? Action { get; set; }
    public bool OpensRoom { get; set; }
}
