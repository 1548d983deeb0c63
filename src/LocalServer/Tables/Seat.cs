using Quorzel.LocalServer.Accounts;

namespace Quorzel.LocalServer.Tables;

/// <summary>A place at a table: empty, a player's, or a resident's.</summary>
sealed class Seat
{
    /// <summary>Whoever sits here.</summary>
    public Account? Taker { get; private set; }

    public Account? Player => Taker is { IsResident: false } ? Taker : null;

    public Account? Resident => Taker is { IsResident: true } ? Taker : null;

    public bool IsEmpty => Taker is null;

    /// <summary>The player's application is in the background.</summary>
    public bool IsAway { get; set; }

    /// <summary>The player let a turn pass.</summary>
    public bool IsIdle { get; set; }

    public Turn? Turn { get; set; }

    public void Give(Account? taker) => (Taker, IsAway, IsIdle) = (taker, false, false);
}
