using Quorzel.LocalServer.Accounts;

namespace Quorzel.LocalServer.Tables;

/// <summary>A place at a table: empty, a player's, or a resident's.</summary>
sealed class Seat
{
    const int MissedByIdle = 3;

    /// <summary>Whoever sits here.</summary>
    public Account? Taker { get; private set; }

    public Account? Player => Taker is { IsResident: false } ? Taker : null;

    public Account? Resident => Taker is { IsResident: true } ? Taker : null;

    public bool IsEmpty => Taker is null;

    /// <summary>The resident only plays until a player sits down: the seat is free.</summary>
    public bool HasStandIn { get; private set; }

    /// <summary>The player who has left this seat during the game. He has seen its cards, and may come back to no other.</summary>
    public Account? LeftBy { get; private set; }

    /// <summary>The player's application is in the background.</summary>
    public bool IsAway { get; set; }

    /// <summary>Nothing is heard of the player's application any more.</summary>
    public bool IsLost { get; set; }

    /// <summary>A move was made from here since it was taken.</summary>
    public bool HasPlayed { get; set; }

    /// <summary>How many moves in a row have come too late.</summary>
    public int Missed { get; private set; }

    /// <summary>The player has let so many pass that others are better not kept waiting.</summary>
    public bool IsIdle => Missed >= MissedByIdle;

    /// <summary>Whoever came to the table earlier has a lower one, and has it again when he comes back.</summary>
    public int Arrival { get; set; }

    public Turn? Turn { get; set; }

    public void Give(Account? taker)
    {
        (Taker, HasStandIn, LeftBy) = (taker, false, null);
        (IsAway, IsLost, Missed, HasPlayed) = (false, false, 0, false);
    }

    public void KeepFree(Account standIn)
    {
        var left = Player ?? LeftBy;
        Give(standIn);
        (HasStandIn, LeftBy) = (true, left);
    }

    public void Miss() => Missed++;

    /// <summary>The player is there, and acts.</summary>
    public void Return() => Missed = 0;
}
