using Quorzel.Models;

namespace Quorzel;

/// <summary>The player chooses what to pay with.</summary>
public sealed class TicketOrTokenJoinPopup : Component
{
    public void Render(Competition competition, Item? compTicket, Item? gameTicket, bool hideTokens, string? from, long? fromId, Action? callback) =>
        NotYet.Say("Choosing how to pay a competition");

    public void Render(MinGameEvent gameEvent, Item? compTicket, Action<string>? onConfirm) => NotYet.Say("Choosing how to pay an event");
}
