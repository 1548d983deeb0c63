namespace Quorzel.LocalServer.Items;

/// <summary>Why tokens came or went, as the player's token history tells it.</summary>
/// <param name="Name">Clients have a text for it, "tokens_log.NAME".</param>
/// <param name="OwnerId">The competition, player or club concerned.</param>
readonly record struct Reason(string Name, long OwnerId = 0, string OwnerName = "")
{
    public static implicit operator Reason(string name) => new(name);
}

/// <summary>Tokens that came or went.</summary>
sealed record TokensMoved(DateTimeOffset At, int Amount, Reason Reason);
